import { Category } from '../../../core/model/category';
import { CommonMarketPriceKeysEnum } from '../../keys/CommonMarketPriceKeysEnum';
import { CommonMetaKeysEnum } from '../../keys/CommonMetaKeysEnum';
import { DividendsKeysEnum, DividendsKeysGraphEnum } from '../../keys/DividendsKeysEnum';
import { EquityMarketcapFinancialKeysEnum } from '../../keys/EquityMarketcapFinancialKeysEnum';
import {
  EquityNTMEstimatesCIDKeysEnum,
  EquityNTMEstimatesTIDKeysEnum,
} from '../../keys/EquityNTMEstimatesKeysEnum';
import {
  EquityReportedEstimateRelCidKeys,
  EquityReportedEstimateRelTidKeys,
} from '../../keys/EquityReportedEstimateKeys';
import { EquityReportedFinancialKeysEnum } from '../../keys/EquityReportedFinancialKeysEnum';
import { LiveValuationMetricsDataKey } from '../../keys/LiveValuationMetricsDataKey';
import { PredefinedFormulaKeysEnum } from '../../keys/PredefinedFormulaKeysEnum';
import { RatioFinancialKeysEnum } from '../../keys/RatioFinancialKeysEnum';
import { findFinancialExpression } from '../expressions';
import {
  type FormulaNode,
  type FormulaResultOptions,
  LiveValuationCalculationType,
  toFinancialPeriodFormulaDataResourceKeys,
  toFormulaDataResourceKeys,
} from '../formulas';
import { KeyHandlerType } from '../keyHandlerTypes';
import {
  getDataPeriodAliasKey,
  getDataPeriodKeyItem,
  getDataRPeriodKeyItem,
  KeyRequestPeriod,
  KeyRequestRelativePeriod,
  parseRelativeDataPeriodAliasKey,
} from '../keyRequests';
import { createUlmDataKeyResource, type KeyResourceInput } from '../keyResources';

type Inputs = Readonly<Record<string, KeyResourceInput>>;
/** A computation before it has a key. */
interface Computation {
  readonly handlerType: KeyHandlerType;
  readonly data: Inputs;
  readonly options?: Readonly<Record<string, unknown>>;
}

const { MKT, EV, SO } = EquityMarketcapFinancialKeysEnum;

/** With the two prices the handlers move the stored figures to the live price. */
const LiveMarketCapInputs = {
  mkt: MKT,
  base: CommonMarketPriceKeysEnum.BASE_PRICE,
  last: CommonMarketPriceKeysEnum.LAST_PRICE,
};
const LiveEnterpriseValueInputs = { ev: EV, ...LiveMarketCapInputs };

const LiveValuationResultOptions: FormulaResultOptions = {
  maxValueLimit: 500,
  hideNegativeValues: true,
};

const multipleOf = (
  multipleType: LiveValuationCalculationType,
  inputs: Inputs,
  metric: KeyResourceInput,
): Computation => ({
  handlerType: KeyHandlerType.LIVE_MULTIPLE_ESTIMATE,
  data: { metric, ...inputs },
  options: { multipleType, resultOptions: LiveValuationResultOptions },
});

const marketCapMultiple = (metric: KeyResourceInput) =>
  multipleOf(LiveValuationCalculationType.MARKET_CAP, LiveMarketCapInputs, metric);

const enterpriseValueMultiple = (metric: KeyResourceInput) =>
  multipleOf(LiveValuationCalculationType.ENTERPRISE_VAL, LiveEnterpriseValueInputs, metric);

/** On the price of the company's primary listing, which needs the number of its shares. */
const sharePriceMultiple = (metric: KeyResourceInput) =>
  multipleOf(
    LiveValuationCalculationType.PRIMARY_SHARE_PRICE,
    { ...LiveMarketCapInputs, so: SO },
    metric,
  );

const getFormula = (formulaDataKey: string): FormulaNode => {
  const expression = findFinancialExpression(formulaDataKey);
  if (!expression) throw new Error(`No formula for ${formulaDataKey}`);
  return expression.formula;
};

