import { createHash } from 'node:crypto';
import { CommonDataKey } from './CommonDataKey';
import * as dataKeys from './index';
import { LiveValuationMetricsDataKey } from './LiveValuationMetricsDataKey';

const sha256 = (lines: string[]) => createHash('sha256').update(lines.join('\n')).digest('hex');

// The service answers an unknown key with an empty column, so nothing else would notice a changed letter.
it('names every key letter for letter, in order', () => {
  const tables = {
    CagrDataKey: dataKeys.CagrDataKey,
    CommonHistoricalPriceKeysEnum: dataKeys.CommonHistoricalPriceKeysEnum,
    CommonIntradayPriceKeysEnum: dataKeys.CommonIntradayPriceKeysEnum,
    CommonLimitsForHistoricalPriceKeysEnum: dataKeys.CommonLimitsForHistoricalPriceKeysEnum,
    CommonMarketPriceKeysEnum: dataKeys.CommonMarketPriceKeysEnum,
    CommonMetaKeysEnum: dataKeys.CommonMetaKeysEnum,
    CommonPerformancePriceKeysEnum: dataKeys.CommonPerformancePriceKeysEnum,
    CommonPriceKeysEnum: dataKeys.CommonPriceKeysEnum,
    DividendsKeysEnum: dataKeys.DividendsKeysEnum,
    DividendsKeysGraphEnum: dataKeys.DividendsKeysGraphEnum,
    EquityEstimateVsActualKeys: dataKeys.EquityEstimateVsActualKeys,
    EquityBlendedEstimateVsActualKeys: dataKeys.EquityBlendedEstimateVsActualKeys,
    EquityImpliedMarketcapKeysEnum: dataKeys.EquityImpliedMarketcapKeysEnum,
    EquityReportedEstimateNperTidKeys: dataKeys.EquityReportedEstimateNperTidKeys,
    EquityCompanyEventsKeys: dataKeys.EquityCompanyEventsKeys,
    EquityReportedEstimateNperCidKeys: dataKeys.EquityReportedEstimateNperCidKeys,
    EquityReportedEstimateNrelCidKeys: dataKeys.EquityReportedEstimateNrelCidKeys,
    EquityReportedEstimateNrelTidKeys: dataKeys.EquityReportedEstimateNrelTidKeys,
    EquityReportedEstimatesNrelPrevAnnualKeys: dataKeys.EquityReportedEstimatesNrelPrevAnnualKeys,
    QuarterEquityReportedEstimateNrelTidKeys: dataKeys.QuarterEquityReportedEstimateNrelTidKeys,
    QuarterEquityReportedEstimateNrelCidKeys: dataKeys.QuarterEquityReportedEstimateNrelCidKeys,
    EquityReportedEstimateRelCidKeys: dataKeys.EquityReportedEstimateRelCidKeys,
    EquityReportedEstimateRelTidKeys: dataKeys.EquityReportedEstimateRelTidKeys,
    EquityReportedEstimateChangeKeys: dataKeys.EquityReportedEstimateChangeKeys,
    EquityDerivedEstimateRelCidKeys: dataKeys.EquityDerivedEstimateRelCidKeys,
    EquityEstimateForwardCAGRKeys: dataKeys.EquityEstimateForwardCAGRKeys,
    EquityMarketcapFinancialKeysEnum: dataKeys.EquityMarketcapFinancialKeysEnum,
    EquityPerformancePriceKeysEnum: dataKeys.EquityPerformancePriceKeysEnum,
    EquityRankFinancialKeys: dataKeys.EquityRankFinancialKeys,
    EquityNTMEstimatesCIDKeysEnum: dataKeys.EquityNTMEstimatesCIDKeysEnum,
    EquityNTMEstimatesRevisionsCIDKeysEnum: dataKeys.EquityNTMEstimatesRevisionsCIDKeysEnum,
    EquityNTMEstimatesTIDKeysEnum: dataKeys.EquityNTMEstimatesTIDKeysEnum,
    EquityNTMEstimatesRevisionsTIDKeysEnum: dataKeys.EquityNTMEstimatesRevisionsTIDKeysEnum,
    RatioFinancialKeysEnum: dataKeys.RatioFinancialKeysEnum,
    QuarterEquityReportedFinancialKeysEnum: dataKeys.QuarterEquityReportedFinancialKeysEnum,
    EquityReportedFinancialKeysEnum: dataKeys.EquityReportedFinancialKeysEnum,
    EtfMetaKeysEnum: dataKeys.EtfMetaKeysEnum,
    EtfReportedFinancialKeysEnum: dataKeys.EtfReportedFinancialKeysEnum,
    MutualfundDistributionsKeysEnum: dataKeys.MutualfundDistributionsKeysEnum,
    MutualfundHistoricalPriceKeysEnum: dataKeys.MutualfundHistoricalPriceKeysEnum,
    MutualfundMetaKeysEnum: dataKeys.MutualfundMetaKeysEnum,
    MutualfundPerfomanceKeysEnum: dataKeys.MutualfundPerfomanceKeysEnum,
    MutualfundPricesKeysEnum: dataKeys.MutualfundPricesKeysEnum,
    MutualfundReportedFinancialKeysEnum: dataKeys.MutualfundReportedFinancialKeysEnum,
    PredefinedFormulaKeysEnum: dataKeys.PredefinedFormulaKeysEnum,
    PriceCalcDataKey: dataKeys.PriceCalcDataKey,
    ModelPortfolioKeysEnum: dataKeys.ModelPortfolioKeysEnum,
    BenchmarkKeysEnum: dataKeys.BenchmarkKeysEnum,
    CommonPortfolioMetaKeysEnum: dataKeys.CommonPortfolioMetaKeysEnum,
    CommonDataKey,
    LiveValuationMetricsDataKey,
  };
  const lines = Object.entries(tables).flatMap(([name, table]) =>
    Object.entries(table).map(([member, value]) => `${name}.${member}=${value}`),
  );
  // You added or renamed a key on purpose? Write the new digest here.
  expect(sha256(lines)).toBe('779fd016ddb62d208386af7c279d8f2989e7d391421107c7b77f44d36517cdf5');
});

it('offers the ranking keys as well, and none of the keys that only the app knows', () => {
  expect(dataKeys).toHaveProperty('allQuantKeys');
  expect(dataKeys).not.toHaveProperty('CommonDataKey');
  expect(dataKeys).not.toHaveProperty('LiveValuationMetricsDataKey');
  expect(dataKeys).not.toHaveProperty('ValueFormatTemplates');
});
