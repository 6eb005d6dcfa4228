/*
 * Fetches live market data for one security and hands the derived figures to the shared row. The
 * row counts as loading until a ticker is known, and errors go to the store.
 */
import { memo, useEffect, useMemo } from 'react';
import { useDispatch } from 'react-redux';
import { appActionCreators } from '../../core/app/appSlice';
import type { ULX } from '../../core/types';
import { useFetchLiveKeys } from '../../design/fetch/useFetchLiveKeys';
import { MARKET_DATA_KEYS } from '../markets/marketDataKeys';
import { SecurityRow } from '../markets/SecurityRow';
import { getSecurityRowData } from '../markets/securityRowData';

const NO_ROW = {};

/** The security's price and change as the lists show them, from a request of its own. */
export const PlainSecurityRow = memo(({ ULX }: { ULX: ULX }) => {
  const dispatch = useDispatch();
  // The hook takes a list. Keeping the same array until the ULX changes avoids giving it a new one
  // on each render.
  const ULXs = useMemo(() => [ULX], [ULX]);
  const {
    data: [row],
    error,
  } = useFetchLiveKeys(ULXs, MARKET_DATA_KEYS);
  // Before the first answer there is no row; the empty object then yields no ticker, which keeps
  // the loading state.
  const { name, ticker, category, value, dayChange, dayChangePrc, prePostMarketData } =
    getSecurityRowData(row ?? NO_ROW);

  // Runs after rendering and once per error object, not again on each live update.
  useEffect(() => {
    if (error) dispatch(appActionCreators.catchApiSecureError(error));
  }, [dispatch, error]);

  return (
    <SecurityRow
      category={category}
      change={dayChange}
      changePrc={dayChangePrc}
      isLoading={!ticker}
      name={name}
      prePostMarketData={prePostMarketData}
      ticker={ticker}
      value={value}
    />
  );
});
PlainSecurityRow.displayName = 'PlainSecurityRow';
