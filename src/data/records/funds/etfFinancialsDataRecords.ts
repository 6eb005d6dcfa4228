import { Category } from '../../../core/model/category';
import { EtfReportedFinancialKeysEnum as Key } from '../../keys/EtfReportedFinancialKeysEnum';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import { EtfFundFlowsDataKey } from '../../registry/EtfFundFlowsDataKey';
import { UlmDataSubCategory as SubCategory, UlmDataCategory } from '../categories';
import { AxisGroupCategory as Axis, GraphType } from '../graphTypes';
import { PeriodOptionsPeriodReturn } from '../market/returnPeriods';
import { UlmPeriodLabels } from '../periodLabels';
import {
  createRecordBuilder,
  keyGraphPart,
  onlyChart,
  periodOption,
  tablePart,
} from '../recordBuilders';
import { LdeCellType as Cell } from '../tableCells';
import { UlmDataFavoriteId as Id } from '../UlmDataFavoriteId';
import type { UlmDataRecord } from '../UlmDataRecord';

const reported = (key: string, valueFormat: string, axis: Axis, cellType?: Cell) => [
  periodOption(null, valueFormat, tablePart(key, cellType), keyGraphPart(key, axis)),
];

const premiumOptions = onlyChart(
  Format.percentage2D,
  GraphType.PREMIUM_DISCOUNT_PCT,
  'g.premdiscnavpct',
  Axis.RETURNS,
  { key: Key.ETF_NAV },
);

/** Each period with the key of the flows summed over it. */
const FLOW_PERIODS = [
  ['CUMULATIVE', null],
  ['DAILY', Key.ETF_FLOW_DAILY],
  ['WEEKLY', EtfFundFlowsDataKey.ETF_FUND_FLOW_1W],
  ['MONTHLY', EtfFundFlowsDataKey.ETF_FUND_FLOW_1M],
  ['QUARTERLY', EtfFundFlowsDataKey.ETF_FUND_FLOW_3M],
  ['YEARLY', EtfFundFlowsDataKey.ETF_FUND_FLOW_1Y],
] as const;

const flowGraph = (
  type: GraphType,
  span: PeriodOptionsPeriodReturn,
  field: 'periodReturn' | 'periods',
) => keyGraphPart(Key.ETF_FLOW_DAILY, Axis.FINANCIALS, `${type}-${span}`, { type, [field]: span });

const periodicFlowOptions = FLOW_PERIODS.map(([name, key]) =>
  periodOption(
    UlmPeriodLabels[name],
    Format.currencyNoSign,
    key && tablePart(key, Cell.VALUE_CIQ_CELL, { isTextColored: true }),
    flowGraph(GraphType.PERIODIC_SUMS, PeriodOptionsPeriodReturn[name], 'periodReturn'),
  ),
);

const rollingFlowOptions = FLOW_PERIODS.slice(1).map(([name]) =>
  periodOption(
    UlmPeriodLabels[name],
    Format.currencyNoSign,
    null,
    flowGraph(GraphType.ROLLING_SUMS, PeriodOptionsPeriodReturn[name], 'periods'),
  ),
);

const record = createRecordBuilder({
  category: UlmDataCategory.ASSET_SPECIFIC,
  subCategory: SubCategory.ETF_SPECIAL,
  availableAssetCategories: [Category.ETF],
});

// prettier-ignore
export const etfFinancialsDataRecords: readonly UlmDataRecord[] = [
  record(Id.ETF_AUM, 'Asset Under Management, AUM (ETF)', 'AUM', reported(Key.ETF_AUM, Format.currencyNoSign, Axis.FINANCIALS)),
  record(Id.ETF_SHARES, 'Shares Outstanding (ETF)', 'Shares Out', reported(Key.ETF_SHRS, Format.currencyNoSign, Axis.COUNT)),
  record(Id.ETF_NAV, 'Net Asset Value, NAV', 'NAV', reported(Key.ETF_NAV, Format.price2D, Axis.PRICE, Cell.VALUE_PRICE_CELL), { subCategory: undefined, availableAssetCategories: [Category.ETF, Category.CLOSED_END_FUNDS, Category.MUTUAL_FUNDS] }),
  record(Id.NAV_PREM_DIS, 'Premium / Discount % to NAV (ETF)', 'Prem/Dis %', premiumOptions, { availableAssetCategories: [Category.ETF, Category.CLOSED_END_FUNDS] }),
  record(Id.ETF_FUND_FLOW_PERIODIC, 'Fund Flows, Periodic (ETF)', 'Fund Flows, Periodic', periodicFlowOptions, { yLabel: 'Flow' }),
  record(Id.ETF_FUND_FLOW_ROLLING, 'Fund Flows, Rolling (ETF)', 'Fund Flows, Rolling', rollingFlowOptions, { yLabel: 'Flow' }),
];
