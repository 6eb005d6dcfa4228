import isEqual from 'fast-deep-equal';
import { useMemo, useState } from 'react';
import { useSteadyList } from '../../../design/hooks/useSteadyList';

interface EditListRow {
  id: string;
  /** Stays while the row does, whatever happens to it. */
  key: string;
  deleted?: boolean;
}

/**
 * The rows of a watchlist, and between them, struck out, those that were removed here. `keep` takes
 * the list as an edit has left it: there the removed rows find their places.
 */
export const useEditList = <Row extends EditListRow>(held: readonly Row[]) => {
  const [kept, keep] = useState<readonly Row[]>([]);
  const rows = useMemo(() => {
    const all = [...held];
    let place = 0;
    for (const row of kept) {
      const index = all.findIndex(({ key }) => key === row.key);
      if (index >= 0) place = index + 1;
      else if (row.deleted && !held.some(({ id }) => id === row.id)) all.splice(place++, 0, row);
    }
    return all;
  }, [held, kept]);
  // A list that changes under a finger drops what it drags.
  return { rows: useSteadyList(rows, isEqual), keep };
};
