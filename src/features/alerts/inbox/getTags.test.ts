/*
 * Checks `getTags` with sound, broken and missing input: a `tickers` text that is no list of texts
 * is dropped whole, while `ticker` still counts.
 */
import type { PushMessageData } from '../../../core/model/alerts';
import { getTags } from './getTags';

it.each([
  [{ tickers: '["A","B"]', ticker: 'C' }, ['A', 'B', 'C']],
  [{ tickers: '["A"', ticker: 'C' }, ['C']],
  [{ tickers: '"A"', ticker: 'C' }, ['C']],
  [{ tickers: '["A",{}]', ticker: 'C' }, ['C']],
  [{ tickers: null, ticker: '' }, []],
  [null, []],
  [undefined, []],
])('the tags of %j are %j', (data, tags) => expect(getTags(data as PushMessageData)).toEqual(tags));
