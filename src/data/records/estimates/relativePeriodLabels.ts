/*
 * Derives long and short labels for fiscal periods counted forward or back from now, by parsing
 * the names of the periods. One function builds both maps, which differ in the state word and the
 * form of the short label.
 */
import {
  KeyRequestRelativePeriod,
  KeyRequestRelativePeriodWithoutAll,
} from '../../engine/keyRequests';
import { labelPair, type PeriodLabelPair } from '../periodLabels';

type RelativePeriodLabels = Readonly<Record<KeyRequestRelativePeriod, PeriodLabelPair>>;

/**
 * Holds for counts from 1 to 20; beyond the third, the lookup is undefined and "th" steps in.
 */
const ordinal = (count: number) => `${count}${['st', 'nd', 'rd'][count - 1] ?? 'th'}`;

/** The periods count from 0, their labels from 1. */
const labelPeriods = (state: string, getShortLabel: (unit: 'FY' | 'FQ', count: number) => string) =>
  Object.fromEntries([
    [KeyRequestRelativePeriod.ALL, labelPair('', '')],
    ...KeyRequestRelativePeriodWithoutAll.map(name => {
      // Relies on a two-letter prefix: "fy0" gives 0, then 1, hence "1st Unreported Fiscal Year"
      // and "FY1E".
      const count = Number(name.slice(2)) + 1;
      const [word, unit] = name.startsWith('fy')
        ? (['Year', 'FY'] as const)
        : (['Quarter', 'FQ'] as const);
      return [
        name,
        labelPair(`${ordinal(count)} ${state} Fiscal ${word}`, getShortLabel(unit, count)),
      ];
    }),
  ]) as RelativePeriodLabels;

export const UlmDataRelativeForwardPeriodLabels = labelPeriods(
  'Unreported',
  (unit, count) => `${unit}${count}E`,
);

export const UlmDataRelativeActualPeriodLabels = labelPeriods(
  'Reported',
  (unit, count) => `-${count}${unit}`,
);

/** Ten years, then twelve quarters. */
export const UlmDataRelativeForwardPeriodLabelsArr: readonly PeriodLabelPair[] =
  KeyRequestRelativePeriodWithoutAll.map(name => UlmDataRelativeForwardPeriodLabels[name]);
