import type { UlmDataRecord } from './UlmDataRecord';

export interface RecordFamily {
  /** Builds the records at the first call, and gives the same list ever after. */
  readonly load: () => readonly UlmDataRecord[];
  /** False where the family surely has no column of this key, so that it need not be built. */
  readonly canHold: (resourceKey: string) => boolean;
}

const isFiscalPeriodKey = (key: string) => /^p?f_.*-(LTM|quarterly|annual)$/.test(key);
const isEstimateKey = (key: string) => key.startsWith('fest_');
const isEstimateGrowthKey = (key: string) => isEstimateKey(key) || key.includes('_EST_');
const isRevisionKey = (key: string) => key.endsWith('_chgPct');
const isRankKey = (key: string) => key.endsWith('_pr');
const isNoKey = () => false;

const family = (
  load: RecordFamily['load'],
  canHold: RecordFamily['canHold'] = () => true,
): RecordFamily => ({ load, canHold });

/**
 * For the data engine alone, which reads value formats and currencies here. The labels reach no
 * screen: those of the detail view stand in `features/detail-view/catalogue`.
 *
 * The families of records, each in its fixed place: where two records offer the same data key, the
 * earlier one counts. They are required, not imported: an import would run while the app starts.
 */
// prettier-ignore
export const recordFamilies: readonly RecordFamily[] = [
  family(() => require('./market/commonPriceDataRecords').commonPriceDataRecords),
  family(() => require('./market/priceGraphDataRecords').priceGraphDataRecords),
  family(() => require('./market/performanceDataRecords').performanceDataRecords),
  family(() => require('./market/commonMetaDataRecords').commonMetaDataRecords),
  family(() => require('./market/indicatorsDataRecords').indicatorsDataRecords),
  family(() => require('./market/valuationMetricsDataRecords').valuationMetricsDataRecords),
  family(() => require('./financials/predefinedFormulasDataRecords').predefinedFormulasDataRecords, isFiscalPeriodKey),
  family(() => require('./financials/financialDateRecords').financialDateRecords),
  family(() => require('./financials/financialsIncomeStatementDataRecords').financialsIncomeStatementDataRecords, isFiscalPeriodKey),
  family(() => require('./financials/financialsBalanceSheetDataRecords').financialsBalanceSheetDataRecords, isFiscalPeriodKey),
  family(() => require('./financials/financialsCashFlowDataRecords').financialsCashFlowDataRecords, isFiscalPeriodKey),
  family(() => require('./financials/financialsRatioDataRecords').financialsRatioDataRecords, isFiscalPeriodKey),
  family(() => require('./financials/financialsGrowthRatesRecords').financialsGrowthRatesRecords, isFiscalPeriodKey),
  family(() => require('./estimates/priceTargetDataRecords').priceTargetDataRecords, isEstimateKey),
  family(() => require('./estimates/priceGraphTargetDataRecords').priceGraphTargetDataRecords),
  family(() => require('./estimates/actualsFinancialsDataRecords').actualsFinancialsDataRecords, isEstimateKey),
  family(() => require('./estimates/estimatesVsActualDataRecords').estimatesVsActualDataRecords, isNoKey),
  family(() => require('./estimates/estimatesFinancialsDataRecords').estimatesFinancialsDataRecords, isEstimateKey),
  family(() => require('./estimates/estimatesRatingsDataRecords').estimatesRatingsDataRecords, isEstimateKey),
  family(() => require('./estimates/estimatesGrowthRatesDataRecords').estimatesGrowthRatesDataRecords, isEstimateGrowthKey),
  family(() => require('./estimates/estimatesRevisionsDataRecords').estimatesRevisionsDataRecords, isRevisionKey),
  family(() => require('./funds/etfFinancialsDataRecords').etfFinancialsDataRecords),
  family(() => require('./funds/etfMetaDataRecords').etfMetaDataRecords),
  family(() => require('./funds/mutualFundMetaDataRecords').mutualFundMetaDataRecords),
  family(() => require('./market/visualizationsDataRecords').visualizationsDataRecords),
  family(() => require('./market/dividendDataRecords').dividendDataRecords),
  family(() => require('./ranks/quantDataRecords').quantMarginsAndRatiosDataRecords, isRankKey),
  family(() => require('./ranks/quantDataRecords').quantValuationDataRecords, isRankKey),
  family(() => require('./ranks/quantDataRecords').quantPrinceAndPerformanceDataRecords, isRankKey),
];
