import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { LdeAlignment } from '../../../core/model/dataModel';
import { lastingStyle } from '../../../design/lastingStyle';
import type { DataProvider } from '../DataProvider';
import type { CellView, TableCellConfig } from '../table/tableLayout';
import { CommonCellView } from './CommonCellView';
import { useCellValue } from './useCellValue';

interface CellHOCProps {
  title?: string;
  valueType: TableCellConfig['value'];
  view?: CellView;
  dataProvider: DataProvider<unknown, never>;
  /** The row's index in a table of rows. */
  context?: number;
}

const cell = lastingStyle<ViewStyle>({ flexGrow: 1, justifyContent: 'center' });
const start = lastingStyle<ViewStyle>({ alignItems: 'flex-start' });
const middle = lastingStyle<ViewStyle>({ alignItems: 'center' });
const end = lastingStyle<ViewStyle>({ alignItems: 'flex-end' });

export const AlignmentStyle: Record<LdeAlignment, ViewStyle> = {
  left: start,
  leftNone: start,
  center: middle,
  centerNone: middle,
  right: end,
  rightNone: end,
};

/** Joins a cell's view to its value. */
export const CellHOC = memo(({ title, valueType, view, dataProvider, context }: CellHOCProps) => {
  const { dataId, format, valueScale, decimalScale } = valueType;
  const { type: CellViewType = CommonCellView, alignment, props } = view ?? {};
  const value = useCellValue(dataProvider, dataId, context);
  return (
    <View style={[cell, alignment && AlignmentStyle[alignment]]}>
      <CellViewType
        decimalScale={decimalScale}
        format={format}
        title={title}
        value={value}
        valueScale={valueScale || 1}
        {...props}
      />
    </View>
  );
});
CellHOC.displayName = 'CellHOC';
