/**
 * The data keys package: every service key by name. It pulls in the ranking keys, which take long to
 * build, so the app imports the single files instead.
 */
export { CagrDataKey } from './CagrDataKey';
export { CommonHistoricalPriceKeysEnum } from './CommonHistoricalPriceKeysEnum';
export { CommonIntradayPriceKeysEnum } from './CommonIntradayPriceKeysEnum';
export { CommonLimitsForHistoricalPriceKeysEnum } from './CommonLimitsForHistoricalPriceKeysEnum';
export { CommonMarketPriceKeysEnum } from './CommonMarketPriceKeysEnum';
export { CommonMetaKeysEnum } from './CommonMetaKeysEnum';
export { CommonPerformancePriceKeysEnum } from './CommonPerformancePriceKeysEnum';
export { CommonPriceKeysEnum } from './CommonPriceKeysEnum';
export { DividendsKeysEnum, DividendsKeysGraphEnum } from './DividendsKeysEnum';
export {
  EquityEstimateVsActualKeys,
  EquityBlendedEstimateVsActualKeys,
} from './EquityEstimateVsActualKeys';
export { EquityImpliedMarketcapKeysEnum } from './EquityImpliedMarketcapKeysEnum';
export {
  EquityReportedEstimateNperTidKeys,
  EquityCompanyEventsKeys,
  EquityReportedEstimateNperCidKeys,
} from './EquityReportedEstimateNperKeys';
export {
  EquityReportedEstimateNrelCidKeys,
  EquityReportedEstimateNrelTidKeys,
  EquityReportedEstimatesNrelPrevAnnualKeys,
  QuarterEquityReportedEstimateNrelTidKeys,
  QuarterEquityReportedEstimateNrelCidKeys,
  EquityReportedEstimateRelCidKeys,
  EquityReportedEstimateRelTidKeys,
  EquityReportedEstimateChangeKeys,
  EquityDerivedEstimateRelCidKeys,
  EquityEstimateForwardCAGRKeys,
} from './EquityReportedEstimateKeys';
export { EquityMarketcapFinancialKeysEnum } from './EquityMarketcapFinancialKeysEnum';
export { EquityPerformancePriceKeysEnum } from './EquityPerformancePriceKeysEnum';
export { EquityRankFinancialKeys } from './EquityRankFinancialKeys';
export {
  EquityNTMEstimatesCIDKeysEnum,
  EquityNTMEstimatesRevisionsCIDKeysEnum,
  EquityNTMEstimatesTIDKeysEnum,
  EquityNTMEstimatesRevisionsTIDKeysEnum,
} from './EquityNTMEstimatesKeysEnum';
export { RatioFinancialKeysEnum } from './RatioFinancialKeysEnum';
export {
  QuarterEquityReportedFinancialKeysEnum,
  EquityReportedFinancialKeysEnum,
} from './EquityReportedFinancialKeysEnum';
export { EtfMetaKeysEnum } from './EtfMetaKeysEnum';
export { EtfReportedFinancialKeysEnum } from './EtfReportedFinancialKeysEnum';
export { MutualfundDistributionsKeysEnum } from './MutualfundDistributionsKeysEnum';
export { MutualfundHistoricalPriceKeysEnum } from './MutualfundHistoricalPriceKeysEnum';
export { MutualfundMetaKeysEnum } from './MutualfundMetaKeysEnum';
export { MutualfundPerfomanceKeysEnum } from './MutualfundPerfomanceKeysEnum';
export { MutualfundPricesKeysEnum } from './MutualfundPricesKeysEnum';
export { MutualfundReportedFinancialKeysEnum } from './MutualfundReportedFinancialKeysEnum';
export { PredefinedFormulaKeysEnum } from './PredefinedFormulaKeysEnum';
export { PriceCalcDataKey } from './PriceCalcDataKey';
export {
  CohortType,
  SelfPeriodType,
  QuantKeyCohortSuffix,
  QuantKeyULXSuffix,
  selfHistorySuffixes,
  marginAndRatiosQuantInputKeys,
  valuationQuantInputKeys,
  priceAndPerformanceQuantInputKeys,
  selfHistoryQuantInputKeys,
  buildQuantKey,
  quantCurrencyKeys,
} from '../quant/quantKeyGrammar';
export {
  QuantCompanyCohortKeys,
  QuantCompanyUlxKeys,
  QuantTradingCohortKeys,
  QuantTradingUlxKeys,
  QuantSelfHistoryKeys,
  allQuantKeys,
} from '../quant/quantKeys';
export { ModelPortfolioKeysEnum } from './ModelPortfolioKeysEnum';
export { BenchmarkKeysEnum } from './BenchmarkKeysEnum';
export { CommonPortfolioMetaKeysEnum } from './CommonPortfolioMetaKeysEnum';
