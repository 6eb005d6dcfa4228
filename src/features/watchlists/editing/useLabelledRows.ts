import { useMemo, useState } from 'react';
import { useStore } from 'react-redux';
import { getWatchlists, type RootState } from '../../../core/store/rootState';
import type { ULX } from '../../../core/model/types';
import type { UlmDataRow } from '../../../data/engine/dataItems';
import { useSteadyList } from '../../../design/hooks/useSteadyList';
import { useFetchLiveKeys } from '../../../fetching/useFetchLiveKeys';
import { getSecurityRowData } from '../../quotes/securityRowData';
import { EDIT_TICKERS_DATA_KEYS, type EditTickersRow, getLabels, isTicker } from './tickerRows';

type Labels = ReadonlyMap<ULX, ReturnType<typeof getLabels>>;

/** What the watchlist's own rows have brought. */
const getKnownLabels = (state: RootState): Labels =>
  new Map(
    getWatchlists(state).watchlistTickers.flatMap(row => {
      const { ticker, name } = getSecurityRowData(row);
      return ticker ? [[row.id, { label: ticker, subLabel: name }]] : [];
    }),
  );

const addLabels = (known: Labels, data: readonly UlmDataRow[]): Labels => {
  const labels = new Map(known);
  for (const row of data) {
    const found = getLabels(row);
    if (found.label || !labels.has(row.id)) labels.set(row.id, found);
  }
  return labels;
};

/** The rows with their symbols and names. A removed ticker is no longer loaded, and keeps its own. */
export const useLabelledRows = (rows: readonly EditTickersRow[], ULXs: readonly ULX[]) => {
  const store = useStore<RootState>();
  // Sorted: a drop changes nothing that would be worth a new request.
  const wanted = useSteadyList(useMemo(() => [...ULXs].sort(), [ULXs]));
  const { data, error, isLoading } = useFetchLiveKeys(wanted, EDIT_TICKERS_DATA_KEYS);
  const [known, setKnown] = useState(() => ({ data, labels: getKnownLabels(store.getState()) }));
  if (known.data !== data) setKnown({ data, labels: addLabels(known.labels, data) });
  const hasFailed = !!error && !isLoading;

  return useMemo(
    () =>
      rows.map(row => {
        const labels = known.labels.get(row.id);
        if (!isTicker(row) || !(labels || hasFailed)) return row;
        // Without a label the row would stay a skeleton, which cannot be removed.
        return { ...row, ...labels, label: labels?.label || row.id };
      }),
    [rows, known, hasFailed],
  );
};
