import type { UlmDataRecord } from './UlmDataRecord';

/**
 * The families of records, each in its fixed place: where two records offer the same data key, the
 * earlier one counts. A family that the app doesn't have yet is an empty list.
 */
const families: Readonly<Record<string, readonly UlmDataRecord[]>> = {
  commonPriceDataRecords: [],
  priceGraphDataRecords: [],
  performanceDataRecords: [],
  commonMetaDataRecords: [],
  indicatorsDataRecords: [],
  valuationMetricsDataRecords: [],
  predefinedFormulasDataRecords: [],
  financialDateRecords: [],
  financialsIncomeStatementDataRecords: [],
  financialsBalanceSheetDataRecords: [],
  financialsCashFlowDataRecords: [],
  financialsRatioDataRecords: [],
  financialsGrowthRatesRecords: [],
  priceTargetDataRecords: [],
  priceGraphTargetDataRecords: [],
  actualsFinancialsDataRecords: [],
  estimatesVsActualDataRecords: [],
  estimatesFinancialsDataRecords: [],
  estimatesRatingsDataRecords: [],
  estimatesGrowthRatesDataRecords: [],
  estimatesRevisionsDataRecords: [],
  etfFinancialsDataRecords: [],
  etfMetaDataRecords: [],
  mutualFundMetaDataRecords: [],
  visualizationsDataRecords: [],
  dividendDataRecords: [],
  quantMarginsAndRatiosDataRecords: [],
  quantValuationDataRecords: [],
  quantPrinceAndPerformanceDataRecords: [],
};

/** Every data item that the app can show. */
export const ulmDataRecords: readonly UlmDataRecord[] = Object.values(families).flat();

/** The records that can be table columns, with those of their variants that can. */
export const availableUlmTableData: readonly UlmDataRecord[] = ulmDataRecords
  .map(record => ({ ...record, periodOptions: record.periodOptions.filter(({ table }) => table) }))
  .filter(({ periodOptions }) => periodOptions.length > 0);
