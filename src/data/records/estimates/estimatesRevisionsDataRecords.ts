/*
 * Builds the records that show by what percentage estimates were revised. There is one record for
 * each pair of statistic and registry item, and its options cover every relative period combined
 * with every time frame. Keys and time frames come from the registry, so a frame added there
 * appears here without further change.
 */
import {
  getRelativePeriodAliasKey,
  KeyRequestRelativePeriodWithoutAll,
} from '../../engine/keyRequests';
import { ValueFormatTemplates as Format } from '../../keys/ValueFormatTemplates';
import {
  EST_REVISIONS_MAIN_ITEMS,
  REVISION_FRAME_LABELS,
  type RevisionKeys,
  type RevisionTimeframe,
} from '../../registry/estimateRevisions';
import { UlmDataSubCategory as SubCategory } from '../categories';
import { labelPair } from '../periodLabels';
import { periodOption, tablePart } from '../recordBuilders';
import { LdeCellType as Cell, UlmDataTableWidth as Width } from '../tableCells';
import type { UlmDataRecord } from '../UlmDataRecord';
import { createEstimatesBuilder } from './createEstimatesBuilder';
import { UlmDataRelativeForwardPeriodLabels } from './relativePeriodLabels';

/** Period by period, and within each the time frames in the order of the given keys. */
const createEstimateRevisionPeriodOptions = (keys: RevisionKeys) =>
  KeyRequestRelativePeriodWithoutAll.flatMap(name => {
    const { periodLabel, periodShortLabel } = UlmDataRelativeForwardPeriodLabels[name];
    // Object.keys returns plain strings, hence the cast. Named properties come back in the order
    // they were defined, which fixes the order of the options.
    return (Object.keys(keys) as RevisionTimeframe[]).map(frame => {
      const { label, shortLabel } = REVISION_FRAME_LABELS[frame];
      // The period alias is formed first and the ending added to its result; passing an already
      // suffixed key to the alias function would be a different request.
      const key = `${getRelativePeriodAliasKey(keys[frame], name)}_chgPct`;
      return periodOption(
        labelPair(`${periodLabel} - ${label}`, `${periodShortLabel} - ${shortLabel}`),
        Format.percentage2D_adj,
        tablePart(key, Cell.VALUE_CHG_PCT_CELL, { width: Width.large }),
      );
    });
  });

/**
 * The first entry names the field of the registry item that holds the keys, the other two its long
 * and short wording.
 */
const STATISTICS = [
  ['avgArr', 'Average', 'Avg'],
  ['highArr', 'High', 'High'],
  ['lowArr', 'Low', 'Low'],
  ['medianArr', 'Median', 'Median'],
] as const;

const record = createEstimatesBuilder(SubCategory.FORWARD_REVISIONS);

/**
 * Statistics form the outer loop, so the averages of all items precede the highs. The id combines
 * short label and statistic, which keeps the four records of one item apart.
 */
export const estimatesRevisionsDataRecords: readonly UlmDataRecord[] = STATISTICS.flatMap(
  ([field, name, shortName]) =>
    EST_REVISIONS_MAIN_ITEMS.map(item =>
      record(
        `${item.shortLabel} - ${shortName}`,
        `${item.label} ${name} Revision %`,
        `${item.shortLabel} ${shortName} Rev %`,
        createEstimateRevisionPeriodOptions(item[field]),
      ),
    ),
);
