import type { PushMessageData } from '../../../core/model/alerts';

const isText = (value: unknown): value is string => typeof value === 'string';

const parseTickers = (json = '[]'): string[] => {
  try {
    const list: unknown = JSON.parse(json);
    return Array.isArray(list) && list.every(isText) ? list : [];
  } catch {
    return [];
  }
};

/** The tickers that a notification names. `tickers` counts only as the JSON text of a list of texts. */
export const getTags = (data?: PushMessageData | null): string[] =>
  [...parseTickers(data?.tickers), data?.ticker].filter(isText).filter(Boolean);
