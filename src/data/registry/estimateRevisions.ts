/*
 * Derives, for each consensus figure, the keys under which its earlier values are found, one per
 * time frame. The time frames and their labels are fixed first; `revisionsOf` then turns an
 * estimate's key into a map from frame to key. The exported maps are built once, when the module
 * loads, and the main ones are grouped by measure for the column choice. Because screens follow
 * the order of a map's entries, that order is part of the result and not a detail.
 */
import type { ValueOf } from '../../core/model/types';
import {
  EquityNTMEstimatesCIDKeysEnum,
  EquityNTMEstimatesTIDKeysEnum,
} from '../keys/EquityNTMEstimatesKeysEnum';
import {
  EquityReportedEstimateRelCidKeys,
  EquityReportedEstimateRelTidKeys,
} from '../keys/EquityReportedEstimateKeys';

/** How far back a consensus is compared with itself. */
export const RevisionTimeframe = {
  RF_1M: '1M',
  RF_1W: '1W',
  RF_3M: '3M',
  RF_6M: '6M',
  RF_1Y: '1Y',
  RF_MTD: 'MTD',
  RF_QTD: 'QTD',
  RF_YTD: 'YTD',
} as const;
/**
 * The type shares its name with the object above, so one import serves for both the values and the
 * union of `1M`, `1W` and the rest.
 */
export type RevisionTimeframe = ValueOf<typeof RevisionTimeframe>;

/**
 * Being a `Record` over the union, this table must have an entry for each time frame, and adding a
 * frame without labels fails to compile. Its order follows `RevisionTimeframe`, with the month
 * first, so it should not be used as the source of the display order.
 */
export const REVISION_FRAME_LABELS: Readonly<
  Record<RevisionTimeframe, { readonly shortLabel: string; readonly label: string }>
> = {
  [RevisionTimeframe.RF_1M]: { shortLabel: '1M', label: '1 Month' },
  [RevisionTimeframe.RF_1W]: { shortLabel: '1W', label: '1 Week' },
  [RevisionTimeframe.RF_3M]: { shortLabel: '3M', label: '3 Months' },
  [RevisionTimeframe.RF_6M]: { shortLabel: '6M', label: '6 Months' },
  [RevisionTimeframe.RF_1Y]: { shortLabel: '1Y', label: '1 Year' },
  [RevisionTimeframe.RF_MTD]: { shortLabel: 'MTD', label: 'Month-to-Date' },
  [RevisionTimeframe.RF_QTD]: { shortLabel: 'QTD', label: 'Quarter-to-Date' },
  [RevisionTimeframe.RF_YTD]: { shortLabel: 'YTD', label: 'Year-to-Date' },
};

/** For each time frame the key of an estimate as it stood then. Screens show them in this order. */
export type RevisionKeys = Readonly<Record<RevisionTimeframe, string>>;

/**
 * Runs from the shortest fixed span to the longest, then through the to-date frames. It is a
 * hand-kept list: the compiler would not notice a frame missing here, and the maps built from it
 * would simply lack that entry.
 */
const DEFAULT_ORDER: readonly RevisionTimeframe[] = [
  RevisionTimeframe.RF_1W,
  RevisionTimeframe.RF_1M,
  RevisionTimeframe.RF_3M,
  RevisionTimeframe.RF_6M,
  RevisionTimeframe.RF_1Y,
  RevisionTimeframe.RF_MTD,
  RevisionTimeframe.RF_QTD,
  RevisionTimeframe.RF_YTD,
];

/**
 * Appends the frame in lower case to the estimate's key: for a key `abc`, the frame `1M` gives
 * `abc_1m` and `YTD` gives `abc_ytd`. `Object.fromEntries` keeps the order of `order`, as none of
 * the frames looks like a whole number, which JavaScript would move to the front. The cast hides
 * that the result is complete only if `order` names every frame.
 */
const revisionsOf = (estimate: string, order = DEFAULT_ORDER) =>
  Object.fromEntries(
    order.map(frame => [frame, `${estimate}_${frame.toLowerCase()}`]),
  ) as RevisionKeys;

