import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { lastingStyle } from '../../../design/lastingStyle';
import type { CellViewProps } from '../table/tableLayout';
import { CellLoading } from './CellLoading';
import { UIDisplayValue } from './UIDisplayValue';

const container = lastingStyle<ViewStyle>({ paddingTop: 2, maxWidth: '100%' });

/** A value alone: the view of every cell that names no other. */
export const CommonCellView = memo(({ style, shimmerStyle, ...display }: CellViewProps) => (
  <View style={[container, style]}>
    <CellLoading format={display.format} shimmerStyle={shimmerStyle} value={display.value}>
      <UIDisplayValue {...display} />
    </CellLoading>
  </View>
));
CommonCellView.displayName = 'CommonCellView';
