import { useMemo } from 'react';
import type { ULX } from '../../../core/model/types';
import { CommonMetaKeysEnum } from '../../../data/keys/CommonMetaKeysEnum';
import { useFetchKeys } from '../../../fetching/useFetchKeys';
import { useFetchLiveKeys } from '../../../fetching/useFetchLiveKeys';
import { MARKET_DATA_KEYS } from '../../quotes/marketDataKeys';
import { getSecurityRowData as getListRowData } from '../../quotes/securityRowData';

export const notificationSecurityKeys = MARKET_DATA_KEYS;

export const notificationSecurityApiKeys = [CommonMetaKeysEnum.CURRENCY_CODE];

/** The live row waits for the sheet to slide in, in milliseconds. */
const LIVE_DELAY = 250;

/** Of a live row to which the raw currency has been added. What is missing gets a default. */
const getSecurityRowData = (row: Readonly<Record<string, unknown>> = {}) => ({
  ...getListRowData(row),
  currency: String(row[CommonMetaKeysEnum.CURRENCY_CODE] || 'USD'),
});

/** The security of the editor with its live quote. */
export const useAlertSecurity = (ULX: ULX) => {
  const ULXs = useMemo(() => [ULX], [ULX]);
  const meta = useFetchKeys(ULXs, notificationSecurityApiKeys);
  const live = useFetchLiveKeys(ULXs, notificationSecurityKeys, undefined, LIVE_DELAY);
  const raw = meta.data?.[ULX];
  const row = live.data.at(0);
  const security = useMemo(() => getSecurityRowData({ ...raw, ...row }), [raw, row]);
  return {
    // Not by the flags of the two loads: those are still off at the first render.
    isLoading: !(meta.data || meta.error) || !(row || live.error),
    security,
    /** Absent when it is not known: the row's default would be a wrong one for many. */
    currency: raw?.[CommonMetaKeysEnum.CURRENCY_CODE] ? security.currency : undefined,
  };
};
