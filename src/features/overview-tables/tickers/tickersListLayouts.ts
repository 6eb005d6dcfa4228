// No screen uses this yet.
import { LdeAlignment } from '../../../core/model/dataModel';
import { NumberSuffix } from '../../../core/model/format';
import type { ValueOf } from '../../../core/model/types';
import i18n from '../../../core/texts';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { IdentifierCellView } from '../cells/IdentifierCellView';
import { NameCellView } from '../cells/NameCellView';
import { type CellLook, DECIMAL, FRACTION, TEXT, valueCell } from '../layoutBuilders';
import type { ColumnHeader, TableLayoutBlock } from '../table/tableLayout';
import { TICKER_LABEL } from './TickersListDataProvider';

export const TickersListLayout = {
  Base: 'base',
  Currency: 'currency',
  Bonds: 'bonds',
} as const;
export type TickersListLayout = ValueOf<typeof TickersListLayout>;

const { TICKER, LAST_PRICE, TODAY_CHANGE_VALUE, TODAY_CHANGE_PCT } = CommonDataKey;
const { LEFT, RIGHT } = LdeAlignment;

const buildLayout = (price: CellLook, change: CellLook): TableLayoutBlock => ({
  vBlocks: [
    {
      hBlocks: [
        valueCell(TICKER, { ...TEXT, type: IdentifierCellView, alignment: LEFT }, 1.5),
        valueCell(LAST_PRICE, { ...price, alignment: RIGHT }, 1.5),
        valueCell(TODAY_CHANGE_VALUE, { ...change, colored: true, alignment: RIGHT }, 1.2),
        valueCell(TODAY_CHANGE_PCT, { ...FRACTION, colored: true, alignment: RIGHT }, 1),
      ],
    },
    { hBlocks: [valueCell(TICKER_LABEL, { ...TEXT, type: NameCellView, alignment: LEFT }, 1)] },
  ],
});

const columnHeaders: ColumnHeader[] = [
  { title: '', span: 1.5 },
  { title: i18n.t('markets:last'), span: 1.5 },
  { title: i18n.t('markets:1dch'), span: 1.2 },
  { title: i18n.t('markets:1d%'), span: 1 },
];

const layouts: Record<TickersListLayout, TableLayoutBlock> = {
  base: buildLayout(DECIMAL, DECIMAL),
  currency: buildLayout({ decimalScale: 4 }, { decimalScale: 4 }),
  // A yield's change comes in percentage points.
  bonds: buildLayout(
    { decimalScale: 3, suffix: NumberSuffix.PERCENTAGE },
    { decimalScale: 1, valueScale: 100, suffix: NumberSuffix.BASIS_POINTS },
  ),
};

export const TABLE_TEMPLATE_TICKER_LIST = { columnHeaders, layouts };
