import { CommonMarketPriceKeysEnum } from '../keys/CommonMarketPriceKeysEnum';
import { EquityMarketcapFinancialKeysEnum } from '../keys/EquityMarketcapFinancialKeysEnum';
import {
  EquityNTMEstimatesCIDKeysEnum,
  EquityNTMEstimatesTIDKeysEnum,
} from '../keys/EquityNTMEstimatesKeysEnum';
import { EquityReportedEstimateRelTidKeys } from '../keys/EquityReportedEstimateKeys';
import { EquityReportedEstimateNperCidKeys } from '../keys/EquityReportedEstimateNperKeys';
import { EquityReportedFinancialKeysEnum as Reported } from '../keys/EquityReportedFinancialKeysEnum';
import { LiveValuationMetricsDataKey as LiveMetric } from '../keys/LiveValuationMetricsDataKey';
import { PredefinedFormulaKeysEnum as Predefined } from '../keys/PredefinedFormulaKeysEnum';
import { RatioFinancialKeysEnum as Ratio } from '../keys/RatioFinancialKeysEnum';
import {
  type FormulaNode,
  type FormulaOperand,
  type FormulaResultOptions,
  MathArithmeticType,
  RatioCalculationType,
} from './formulas';
import { getRelativePeriodAliasKey, KeyRequestRelativePeriod } from './keyRequests';

export type FinancialExpression = FormulaNode;

export interface FinancialExpressionEntry {
  readonly type: RatioCalculationType;
  readonly resultOptions?: FormulaResultOptions;
  readonly formula: FinancialExpression;
}
type Expressions = Readonly<Record<string, FinancialExpressionEntry>>;

const operation =
  (mathOperation: MathArithmeticType) =>
  (a: FormulaOperand, b: FormulaOperand): FinancialExpression => ({
    keys: { a, b },
    mathOperation,
  });
const add = operation(MathArithmeticType.ADD);
const subtract = operation(MathArithmeticType.SUBTRACT);
const multiply = operation(MathArithmeticType.MULTIPLE);
const divide = operation(MathArithmeticType.DIVIDE);
const or = operation(MathArithmeticType.OR);

// The handler puts the live figures in place of MKT and EV.
const { MKT, EV, SO } = EquityMarketcapFinancialKeysEnum;
const { LAST_PRICE, BASE_PRICE } = CommonMarketPriceKeysEnum;

export const PRIMARY_COMPANY_SHARE_PRICE_EXPRESSION = divide(MKT, SO);
export const PRIMARY_COMPANY_FCF_EXPRESSION = add(Reported.CF, Reported.CAPEX);
export const PRIMARY_COMPANY_ADJ_SHARE_FACTOR_EXPRESSION = divide(Reported.TOTOUTBSDAT, SO);
export const BUYOUT_YIELD_EXPRESSION = divide(add(Reported.COMREP, Reported.COMISS), MKT);
export const DEBT_PAYBACK_YIELD_EXPRESSION = divide(add(Reported.DEBTREP, Reported.DEBTISS), MKT);
export const DPS_LTM_YIELD_EXPRESSION = divide(Reported.DIVPAID, MKT);

export const LATEST_PE_LTM_EXPRESSION = divide(
  PRIMARY_COMPANY_SHARE_PRICE_EXPRESSION,
  Reported.EPS,
);
export const LATEST_FCF_EXPRESSION = PRIMARY_COMPANY_FCF_EXPRESSION;
export const LATEST_LIVE_MARKET_CAP_EXPRESSION = multiply(MKT, divide(LAST_PRICE, BASE_PRICE));
export const LATEST_LIVE_EV_EXPRESSION = add(LATEST_LIVE_MARKET_CAP_EXPRESSION, subtract(EV, MKT));

const multipleUpTo = (maxValueLimit: number): FormulaResultOptions => ({
  maxValueLimit,
  hideNegativeValues: true,
});
const MULTIPLE = multipleUpTo(500);
const PERCENT: FormulaResultOptions = { multiplier: 100 };
const POSITIVE_PERCENT: FormulaResultOptions = { multiplier: 100, hideNegativeValues: true };

const { TRAILING, FORWARD, MIX, FINANCIALS } = RatioCalculationType;

