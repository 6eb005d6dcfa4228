import type { UlmDataRow } from './dataItems';

/** Whether a row holds more than its `id`. The first rows of a stream come without values. */
export const hasValues = (row?: UlmDataRow) => !!row && Object.keys(row).length > 1;
