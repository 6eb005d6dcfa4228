import { type Ref, useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import type { Category } from '../../../core/model/category';
import type { GraphType } from '../../../core/model/graphs/graphKinds';
import { animateLayout } from '../../../core/platform/animateLayout';
import { Tabs } from '../../../design/tabs/Tabs';
import { GraphPicker, type GraphPickerHandle } from './GraphPicker';
import { getGroupOfType, getOfferedGroups, getSingleSubType } from './offeredGraphs';

interface GraphTypeSlideUpProps {
  ref?: Ref<GraphPickerHandle>;
  /** Read once. */
  category?: Category;
  initialType: GraphType;
  onSelectItem: (type: GraphType) => void;
}

/** The same for every group, so that the tabs stay under the finger. */
const LIST_HEIGHT = 480;

const tabBar: ViewStyle = { marginBottom: 12 };

export const GraphTypeSlideUp = ({
  ref,
  category,
  initialType,
  onSelectItem,
}: GraphTypeSlideUpProps) => {
  const { t } = useTranslation();
  const [groups] = useState(() => getOfferedGroups(category));
  const [shownGroup, setShownGroup] = useState<string | undefined>(getGroupOfType(initialType));
  const tabs = useMemo(
    () => groups.map(({ group }) => ({ key: group, title: t(`graphs:graphGroups.${group}`) })),
    [groups, t],
  );

  const toItem = (type: GraphType) => {
    const subType = getSingleSubType(type);
    return {
      id: type,
      label: t(`graphs:graphTypes.${type}`),
      subLabel: subType && t(`graphs:graphSubTypes.${subType}`),
    };
  };
  const types = groups.find(({ group }) => group === shownGroup)?.types ?? [];

  return (
    <GraphPicker
      ref={ref}
      activeItem={toItem(initialType)}
      data={types.map(toItem)}
      height={LIST_HEIGHT}
      onOpen={() => setShownGroup(getGroupOfType(initialType))}
      onSelectItem={({ id }) => onSelectItem(id as GraphType)}
      showsScrollIndicator={false}
    >
      <View style={tabBar}>
        <Tabs
          items={tabs}
          selectedItemKey={shownGroup}
          setSelectedItemKey={group => {
            animateLayout();
            setShownGroup(group);
          }}
        />
      </View>
    </GraphPicker>
  );
};