/**
 * Revenue, EBITDA and EBIT take their keys from the `Cid` enum, and the EPS maps further down take
 * theirs from the `Tid` enum. A new map must use the enum that holds its estimate.
 */
export const EST_REVENUE_AVG_DATA_KEYS = revisionsOf(EquityReportedEstimateRelCidKeys.REVENUE_EST);
export const EST_REVENUE_HIGH_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.REVENUE_HIGH_EST,
);
export const EST_REVENUE_LOW_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.REVENUE_LOW_EST,
);
// The month comes before the week in this one.
export const EST_REVENUE_MEDIAN_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.REVENUE_MEDIAN_EST,
  Object.values(RevisionTimeframe),
);
/**
 * The maps built from the `NUM` and `STDDEV` keys are exported for direct use; the list of main
 * items at the end offers only average, high, low and median.
 */
export const EST_REVENUE_NUM_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.REVENUE_NUM_EST,
);
export const EST_REVENUE_STDDEV_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.REV_STDDEV_EST,
);
export const EST_EBITDA_AVG_DATA_KEYS = revisionsOf(EquityReportedEstimateRelCidKeys.EBITDA_EST);
export const EST_EBITDA_HIGH_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.EBITDA_HIGH_EST,
);
export const EST_EBITDA_LOW_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.EBITDA_LOW_EST,
);
export const EST_EBITDA_MEDIAN_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.EBITDA_MEDIAN_EST,
);
export const EST_EBITDA_NUM_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.EBITDA_NUM_EST,
);
export const EST_EBITDA_STDDEV_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.EBITDA_STDDEV_EST,
);
export const EST_EBIT_AVG_DATA_KEYS = revisionsOf(EquityReportedEstimateRelCidKeys.EBIT_EST);
export const EST_EBIT_HIGH_DATA_KEYS = revisionsOf(EquityReportedEstimateRelCidKeys.EBIT_HIGH_EST);
export const EST_EBIT_LOW_DATA_KEYS = revisionsOf(EquityReportedEstimateRelCidKeys.EBIT_LOW_EST);
export const EST_EBIT_MEDIAN_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.EBIT_MEDIAN_EST,
);
export const EST_EBIT_NUM_DATA_KEYS = revisionsOf(EquityReportedEstimateRelCidKeys.EBIT_NUM_EST);
export const EST_EBIT_STDDEV_DATA_KEYS = revisionsOf(
  EquityReportedEstimateRelCidKeys.EBIT_STDDEV_EST,
);
/**
 * From here on there are two families of EPS, normalized and GAAP, with separate keys. The
 * exported names mark only the GAAP ones, so a plain `EST_EPS_` name among these means the
 * normalized figure.
 */
export const EST_EPS_AVG_KEYS = revisionsOf(EquityReportedEstimateRelTidKeys.EPS_NORM_EST);
export const EST_EPS_HIGH_KEYS = revisionsOf(EquityReportedEstimateRelTidKeys.EPS_NORM_HIGH_EST);
export const EST_EPS_LOW_KEYS = revisionsOf(EquityReportedEstimateRelTidKeys.EPS_NORM_LOW_EST);
export const EST_EPS_MEDIAN_KEYS = revisionsOf(
  EquityReportedEstimateRelTidKeys.EPS_NORM_MEDIAN_EST,
);
export const EST_EPS_NUM_KEYS = revisionsOf(EquityReportedEstimateRelTidKeys.IQ_EPS_NORM_NUM_EST);
export const EST_EPS_STDDEV_KEYS = revisionsOf(
  EquityReportedEstimateRelTidKeys.EPS_NORM_STDDEV_EST,
);
export const EST_GAAP_EPS_NUM_KEYS = revisionsOf(EquityReportedEstimateRelTidKeys.EPS_GAAP);
export const EST_GAAP_EPS_HIGH_KEYS = revisionsOf(EquityReportedEstimateRelTidKeys.EPS_GAAP_HIGH);
export const EST_GAAP_EPS_LOW_KEYS = revisionsOf(EquityReportedEstimateRelTidKeys.EPS_GAAP_LOW);
export const EST_GAAP_EPS_AVG_KEYS = revisionsOf(EquityReportedEstimateRelTidKeys.EPS_GAAP_MEAN);
export const EST_GAAP_EPS_MEDIAN_KEYS = revisionsOf(
  EquityReportedEstimateRelTidKeys.EPS_GAAP_MEDIAN,
);
export const EST_GAAP_EPS_STDDEV_KEYS = revisionsOf(
  EquityReportedEstimateRelTidKeys.EPS_GAAP_STANDART,
);