const formula = (formulaDataKey: string): Computation => {
  const inputs = toFormulaDataResourceKeys(
    getFormula(formulaDataKey),
    parseRelativeDataPeriodAliasKey,
  );
  return {
    handlerType: KeyHandlerType.FINANCIAL_CALCULATION,
    data: { ...inputs, ...(EV in inputs ? LiveEnterpriseValueInputs : LiveMarketCapInputs) },
    options: { formulaDataKey },
  };
};

/** Everything but the dividend yields follows the currency asked for. */
const live = (key: string, computation: Computation) =>
  createUlmDataKeyResource({ key, loader: { ...computation, useCustomCurrency: true } });

/** ETFs have no statements to compute from: they show the ratio that the service sends. */
const liveOrStoredForEtf = (
  key: string,
  storedName: string,
  storedRatio: string,
  computation: Computation,
) =>
  live(key, {
    handlerType: KeyHandlerType.CATEGORY_AWARE_HANDLER,
    data: {
      category: CommonMetaKeysEnum.CATEGORY,
      [storedName]: storedRatio,
      ...computation.data,
    },
    options: {
      default: computation,
      [Category.ETF]: {
        handlerType: KeyHandlerType.NUMBER_DATE,
        data: [storedName],
        options: { field: 'value' },
      },
    },
  });

const dividendYield = (key: string, numerator: string) =>
  createUlmDataKeyResource({
    key,
    loader: {
      handlerType: KeyHandlerType.DIVIDER_VALUES,
      data: { numerator, denominator: CommonMarketPriceKeysEnum.LAST_PRICE },
    },
  });

const ESTIMATE_YEARS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9] as const;

/** One multiple for each of the next ten fiscal years. */
const byYear = (
  stem: 'PE' | 'PE_GAAP' | 'PS' | 'EVEBIT' | 'EVEBITDA' | 'EVS' | 'PFCF' | 'EVFCF',
  multiple: (metric: KeyResourceInput) => Computation,
  estimate: string,
) =>
  ESTIMATE_YEARS.map(year =>
    live(
      LiveValuationMetricsDataKey[`${stem}_EST_FY${year}_LIVE` as const],
      multiple(getDataRPeriodKeyItem(estimate, KeyRequestRelativePeriod[`FY${year}` as const])),
    ),
  );

const ltm = (key: string) => getDataPeriodKeyItem(key, KeyRequestPeriod.LTM);

/** A figure of the statements by period. It doesn't move with the price. */
export const createFinancialPeriodsResources = (formulaDataKey: string, hasLTM: boolean) =>
  [
    ...(hasLTM ? [KeyRequestPeriod.LTM] : []),
    KeyRequestPeriod.QUARTERLY,
    KeyRequestPeriod.ANNUAL,
  ].map(period =>
    live(getDataPeriodAliasKey(formulaDataKey, period), {
      handlerType: KeyHandlerType.FINANCIAL_CALCULATION,
      data: toFinancialPeriodFormulaDataResourceKeys(getFormula(formulaDataKey), period),
      options: { formulaDataKey },
    }),
  );

