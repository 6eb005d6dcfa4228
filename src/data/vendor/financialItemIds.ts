import {
  EquityReportedFinancialKeysEnum,
  QuarterEquityReportedFinancialKeysEnum,
} from '../keys/EquityReportedFinancialKeysEnum';
import {
  reportedEstimateNperCid,
  reportedEstimateNperTid,
  reportedEstimateNtmCid,
  reportedEstimateNtmTid,
} from './estimateItemIds';
import type { ItemIds } from './itemIds';

type Name = keyof typeof EquityReportedFinancialKeysEnum;

export const quarterFinacialKeyToDataItemIdMapping: ItemIds = {
  [QuarterEquityReportedFinancialKeysEnum.QUARTER_EBITDA]: 4051,
  [QuarterEquityReportedFinancialKeysEnum.QUARTER_EBIT]: 400,
  [QuarterEquityReportedFinancialKeysEnum.QUARTER_R]: 28,
};

/** Twins of other keys, and keys that are no figure of the vendor. */
const unnumbered: readonly Name[] = [
  'CASSHA',
  'CFPSFWD',
  'DILUT_EPS_EXCL',
  'EP',
  'EPSB',
  'EPSCONT',
  'EPSINCL',
  'EPSNORM',
  'EVEBITFWD',
  'FCFSHR',
  'FRET',
  'FY_END_DATE',
  'LATEST_FINANCIAL_PERIOD',
  'NIC',
  'RET',
  'REVS',
  'SHA',
  'SPECDPS',
  'TBVSHR',
  'TOTAL_REV_SHARE',
];

const vendorNumbers: Partial<Record<Name, number>> = {
  BASIC_EPS_INCL: 9,
  BASIC_EPS_EXCL: 3064,
  DILUT_EPS_INCL: 8,
  CF_SHARE: 43923,
  SHARESOUTSTANDING: 100053,
  ALTZ: 100123,
  CAPEX: 2021,
  CASHFIN: 2004,
  CF: 2006,
  COGS: 1,
  DC: 4186,
  DPO: 4183,
  DPS: 3058,
  EARN: 7,
  EBIT: 400,
  EBITDA: 4051,
  EBITDA_INCL: 21677,
  EBT: 139,
  EPS: 142,
  GP: 10,
  NI: 15,
  R: 28,
  ROC: 4363,
  REVWORK: 4123,
  EPSCAGR3: 4226,
  INVCAGR3: 4397,
  NICAGR2: 4212,
  EPSCAGR10: 4265,
  INVCAGR10: 4400,
  NIICAGR10: 4352,
  NICAGR1: 4199,
  EBITA: 100689,
  INVCAGR2: 4396,
  TRCAGR7: 4246,
  EPSCAGR2: 4213,
  INVCAGR7: 4399,
  TRCAGR5: 4233,
  EPSCAGR5: 4239,
  NICAGR10: 4264,
  NIICAGR2: 4308,
  NIICAGR3: 4319,
  INVCAGR5: 4398,
  EPSCAGR7: 4252,
  TRCAGR2: 4207,
  PAYOUT: 4377,
  INVCAGR1: 4395,
  NICAGR3: 4225,
  NICAGR7: 4251,
  NIICAGR7: 4341,
  NIICAGR5: 4330,
  NICAGR5: 4238,
  TRCAGR10: 4259,
  TRCAGR3: 4220,
  DA: 2,
  EPSG1Y: 4200,
  REVG1Y: 4194,
  INVMET: 3007,
  ACCREC1YRANNGRO: 4389,
  ACCREC2YRANNCAG: 4390,
  ACCREC3YRANNCAG: 4391,
  ACCREC5YRANNCAG: 4392,
  ACCREC7YRANNCAG: 4393,
  ACCREC10YANNCAG: 4394,
  BASDEFINT: 43900,
  LASSPLDAT: 100699,
  CASINTNET: 24389,
  CLO: 100052,
  MAR: 100054,
  TEV: 100060,
  DIVYIE: 100103,
  VOLLASWK: 100107,
  ARUNB: 45420,
  ARLT: 1088,
  SVA: 4276,
  TOTEQUALLTOTLOA: 4289,
};

/** Numbers from here on are our own: we do not know the vendor's. Do not send them anywhere. */
const OWN_NUMBERS = 900000;

// The name is misspelt everywhere.
export const finacialKeyToDataItemIdMapping: ItemIds = Object.fromEntries(
  (Object.keys(EquityReportedFinancialKeysEnum) as Name[])
    .map((name, index) => [name, vendorNumbers[name] ?? OWN_NUMBERS + index + 1] as const)
    .filter(([name]) => !unnumbered.includes(name))
    .map(([name, id]) => [EquityReportedFinancialKeysEnum[name], id]),
);

export const faUlmaraKeyDataItemMap: ItemIds = {
  ...finacialKeyToDataItemIdMapping,
  ...reportedEstimateNtmTid,
  ...reportedEstimateNtmCid,
  ...reportedEstimateNperTid,
  ...reportedEstimateNperCid,
};

/** Of two keys with one number the later stays: price targets lead to the primary security's key. */
export const faDataItemUlmaraKeyMap: Readonly<Partial<Record<number, string>>> = Object.fromEntries(
  Object.entries(faUlmaraKeyDataItemMap).map(([key, id]) => [id, key]),
);
