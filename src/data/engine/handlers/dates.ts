/*
 * Builds date items from loose dates or from records that hold one, and report items from an event
 * with a status. Other handlers pass their own records through the date handler to show just the
 * day.
 */
import { isRecord } from '../../../core/checks';
import { createOptionalDateItem, createReportItem } from '../dataItems';
import type { ListedInputs, NamedInputs, UlmDataHandler } from '../types';
import { getField } from '../values';
import type { KeyDate } from '../wireFormats';

/** A date, or a record that holds one. Always an item: without a date its value is null. */
export const ulmDateItemDataHandler: UlmDataHandler<ListedInputs, { readonly field?: string }> = ({
  data,
  options,
}) => {
  // The inputs go by position, and the live flag may be left out.
  const [source, isLive = false] = data;
  const date = isRecord(source) ? getField(source, options?.field ?? 'date') : source;
  return createOptionalDateItem(date as KeyDate | null, isLive as boolean);
};

const CONFIRMED = 'Confirmed';

interface ReportEvent {
  readonly status: string | null;
  readonly date?: KeyDate | null;
  readonly when?: string | null;
}

export const ulmNextReportDateDataHandler: UlmDataHandler<NamedInputs<'event'>> = ({ data }) => {
  const event = data.event as ReportEvent | null;
  if (!event) return null;
  // The exact text of the status decides whether the report counts as confirmed.
  const { status, date, when } = event;
  return createReportItem(status, date, status === CONFIRMED, when);
};
