import { CommonDataKey } from '../../../data/keys/CommonDataKey';
import { EquityReportedEstimateNperTidKeys as Estimate } from '../../../data/keys/EquityReportedEstimateNperKeys';
import { PriceCalcDataKey } from '../../../data/keys/PriceCalcDataKey';
import { PriceTargetDifferenceDataKey } from '../../../data/registry/PriceTargetDifferenceDataKey';
import type { OverviewData } from '../../security/securityAnalysisSlice';
import { createTableView } from '../createTableView';
import { type CellLook, DECIMAL, FRACTION, labelRow, withRules } from '../layoutBuilders';
import { OverviewDataProvider } from '../OverviewDataProvider';

const { AVERAGE_PRICE_TARGET_CHG_PCT } = PriceTargetDifferenceDataKey;

const RETURN: CellLook = { ...FRACTION, colored: true };

/** The last four have no cell: they are for the graphic above the rows. */
export const AnalystPriceTargetKeys = [
  Estimate.PRICE_TARGET,
  CommonDataKey.LAST_PRICE,
  AVERAGE_PRICE_TARGET_CHG_PCT,
  PriceCalcDataKey.CHG_PRICE_PCT_1Y,
  Estimate.LOW_TARGET_PRICE,
  Estimate.MEDIAN_TARGET_PRICE,
  Estimate.HIGH_TARGET_PRICE,
  Estimate.TARGET_PRICE_STDDEV,
];

const TABLE_TEMPLATE_ANALYST_PRICE_TARGET = {
  layout: {
    vBlocks: withRules([
      labelRow('avg_price_target', Estimate.PRICE_TARGET, DECIMAL),
      labelRow('current_stock_price', CommonDataKey.LAST_PRICE, DECIMAL),
      labelRow('return_potential', AVERAGE_PRICE_TARGET_CHG_PCT, RETURN),
      labelRow('trailing_1y_price_return', PriceCalcDataKey.CHG_PRICE_PCT_1Y, RETURN),
    ]),
  },
};

class AnalystPriceTargetDataProvider extends OverviewDataProvider {
  /** Takes nothing while no cell is shown, so it is to be made and bound together with its table. */
  updateData(data: OverviewData) {
    if (this._observers.length > 0) super.updateData(data);
  }
}

export const UIAnalystPriceTargetTableView = createTableView(
  TABLE_TEMPLATE_ANALYST_PRICE_TARGET,
  AnalystPriceTargetKeys,
  data => new AnalystPriceTargetDataProvider(data, AnalystPriceTargetKeys),
);