export const liveValuationApiKeyResources = () => [
  dividendYield(
    LiveValuationMetricsDataKey.DIVIDEND_YIELD_INDICATED_LIVE,
    DividendsKeysGraphEnum.DIV_YIELD_INDICATED,
  ),
  dividendYield(LiveValuationMetricsDataKey.DIVIDEND_YIELD_LTM_LIVE, DividendsKeysEnum.DIV_AMT_LTM),
  dividendYield(
    LiveValuationMetricsDataKey.DIVIDEND_YIELD_NTM_LIVE,
    EquityNTMEstimatesTIDKeysEnum.EST_DPS_AVG_NTM,
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.PB_LIVE,
    'pb',
    RatioFinancialKeysEnum.PB,
    marketCapMultiple(EquityReportedFinancialKeysEnum.TOTCEQ),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.PTB_LTM_LIVE,
    'ptb',
    RatioFinancialKeysEnum.PTB,
    formula(RatioFinancialKeysEnum.PTB),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.PE_LTM_LIVE,
    'peltm',
    RatioFinancialKeysEnum.PELTM,
    formula(RatioFinancialKeysEnum.PELTM),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.PE_NTM_LIVE,
    'pentm',
    RatioFinancialKeysEnum.PE,
    formula(RatioFinancialKeysEnum.PE),
  ),
  ...ESTIMATE_YEARS.map(year => {
    const key = LiveValuationMetricsDataKey[`PE_EST_FY${year}_LIVE` as const];
    return live(key, formula(key));
  }),
  live(
    LiveValuationMetricsDataKey.PE_GAAP_LTM_LIVE,
    sharePriceMultiple(ltm(EquityReportedFinancialKeysEnum.EPSINCLGAAP)),
  ),
  live(
    LiveValuationMetricsDataKey.PE_GAAP_NTM_LIVE,
    sharePriceMultiple(EquityNTMEstimatesTIDKeysEnum.EST_EPS_GAAP_AVG_NTM),
  ),
  ...byYear('PE_GAAP', sharePriceMultiple, EquityReportedEstimateRelTidKeys.EPS_GAAP_MEAN),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.PEG_NTM_LIVE,
    'peg',
    RatioFinancialKeysEnum.PEG,
    formula(RatioFinancialKeysEnum.PEG),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.PS_LTM_LIVE,
    'psltm',
    RatioFinancialKeysEnum.PSLTM,
    marketCapMultiple(ltm(EquityReportedFinancialKeysEnum.R)),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.PS_NTM_LIVE,
    'ps',
    RatioFinancialKeysEnum.PS,
    marketCapMultiple(EquityNTMEstimatesCIDKeysEnum.EST_SALES_AVG_NTM),
  ),
  ...byYear('PS', marketCapMultiple, EquityReportedEstimateRelCidKeys.REVENUE_EST),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.PFCF_LTM_LIVE,
    'pfcfltm',
    RatioFinancialKeysEnum.PFCFLTM,
    formula(RatioFinancialKeysEnum.PFCFLTM),
  ),
  live(LiveValuationMetricsDataKey.MARKET_CAP_LIVE, {
    handlerType: KeyHandlerType.LIVE_MARKET_CAP_ADJUSTMENT_VALUE,
    data: LiveMarketCapInputs,
  }),
  live(LiveValuationMetricsDataKey.EV_LIVE, {
    handlerType: KeyHandlerType.LIVE_EV_ADJUSTMENT_VALUE,
    data: LiveEnterpriseValueInputs,
  }),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.PFCF_NTM_LIVE,
    'pfcf',
    RatioFinancialKeysEnum.PFCF,
    marketCapMultiple(EquityNTMEstimatesCIDKeysEnum.EST_FCF_AVG_NTM),
  ),
  ...byYear('PFCF', marketCapMultiple, EquityReportedEstimateRelCidKeys.FCF_EST),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.EVEBIT_LTM_LIVE,
    'evebitltm',
    RatioFinancialKeysEnum.EVEBITLTM,
    enterpriseValueMultiple(ltm(EquityReportedFinancialKeysEnum.EBIT)),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.EVEBIT_NTM_LIVE,
    'evebit',
    RatioFinancialKeysEnum.EVEBIT,
    enterpriseValueMultiple(EquityNTMEstimatesCIDKeysEnum.EST_EBIT_AVG_NTM),
  ),
  ...byYear('EVEBIT', enterpriseValueMultiple, EquityReportedEstimateRelCidKeys.EBIT_EST),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.EVEBITDA_LTM_LIVE,
    'evebitdaltm',
    RatioFinancialKeysEnum.EVEBITDALTM,
    enterpriseValueMultiple(ltm(EquityReportedFinancialKeysEnum.EBITDA)),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.EVEBITDA_NTM_LIVE,
    'evebitda',
    RatioFinancialKeysEnum.EVEBITDA,
    enterpriseValueMultiple(EquityNTMEstimatesCIDKeysEnum.EST_EBITDA_AVG_NTM),
  ),
  ...byYear('EVEBITDA', enterpriseValueMultiple, EquityReportedEstimateRelCidKeys.EBITDA_EST),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.EVS_LTM_LIVE,
    'evsltm',
    RatioFinancialKeysEnum.EVSLTM,
    enterpriseValueMultiple(ltm(EquityReportedFinancialKeysEnum.R)),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.EVS_NTM_LIVE,
    'evs',
    RatioFinancialKeysEnum.EVS,
    enterpriseValueMultiple(EquityNTMEstimatesCIDKeysEnum.EST_SALES_AVG_NTM),
  ),
  ...byYear('EVS', enterpriseValueMultiple, EquityReportedEstimateRelCidKeys.REVENUE_EST),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.EVFCF_LTM_LIVE,
    'evfcfltm',
    RatioFinancialKeysEnum.EVFCFLTM,
    formula(LiveValuationMetricsDataKey.EVFCF_LTM_LIVE),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.EVFCF_NTM_LIVE,
    'evfcf',
    RatioFinancialKeysEnum.EVFCF,
    enterpriseValueMultiple(EquityNTMEstimatesCIDKeysEnum.EST_FCF_AVG_NTM),
  ),
  ...byYear('EVFCF', enterpriseValueMultiple, EquityReportedEstimateRelCidKeys.FCF_EST),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.FCF_YLD_MKTCAP_LTM,
    'fcfYield',
    RatioFinancialKeysEnum.FCF_YIELD_MARKETCAP,
    formula(RatioFinancialKeysEnum.FCF_YIELD_MARKETCAP),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.FCF_YLD_MKTCAP_NTM,
    'fcfYield',
    RatioFinancialKeysEnum.FCF_YIELD_MARKETCAP_NTM,
    formula(LiveValuationMetricsDataKey.FCF_YLD_MKTCAP_NTM),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.FCF_YLD_EV_LTM,
    'fcfYield',
    RatioFinancialKeysEnum.FCF_YIELD_EV,
    formula(RatioFinancialKeysEnum.FCF_YIELD_EV),
  ),
  liveOrStoredForEtf(
    LiveValuationMetricsDataKey.FCF_YLD_EV_NTM,
    'fcfYield',
    RatioFinancialKeysEnum.FCF_YIELD_EV_NTM,
    formula(LiveValuationMetricsDataKey.FCF_YLD_EV_NTM),
  ),
  live(LiveValuationMetricsDataKey.BUYBACK_YIELD, formula(RatioFinancialKeysEnum.BUYOUT_YIELD)),
  live(
    LiveValuationMetricsDataKey.DEBT_PAYBACK_YIELD,
    formula(RatioFinancialKeysEnum.DEBT_PAYBACK_YIELD),
  ),
  live(LiveValuationMetricsDataKey.DPS_LTM_YIELD, formula(RatioFinancialKeysEnum.DPS_LTM_YIELD)),
  live(
    LiveValuationMetricsDataKey.SHAREHOLDER_YIELD,
    formula(RatioFinancialKeysEnum.SHAREHOLDER_YIELD),
  ),
  live(
    LiveValuationMetricsDataKey.SHAREHOLDER_YIELD_EX,
    formula(RatioFinancialKeysEnum.SHAREHOLDER_YIELD_EX),
  ),
  live(
    LiveValuationMetricsDataKey.MARKET_CAP_GROSS_PROFIT,
    formula(RatioFinancialKeysEnum.MARKET_CAP_GROSS_PROFIT),
  ),
  live(
    LiveValuationMetricsDataKey.GROSS_PROFIT_MARKET_CAP_YIELD,
    formula(RatioFinancialKeysEnum.GROSS_PROFIT_MARKET_CAP_YIELD),
  ),
  live(
    LiveValuationMetricsDataKey.EV_GROSS_PROFIT,
    formula(RatioFinancialKeysEnum.EV_GROSS_PROFIT),
  ),
  live(
    LiveValuationMetricsDataKey.GROSS_PROFIT_EV_YIELD,
    formula(RatioFinancialKeysEnum.GROSS_PROFIT_EV_YIELD),
  ),
  ...createFinancialPeriodsResources(PredefinedFormulaKeysEnum.FCF_VALUE, true),
  ...createFinancialPeriodsResources(PredefinedFormulaKeysEnum.FCF_SHARE, true),
  ...createFinancialPeriodsResources(PredefinedFormulaKeysEnum.GP_SHARE, true),
  ...createFinancialPeriodsResources(PredefinedFormulaKeysEnum.TOTAL_DEBT_EX_LEASES, false),
  ...createFinancialPeriodsResources(PredefinedFormulaKeysEnum.LT_DEBT_INCLUDING_LEASES, false),
  ...createFinancialPeriodsResources(PredefinedFormulaKeysEnum.ST_DEBT_INCLUDING_LEASES, false),
  ...createFinancialPeriodsResources(PredefinedFormulaKeysEnum.SHORT_DEBT, false),
];
