import type { Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { GRAPH_TYPES } from '../../../core/model/graphs/graphCatalogue';
import type { GraphSubType, GraphType } from '../../../core/model/graphs/graphKinds';
import { GraphPicker, type GraphPickerHandle } from './GraphPicker';

interface GraphSubTypeSlideUpProps {
  ref?: Ref<GraphPickerHandle>;
  initialType: GraphType;
  initialSubType?: GraphSubType;
  onSelectItem: (subType: GraphSubType) => void;
}

export const GraphSubTypeSlideUp = ({
  ref,
  initialType,
  initialSubType,
  onSelectItem,
}: GraphSubTypeSlideUpProps) => {
  const { t } = useTranslation();
  const toItem = (id: GraphSubType) => ({ id, label: t(`graphs:graphSubTypes.${id}`) });
  return (
    <GraphPicker
      ref={ref}
      activeItem={initialSubType && toItem(initialSubType)}
      data={GRAPH_TYPES[initialType].subTypes.map(toItem)}
      onSelectItem={({ id }) => onSelectItem(id as GraphSubType)}
    />
  );
};