/** P/E on the estimate of one fiscal year, on GAAP earnings where there is no other estimate. */
const peOfYear = (period: KeyRequestRelativePeriod): FinancialExpressionEntry => ({
  type: FORWARD,
  resultOptions: MULTIPLE,
  formula: divide(
    PRIMARY_COMPANY_SHARE_PRICE_EXPRESSION,
    or(
      getRelativePeriodAliasKey(EquityReportedEstimateRelTidKeys.EPS_NORM_EST, period),
      getRelativePeriodAliasKey(EquityReportedEstimateRelTidKeys.EPS_GAAP_MEAN, period),
    ),
  ),
});

/** Ratios that follow the live price. */
export const LATEST_VALUATION_EXPRESSIONS: Expressions = {
  [Ratio.PFCFLTM]: {
    type: TRAILING,
    resultOptions: MULTIPLE,
    formula: divide(MKT, LATEST_FCF_EXPRESSION),
  },
  [Ratio.PEG]: {
    type: MIX,
    resultOptions: multipleUpTo(50),
    formula: divide(LATEST_PE_LTM_EXPRESSION, EquityReportedEstimateNperCidKeys.EST_EPS_GROWTH_5Y),
  },
  [Ratio.PELTM]: { type: TRAILING, resultOptions: MULTIPLE, formula: LATEST_PE_LTM_EXPRESSION },
  [Ratio.PE]: {
    type: FORWARD,
    resultOptions: MULTIPLE,
    formula: divide(
      PRIMARY_COMPANY_SHARE_PRICE_EXPRESSION,
      or(
        EquityNTMEstimatesTIDKeysEnum.EST_EPS_AVG_NTM,
        EquityNTMEstimatesTIDKeysEnum.EST_EPS_GAAP_AVG_NTM,
      ),
    ),
  },
  [LiveMetric.PE_EST_FY0_LIVE]: peOfYear(KeyRequestRelativePeriod.FY0),
  [LiveMetric.PE_EST_FY1_LIVE]: peOfYear(KeyRequestRelativePeriod.FY1),
  [LiveMetric.PE_EST_FY2_LIVE]: peOfYear(KeyRequestRelativePeriod.FY2),
  [LiveMetric.PE_EST_FY3_LIVE]: peOfYear(KeyRequestRelativePeriod.FY3),
  [LiveMetric.PE_EST_FY4_LIVE]: peOfYear(KeyRequestRelativePeriod.FY4),
  [LiveMetric.PE_EST_FY5_LIVE]: peOfYear(KeyRequestRelativePeriod.FY5),
  [LiveMetric.PE_EST_FY6_LIVE]: peOfYear(KeyRequestRelativePeriod.FY6),
  [LiveMetric.PE_EST_FY7_LIVE]: peOfYear(KeyRequestRelativePeriod.FY7),
  [LiveMetric.PE_EST_FY8_LIVE]: peOfYear(KeyRequestRelativePeriod.FY8),
  [LiveMetric.PE_EST_FY9_LIVE]: peOfYear(KeyRequestRelativePeriod.FY9),
  [Ratio.PTB]: {
    type: TRAILING,
    resultOptions: MULTIPLE,
    formula: divide(MKT, multiply(Reported.TOTOUTBSDAT, Reported.TBV_SHARE)),
  },
  [Ratio.FCF_YIELD_MARKETCAP]: {
    type: TRAILING,
    resultOptions: POSITIVE_PERCENT,
    formula: divide(LATEST_FCF_EXPRESSION, MKT),
  },
  [Ratio.FCF_YIELD_EV]: {
    type: TRAILING,
    resultOptions: POSITIVE_PERCENT,
    formula: divide(LATEST_FCF_EXPRESSION, EV),
  },
  [Ratio.BUYOUT_YIELD]: {
    type: TRAILING,
    resultOptions: PERCENT,
    formula: BUYOUT_YIELD_EXPRESSION,
  },
  [Ratio.DEBT_PAYBACK_YIELD]: {
    type: TRAILING,
    resultOptions: PERCENT,
    formula: DEBT_PAYBACK_YIELD_EXPRESSION,
  },
  [Ratio.DPS_LTM_YIELD]: {
    type: TRAILING,
    resultOptions: PERCENT,
    formula: DPS_LTM_YIELD_EXPRESSION,
  },
  [Ratio.SHAREHOLDER_YIELD]: {
    type: TRAILING,
    resultOptions: PERCENT,
    formula: add(
      DEBT_PAYBACK_YIELD_EXPRESSION,
      add(BUYOUT_YIELD_EXPRESSION, DPS_LTM_YIELD_EXPRESSION),
    ),
  },
  [Ratio.SHAREHOLDER_YIELD_EX]: {
    type: TRAILING,
    resultOptions: PERCENT,
    formula: add(BUYOUT_YIELD_EXPRESSION, DPS_LTM_YIELD_EXPRESSION),
  },
  [Ratio.MARKET_CAP_GROSS_PROFIT]: {
    type: TRAILING,
    resultOptions: MULTIPLE,
    formula: divide(MKT, Reported.GP),
  },
  [Ratio.GROSS_PROFIT_MARKET_CAP_YIELD]: {
    type: TRAILING,
    resultOptions: POSITIVE_PERCENT,
    formula: divide(Reported.GP, MKT),
  },
  [Ratio.EV_GROSS_PROFIT]: {
    type: TRAILING,
    resultOptions: MULTIPLE,
    formula: divide(EV, Reported.GP),
  },
  [Ratio.GROSS_PROFIT_EV_YIELD]: {
    type: TRAILING,
    resultOptions: POSITIVE_PERCENT,
    formula: divide(Reported.GP, EV),
  },
};