// Next twelve months
export const EST_SALES_NTM_KEYS = revisionsOf(EquityNTMEstimatesCIDKeysEnum.EST_SALES_AVG_NTM);
/**
 * The twelve-month maps follow the same suffix rule as those for single periods, but only averages
 * are covered, and they are not part of the main items below.
 */
export const EST_EBITDA_NTM_KEYS = revisionsOf(EquityNTMEstimatesCIDKeysEnum.EST_EBITDA_AVG_NTM);
export const EST_EBIT_NTM_KEYS = revisionsOf(EquityNTMEstimatesCIDKeysEnum.EST_EBIT_AVG_NTM);
export const EST_EPS_NTM_KEYS = revisionsOf(EquityNTMEstimatesTIDKeysEnum.EST_EPS_AVG_NTM);
export const EST_EPS_GAAP_NTM_KEYS = revisionsOf(
  EquityNTMEstimatesTIDKeysEnum.EST_EPS_GAAP_AVG_NTM,
);
export const EST_DPS_NTM_KEYS = revisionsOf(EquityNTMEstimatesTIDKeysEnum.EST_DPS_AVG_NTM);

/** The estimates whose revisions are offered as columns. */
export const EST_REVISIONS_MAIN_ITEMS = [
  {
    label: 'EPS Consensus',
    shortLabel: 'EPS Est',
    avgArr: EST_EPS_AVG_KEYS,
    highArr: EST_EPS_HIGH_KEYS,
    lowArr: EST_EPS_LOW_KEYS,
    medianArr: EST_EPS_MEDIAN_KEYS,
  },
  {
    label: 'Revenues Consensus',
    shortLabel: 'Revenues Est',
    avgArr: EST_REVENUE_AVG_DATA_KEYS,
    highArr: EST_REVENUE_HIGH_DATA_KEYS,
    lowArr: EST_REVENUE_LOW_DATA_KEYS,
    medianArr: EST_REVENUE_MEDIAN_DATA_KEYS,
  },
  {
    label: 'EBITDA Consensus',
    shortLabel: 'EBITDA Est',
    avgArr: EST_EBITDA_AVG_DATA_KEYS,
    highArr: EST_EBITDA_HIGH_DATA_KEYS,
    lowArr: EST_EBITDA_LOW_DATA_KEYS,
    medianArr: EST_EBITDA_MEDIAN_DATA_KEYS,
  },
  {
    label: 'EBIT Consensus',
    shortLabel: 'EBIT Est',
    avgArr: EST_EBIT_AVG_DATA_KEYS,
    highArr: EST_EBIT_HIGH_DATA_KEYS,
    lowArr: EST_EBIT_LOW_DATA_KEYS,
    medianArr: EST_EBIT_MEDIAN_DATA_KEYS,
  },
  {
    label: 'EPS GAAP Consensus',
    shortLabel: 'EPS GAAP Est',
    avgArr: EST_GAAP_EPS_AVG_KEYS,
    highArr: EST_GAAP_EPS_HIGH_KEYS,
    lowArr: EST_GAAP_EPS_LOW_KEYS,
    medianArr: EST_GAAP_EPS_MEDIAN_KEYS,
  },
];

/**
 * Joins with a hyphen, whereas `revisionsOf` joins with an underscore and lower-cases the frame.
 * Here the suffix is kept as given: `abc` and `1M` make `abc-1M`, which is a different key from
 * `abc_1m`.
 */
export const generateRevisionEstimateKey = (key: string, suffix: string) => `${key}-${suffix}`;
