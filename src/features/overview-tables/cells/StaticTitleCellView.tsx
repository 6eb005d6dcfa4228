import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { lastingStyle } from '../../../design/lastingStyle';
import { UIText } from '../../../design/text/UIText';
import { UITextType } from '../../../design/text/uiTextTypes';
import { SIDE_PADDING } from '../../../design/tokens/layout';
import { getDefaultCellStyles } from '../../../design/tokens/tableStyles';
import type { CellViewProps } from '../table/tableLayout';
import { CellLoading } from './CellLoading';

// The space at the top puts the label on its value's baseline.
const block = lastingStyle<ViewStyle>({ paddingTop: 3, paddingRight: SIDE_PADDING });

/** The label of a row. */
export const StaticTitleCellView = memo(({ title, style }: CellViewProps) => {
  const { styles } = useTheme(getDefaultCellStyles);
  return (
    <View style={[block, style]}>
      <CellLoading lineHeight={14} shimmerStyle={styles.shimmer} value={title}>
        <UIText numberOfLines={1} style={styles.label} type={UITextType.L11_H14}>
          {title}
        </UIText>
      </CellLoading>
    </View>
  );
});
StaticTitleCellView.displayName = 'StaticTitleCellView';
