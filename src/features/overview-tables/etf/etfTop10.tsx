import { memo, useCallback } from 'react';
import type { ViewStyle } from 'react-native';
import { LdeAlignment } from '../../../core/model/dataModel';
import type { ULX } from '../../../core/model/types';
import { EtfMetaKeysEnum } from '../../../data/keys/EtfMetaKeysEnum';
import { useTheme } from '../../../design/hooks/useTheme';
import { SIDE_PADDING } from '../../../design/tokens/layout';
import { getTableContainerStyles } from '../../../design/tokens/tableStyles';
import { NameCellView } from '../cells/NameCellView';
import { useCellValue } from '../cells/useCellValue';
import { createCustomTableView } from '../createTableView';
import { FRACTION, TEXT, valueCell } from '../layoutBuilders';
import type { TableTemplateProps } from '../table/OverviewTable';
import { TableContainer } from '../table/TableContainer';
import {
  ETFsTop10DataProvider,
  type EtfTopHolding,
  ROWS_COUNT,
  TICKER,
  TICKER_NAME,
  WEIGHT,
} from './ETFsTop10DataProvider';

/** A holding that has a page of its own. */
export type KnownHolding = EtfTopHolding & { readonly ULX: ULX };

interface ETFsTop10TemplateProps extends Omit<
  TableTemplateProps<ETFsTop10DataProvider>,
  'graphicConfig'
> {
  onBlockPress?: (holding: KnownHolding) => void;
}

export const ETFsTop10Keys = [EtfMetaKeysEnum.EtfTopp10];

const { LEFT, RIGHT } = LdeAlignment;

/** A pressed row fills the card; its texts end where those of the other tables do. */
const line: ViewStyle = { paddingHorizontal: 2 * SIDE_PADDING };

const TABLE_TEMPLATE_ETF_TOP_10 = {
  layout: {
    vBlocks: [
      {
        hBlocks: [
          valueCell(TICKER, { ...TEXT, alignment: LEFT }, 1.5),
          valueCell(WEIGHT, { ...FRACTION, alignment: RIGHT }, 1.2),
        ],
        styleContainer: line,
      },
      {
        hBlocks: [valueCell(TICKER_NAME, { ...TEXT, type: NameCellView, alignment: LEFT }, 1.5)],
        styleContainer: line,
      },
    ],
  },
};

const ETFsTop10Template = ({
  title,
  actionCallback,
  dataProvider,
  onBlockPress,
}: ETFsTop10TemplateProps) => {
  const { styles } = useTheme(getTableContainerStyles);
  const rowsCount = Number(useCellValue(dataProvider, ROWS_COUNT));
  const onRowPress = useCallback(
    (holding?: EtfTopHolding) => {
      if (holding?.ULX) onBlockPress?.({ ...holding, ULX: holding.ULX });
    },
    [onBlockPress],
  );
  return (
    <TableContainer
      containerStyle={styles.container}
      dataProvider={dataProvider}
      layout={TABLE_TEMPLATE_ETF_TOP_10.layout}
      numberOfRows={rowsCount}
      onBlockPress={onRowPress}
      topBar={{ title, onViewMore: actionCallback }}
    />
  );
};

export const UIETFTop10TableView = createCustomTableView({
  Template: memo(ETFsTop10Template),
  keys: ETFsTop10Keys,
  createProvider: data => new ETFsTop10DataProvider(data),
});
