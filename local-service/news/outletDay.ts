import { weekdayOf } from '../market/calendar';
import type { Layout } from './layout';
import { NEWSLETTERS, OUTLETS } from './names';
import { Kind } from './publication';
import { byTickers, followed, isListedOn, leading } from './subjects';
import { inTurn } from './words';
import { companyComment, marketComment, newsletter } from './writers/comments';

/** More than the hours of a day, and no two of a kind side by side. */
const MARKETS = byTickers(
  'SPX XAUUSD US10Y QSEM EURUSD CL1 NKY BTCUSD NFI HG1 DAX USDJPY NTE NG1 US2Y HSI GBPUSD NEN ' +
    'XAGUSD NDX W1 DE10Y UKX QBIO CO1 AUDUSD DJI US30Y NHC SHCOMP C1',
);
const WEEKEND_LETTERS: Record<number, 'week' | 'week ahead' | undefined> = {
  6: 'week',
  0: 'week ahead',
};
const LETTER_MARKETS = byTickers('SPX NDX DJI US10Y XAUUSD');

/** The items of other outlets, two an hour, and the day's newsletter. */
export const layOutOutlets = (layout: Layout) => {
  const { day } = layout;
  const [first, others] = [leading, followed.slice(leading.length)].map(list =>
    list.filter(isListedOn(day)),
  );
  for (let hour = 0; hour < 24; hour += 1) {
    const turn = 24 * day + hour;
    // Every fourth hour belongs to one of the leading companies.
    const [list, place] = turn % 4 ? [others, turn - Math.ceil(turn / 4)] : [first, turn / 4];
    const writer = companyComment(Math.floor(place / list.length) + (place % list.length));
    const [one, another] = [0, 3].map(offset => inTurn(OUTLETS, turn + offset));
    layout.add(Kind.rss, layout.after(hour, 30), writer, [inTurn(list, place)], one);
    layout.add(
      Kind.rss,
      layout.after(hour + 0.5, 30),
      marketComment(turn),
      [inTurn(MARKETS, turn)],
      another,
    );
  }
  const subject = layout.isWorkday ? 'day' : (WEEKEND_LETTERS[weekdayOf(day)] ?? 'holiday');
  const time = layout.after(layout.isWorkday ? 16.6 : 9);
  layout.add(Kind.newsletter, time, newsletter(subject), LETTER_MARKETS, inTurn(NEWSLETTERS, day));
};
