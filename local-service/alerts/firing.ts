import { randomUUID } from 'node:crypto';
import {
  AlertDataType,
  AlertFrequency,
  AlertOperator,
  type AlertRecord,
  AlertType,
  AlertTypeGroup,
  AlertTypeGroups,
  Platform,
} from '../../src/core/model/alerts';
import type { Account } from '../accounts/types';
import type { ServiceContext } from '../context';
import { localTime } from '../market/calendar';
import { findInstrument } from '../market/instruments';
import type { View } from '../market/market';
import { Kind, type Publication } from '../news/publication';
import { type Message, priceMessage, publicationMessage } from './messages';
import type { Push } from './push';

const INBOX_SIZE = 200;

const isOfWatchlist = ({ type }: AlertRecord) => type.startsWith('watchlist_');

const watchedBy = (alert: AlertRecord, { watchlists }: Account) =>
  isOfWatchlist(alert)
    ? (watchlists.find(({ data }) => data.id === alert.entityId)?.data.ULXs ?? [])
    : [alert.entityId];

const isArmed = ({ enabled, frequency, matchedAt }: AlertRecord, now: number) =>
  enabled &&
  !(
    frequency === AlertFrequency.EVERY_DAY &&
    matchedAt &&
    localTime(Date.parse(matchedAt)).day === localTime(now).day
  );

const priceOf = ({ quote, moment }: View) =>
  quote[moment.period ?? 'market']?.price ?? quote.market?.price;

const isBeyondTarget = ({ operator, targetValue }: AlertRecord, price?: number) =>
  typeof price === 'number' &&
  targetValue !== undefined &&
  (operator === AlertOperator.LT ? price < targetValue : price > targetValue);

/** Finds the alerts of one environment that are due, and tells their users. */
export class Firing {
  private lastLook: number;

  constructor(
    private readonly context: ServiceContext,
    private readonly push: Push,
  ) {
    const { clock } = context;
    this.lastLook = clock.now();
    // Nothing is made up for the time that a test skips.
    clock.onSet(() => (this.lastLook = clock.now()));
  }

  /** Fires every alert whose condition is met. */
  look() {
    const since = this.lastLook;
    const now = this.context.clock.now();
    this.lastLook = now;
    let hasFired = false;
    for (const account of this.context.data.accounts) {
      for (const alert of account.alerts.filter(entry => isArmed(entry, now))) {
        for (const message of this.dueMessages(alert, account, since, now)) {
          if (!isArmed(alert, now)) break;
          this.fire(alert, account, message);
          hasFired = true;
        }
      }
    }
    if (hasFired) this.context.save();
  }

  /** Fires an alert whatever its condition. False when there is nothing that it could tell of. */
  force(alert: AlertRecord, account: Account) {
    const message = this.latestMessage(alert, account);
    if (!message) return false;
    this.fire(alert, account, message);
    this.context.save();
    return true;
  }

  private dueMessages(alert: AlertRecord, account: Account, since: number, now: number) {
    if (AlertTypeGroups[alert.type] === AlertTypeGroup.PRESS_RELEASES) {
      return this.context.hub
        .between(since, now, { kinds: [Kind.pressRelease], ULXs: watchedBy(alert, account) })
        .reverse()
        .map(release => this.messageOf(alert, release));
    }
    if (alert.type !== AlertType.SECURITY_DATA || alert.dataType !== AlertDataType.PRICE) return [];
    const instrument = findInstrument(alert.entityId);
    if (!instrument) return [];
    const price = priceOf(this.context.market.viewOf(instrument, now));
    return isBeyondTarget(alert, price) ? [priceMessage(alert, instrument)] : [];
  }

  private latestMessage(alert: AlertRecord, account: Account) {
    const ULXs = watchedBy(alert, account);
    const group = AlertTypeGroups[alert.type];
    if (group === AlertTypeGroup.DATA) {
      const instrument = ULXs.map(findInstrument).find(Boolean);
      return instrument && priceMessage(alert, instrument);
    }
    const kinds = [group === AlertTypeGroup.NEWS ? Kind.mtn : Kind.pressRelease];
    const [newest] = this.context.hub.list({ kinds, ULXs }, { limit: 1 });
    return newest && this.messageOf(alert, newest);
  }

  private messageOf(alert: AlertRecord, publication: Publication) {
    const { title } = this.context.hub.write(publication);
    const own = findInstrument(alert.entityId);
    const securities = own ? [own] : publication.instruments;
    return publicationMessage(alert, { id: publication.id, title }, securities);
  }

  private fire(alert: AlertRecord, account: Account, { title, body, data }: Message) {
    const id = randomUUID();
    const sentAt = new Date(this.context.clock.now()).toISOString();
    alert.matchedAt = sentAt;
    if (alert.frequency === AlertFrequency.ONCE) alert.enabled = false;
    account.notifications.unshift({ id, title, body, data, readAt: null, sentAt });
    account.notifications.splice(INBOX_SIZE);
    if (!account.alertsEnabled) return;
    this.push(
      {
        messageId: randomUUID(),
        notification: { title, body },
        data: { ...data, notificationId: id },
      },
      account.devices
        .filter(({ enabled, platform }) => enabled && platform !== Platform.email)
        .map(({ token }) => token),
    );
  }
}