/** Figures of the statements that the service does not send; one formula serves every period. */
export const PREDEFINED_FINANCIAL_EXPRESSIONS: Expressions = {
  [Predefined.FCF_VALUE]: { type: FINANCIALS, formula: PRIMARY_COMPANY_FCF_EXPRESSION },
  [Predefined.FCF_SHARE]: {
    type: FINANCIALS,
    formula: divide(PRIMARY_COMPANY_FCF_EXPRESSION, Reported.TOTOUTBSDAT),
  },
  [Predefined.GP_SHARE]: {
    type: FINANCIALS,
    formula: divide(Reported.GP, Reported.TOTOUTBSDAT),
  },
  [Predefined.TOTAL_DEBT_EX_LEASES]: {
    type: FINANCIALS,
    formula: subtract(Reported.DEBT, add(Reported.CURPORLEA, Reported.CAPLEAS)),
  },
  [Predefined.LT_DEBT_INCLUDING_LEASES]: {
    type: FINANCIALS,
    formula: add(Reported.LTDEBT, Reported.CAPLEAS),
  },
  [Predefined.ST_DEBT_INCLUDING_LEASES]: {
    type: FINANCIALS,
    formula: add(Reported.STDEBT, add(Reported.CURPORDEB, Reported.CURPORLEA)),
  },
  [Predefined.SHORT_DEBT]: {
    type: FINANCIALS,
    formula: add(Reported.CURPORDEB, Reported.STDEBT),
  },
};

export const LATEST_KEY_FINANCIAL_EXPRESSIONS: Expressions = {
  ...LATEST_VALUATION_EXPRESSIONS,
  ...PREDEFINED_FINANCIAL_EXPRESSIONS,
};

/** Live metrics that have no stored ratio to be named after: they go by their own keys. */
const LIVE_METRIC_EXPRESSIONS: Expressions = {
  [LiveMetric.EVFCF_LTM_LIVE]: {
    type: TRAILING,
    resultOptions: MULTIPLE,
    formula: divide(EV, LATEST_FCF_EXPRESSION),
  },
  [LiveMetric.FCF_YLD_MKTCAP_NTM]: {
    type: FORWARD,
    resultOptions: POSITIVE_PERCENT,
    formula: divide(EquityNTMEstimatesCIDKeysEnum.EST_FCF_AVG_NTM, MKT),
  },
  [LiveMetric.FCF_YLD_EV_NTM]: {
    type: FORWARD,
    resultOptions: POSITIVE_PERCENT,
    formula: divide(EquityNTMEstimatesCIDKeysEnum.EST_FCF_AVG_NTM, EV),
  },
};

/** The expression of a key, from either table. */
export const findFinancialExpression = (key: string): FinancialExpressionEntry | undefined =>
  LATEST_KEY_FINANCIAL_EXPRESSIONS[key] ?? LIVE_METRIC_EXPRESSIONS[key];
