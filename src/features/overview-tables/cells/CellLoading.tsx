import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { validateDataLoaded } from '../../../core/model/format';
import { UILoading } from '../../../design/loaders/UILoading';
import type { CellViewProps } from '../table/tableLayout';

interface CellLoadingProps extends Pick<CellViewProps, 'value' | 'format' | 'shimmerStyle'> {
  /** That of the text to come, so that nothing moves when it does. */
  lineHeight?: number;
  children?: ReactNode;
}

/** Between the bar and the edges of its line: bars of two lines must not touch. */
const INSET = 2;

const box: ViewStyle = { paddingVertical: INSET, maxWidth: '100%' };
const bar: ViewStyle = { width: 52, maxWidth: '100%' };

/** A shimmering bar until the value has come, then the children. */
export const CellLoading = ({
  value,
  format,
  lineHeight = 18,
  shimmerStyle,
  children,
}: CellLoadingProps) => (
  <UILoading
    height={lineHeight - 2 * INSET}
    isLoading={!validateDataLoaded(value, format)}
    shimmerStyle={[bar, shimmerStyle]}
    style={box}
  >
    {children}
  </UILoading>
);
