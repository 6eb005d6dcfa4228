import {
  AlertOperator,
  type AlertRecord,
  AlertType,
  AlertTypeGroup,
  AlertTypeGroups,
  type NotificationRecord,
} from '../../src/core/model/alerts';

/** What a notification says, and where it leads. */
export type Message = Pick<NotificationRecord, 'title' | 'body' | 'data'>;

type Subject = Pick<AlertRecord, 'type' | 'entityId'>;

interface Named {
  ticker: string;
  name: string;
}

const targetFormat = new Intl.NumberFormat('en-US', {
  minimumFractionDigits: 2,
  maximumFractionDigits: 20,
});

const WATCHLIST_TITLES: Partial<Record<AlertType, string>> = {
  [AlertType.WATCHLIST_PRESS_RELEASES]: 'Press release in your watchlist',
  [AlertType.WATCHLIST_NEWS]: 'News in your watchlist',
};

const dataOf = ({ type, entityId }: Subject, securities: readonly Named[]) => ({
  type,
  entityId,
  id: '',
  sourceType: '',
  ticker: securities[0].ticker,
  tickers: JSON.stringify(securities.map(({ ticker }) => ticker)),
});

export const priceMessage = (
  alert: Subject & Pick<AlertRecord, 'operator' | 'targetValue'>,
  security: Named,
): Message => {
  const move = alert.operator === AlertOperator.LT ? 'fallen below' : 'risen above';
  const target = targetFormat.format(alert.targetValue ?? 0);
  return {
    title: `${security.ticker} price alert`,
    body: `${security.name} has ${move} your target price of ${target}.`,
    data: dataOf(alert, [security]),
  };
};

export const publicationMessage = (
  alert: Subject,
  { id, title }: { id: string; title: string },
  securities: readonly Named[],
): Message => ({
  title: WATCHLIST_TITLES[alert.type] ?? securities[0].name,
  body: title,
  data: {
    ...dataOf(alert, securities),
    id,
    sourceType: AlertTypeGroups[alert.type] === AlertTypeGroup.NEWS ? 'news' : 'pressRelease',
  },
});
