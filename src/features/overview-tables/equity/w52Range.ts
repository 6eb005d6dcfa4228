import { Format } from '../../../core/model/format';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { toDay } from '../../../data/engine/dates';
import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { RangeStatsDataKey } from '../../../data/registry/RangeStatsDataKey';
import type { OverviewData } from '../../security/securityAnalysisSlice';
import { type CellValue, readEntry } from '../cellValue';
import { createTableView } from '../createTableView';
import { type CellLook, diagonalCell, diagonalGrid, FRACTION } from '../layoutBuilders';
import { OverviewDataProvider } from '../OverviewDataProvider';

const { LOW_52W_DIFFERENCE_PCT, HIGH_52W_DIFFERENCE_PCT, LOW_52W_VALUE, HIGH_52W_VALUE } =
  RangeStatsDataKey;

/** No data keys: these cells show the date of the low's and of the high's item. */
const W52_RANGE_LOW_DATE = 'W52_RANGE_LOW_DATE';
const W52_RANGE_HIGH_DATE = 'W52_RANGE_HIGH_DATE';
const DATED_KEYS: Partial<Record<string, string>> = {
  [W52_RANGE_LOW_DATE]: LOW_52W_VALUE,
  [W52_RANGE_HIGH_DATE]: HIGH_52W_VALUE,
};

export const W52RangeKeys = [
  LOW_52W_DIFFERENCE_PCT,
  HIGH_52W_DIFFERENCE_PCT,
  LOW_52W_VALUE,
  HIGH_52W_VALUE,
  CommonDataKey.LAST_PRICE,
];

const DISTANCE: CellLook = { ...FRACTION, colored: true };
const DAY: CellLook = { format: Format.DATE, dateFormat: 'MMM DD YYYY' };

const TABLE_TEMPLATE_W_52_RANGE = {
  layout: diagonalGrid([
    diagonalCell('prc_above_low', LOW_52W_DIFFERENCE_PCT, DISTANCE),
    diagonalCell('prc_below_high', HIGH_52W_DIFFERENCE_PCT, DISTANCE),
    diagonalCell('w52_range_low_date', W52_RANGE_LOW_DATE, DAY),
    diagonalCell('w52_range_high_date', W52_RANGE_HIGH_DATE, DAY),
  ]),
};

class W52RangeProvider extends OverviewDataProvider {
  constructor(data: OverviewData) {
    super(data, [...W52RangeKeys, ...Object.keys(DATED_KEYS)]);
  }

  protected getCellValue(row: UlmDataRow | undefined, dataId: string): CellValue {
    const datedKey = DATED_KEYS[dataId];
    if (!datedKey) return super.getCellValue(row, dataId);
    // A live price brings an instant. Its day is that of UTC, as everywhere in the engine: a fund's
    // price is dated midnight there, and must not slip to the evening before.
    const entry = row?.[datedKey];
    return toDay(entry?.date) || readEntry(entry, 'date');
  }
}

export const UIW52RangeTableView = createTableView(
  TABLE_TEMPLATE_W_52_RANGE,
  W52RangeKeys,
  data => new W52RangeProvider(data),
);
export const w52RangeTemplate = UIW52RangeTableView.Template;
