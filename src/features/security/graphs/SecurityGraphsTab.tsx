import { memo, useReducer, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { YAxisType } from '../../../core/model/appTypes';
import type { Category } from '../../../core/model/category';
import { GRAPH_TYPES } from '../../../core/model/graphs/graphCatalogue';
import type { ULX } from '../../../core/model/types';
import { Button } from '../../../design/button/Button';
import { useTheme } from '../../../design/hooks/useTheme';
import { ButtonsSelector } from '../../../design/selectors/ButtonsSelector';
import { UIBlankSpace } from '../../../design/slideUp/UIBlankSpace';
import type { ThemeColors } from '../../../design/theme/colors';
import { SIDE_PADDING } from '../../../design/tokens/layout';
import { WebGraph } from '../../quotes/chart/WebGraph';
import type { GraphPickerHandle } from './GraphPicker';
import { changeSelection, initialSelection } from './graphSelection';
import { GraphSubTypeSlideUp } from './GraphSubTypeSlideUp';
import { GraphTypeSlideUp } from './GraphTypeSlideUp';
import { getOfferedGroups, getSingleSubType } from './offeredGraphs';

interface SecurityGraphsTabProps {
  ULX: ULX;
  /** Read once. */
  category?: Category;
}

const CHEVRON = 'faRegularChevronDown';

const getStyles = (colors: ThemeColors) => ({
  tab: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: SIDE_PADDING,
  } satisfies ViewStyle,
});

/** One chart of a security, and the choice of what it shows. */
export const SecurityGraphsTab = memo(({ ULX, category }: SecurityGraphsTabProps) => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  const [{ type, subType, frame }, change] = useReducer(changeSelection, initialSelection);
  const [hasOneType] = useState(
    () => getOfferedGroups(category).flatMap(({ types }) => types).length === 1,
  );
  const typePicker = useRef<GraphPickerHandle>(null);
  const subTypePicker = useRef<GraphPickerHandle>(null);

  const typeLabel = t(`graphs:graphTypes.${type}`);
  const subTypeLabel = subType && t(`graphs:graphSubTypes.${subType}`);
  const hasOneSubType = !!getSingleSubType(type);

  return (
    <View style={styles.tab}>
      <View style={styles.header}>
        <Button
          onPress={() => typePicker.current?.open()}
          rightIcon={hasOneType ? undefined : CHEVRON}
        >
          {hasOneSubType ? `${typeLabel} - ${subTypeLabel}` : typeLabel}
        </Button>
        {!!subType && !hasOneSubType && (
          <Button onPress={() => subTypePicker.current?.open()} rightIcon={CHEVRON}>
            {subTypeLabel}
          </Button>
        )}
      </View>
      <WebGraph
        ULXs={[ULX]}
        axesFontSize={9}
        frame={frame}
        graphSubType={subType}
        graphType={type}
        yAxisType={YAxisType.NOS_AXIS_VALUE}
      />
      <ButtonsSelector
        frames={GRAPH_TYPES[type].timeFrames}
        onTimeFrameChange={chosen => change({ frame: chosen })}
        selectedTimeFrame={frame}
      />
      <UIBlankSpace />
      <GraphTypeSlideUp
        ref={typePicker}
        category={category}
        initialType={type}
        onSelectItem={chosen => change({ type: chosen })}
      />
      <GraphSubTypeSlideUp
        ref={subTypePicker}
        initialSubType={subType}
        initialType={type}
        onSelectItem={chosen => change({ subType: chosen })}
      />
    </View>
  );
});
SecurityGraphsTab.displayName = 'SecurityGraphsTab';
