import i18n from '../../../core/texts';
import { ValueFormatTemplates } from '../../../data/keys/ValueFormatTemplates';
import { getChangeDirection } from '../../../design/tokens/derive';
import type { ChangeDirection } from '../../../design/tokens/tokens';
import type { EstimateDataResponse } from '../../../services/TickerService';
import { formatUnit } from '../../quotes/securityFormatters';
import { ESTIMATES_ACTUAL_TABLE_GROUPS, type EstimatesTableRowConfig } from './estimatesTable';
import {
  CiqFinacialAnalysisTypeId,
  filterPeriods,
  getPeriodLabel,
  type KeyedPeriod,
  PeriodTypeFormat,
} from './periods';

export interface EstimatesTableColumn {
  key: string;
  label: string;
}

export interface EstimatesTableRow extends EstimatesTableRowConfig {
  /** That of a sub-row begins with the spaces by which it is indented. */
  label: string;
  /** A parent row. */
  group?: boolean;
}

export interface EstimatesTableCell {
  value: string;
  changeDirection?: ChangeDirection;
}

export interface EstimatesTableGroup {
  key: string;
  label: string;
  rows: EstimatesTableRow[];
  columns: EstimatesTableColumn[];
  /** By row, then by column. */
  values: EstimatesTableCell[][];
}

const { percentage2D, percentage2D_adj, basisPoints, multiple } = ValueFormatTemplates;
const SIGNED_UNITS: readonly string[] = [percentage2D, percentage2D_adj, basisPoints];

/** A multiple above this, like a negative one, says nothing. */
const HIGHEST_MULTIPLE = 500;

/** An empty key is not looked up: that would be the address of all the texts together. */
const getText = ({ key, label }: { key: string; label?: string }): string =>
  label || (key && i18n.t(`estimatesTable:${key}`, { defaultValue: '' }));

const toRows = (parent: EstimatesTableRowConfig): EstimatesTableRow[] => {
  const parentLabel = getText(parent);
  const indent = parentLabel ? '    ' : ' ';
  const subRows = (parent.rows ?? []).map(row => {
    const text = getText(row);
    const own = text.startsWith(parentLabel) ? text.replace(`${parentLabel} - `, '').trim() : text;
    return { ...row, label: indent + own };
  });
  return [{ ...parent, label: parentLabel, group: true }, ...subRows];
};

const toCell = (
  { unit, actualOnly }: EstimatesTableRow,
  value: number | null | undefined,
  isActual = false,
): EstimatesTableCell => {
  if (typeof value !== 'number') return { value: '' };
  if (unit === multiple && (value < 0 || value > HIGHEST_MULTIPLE)) return { value: '' };
  return {
    value: actualOnly && !isActual ? '-' : formatUnit(value, unit),
    changeDirection: SIGNED_UNITS.includes(unit) ? getChangeDirection(value) : undefined,
  };
};

const byDate = ([, a]: KeyedPeriod, [, b]: KeyedPeriod) =>
  Number(a.date > b.date) - Number(a.date < b.date);

/** All groups with their texts; null for an answer without any period. */
export const buildEstimatesTable = ({
  dates,
  data,
}: EstimateDataResponse): EstimatesTableGroup[] | null => {
  const periods = filterPeriods(Object.entries(dates ?? {}).sort(byDate));
  if (periods.length === 0) return null;
  const columns = periods.map(([key, period]) => ({
    key,
    label: getPeriodLabel(
      period,
      CiqFinacialAnalysisTypeId.ANNUAL,
      PeriodTypeFormat.fiscal,
      period.actual,
    ),
  }));
  return ESTIMATES_ACTUAL_TABLE_GROUPS.map(group => {
    const rows = group.rows.flatMap(toRows);
    const values = rows.map(row =>
      periods.map(([key, { actual }]) => toCell(row, data?.[row.key]?.[key], actual)),
    );
    return { key: group.key, label: getText(group), rows, columns, values };
  });
};
