import NetInfo from '@react-native-community/netinfo';
import { useEffect } from 'react';
import { ULM_TZ } from '../../core/dates/dates';
import { toZoneText } from '../../core/dates/zoneConversion';
import { appReturns$ } from '../../core/store/appReturns';
import { UlmDataService } from '../../services/UlmDataService';

const SECOND = 1000;
const HOUR = 60 * 60 * SECOND;
const DAY = 24 * HOUR;
/** The service needs a moment after the opening bell. */
const TURN = 9.5 * HOUR + 5 * SECOND;
/** Not every phone is to ask in the same second. */
const SPREAD = 25 * SECOND;

/** What clocks in New York show, as if they stood in UTC. */
const toNewYorkClock = (instant: number) =>
  Date.parse(`${toZoneText(new Date(instant), ULM_TZ).replace(' ', 'T')}Z`);

const getNewYorkDay = (instant: number) => Math.floor(toNewYorkClock(instant) / DAY);

const isWeekend = (clock: number) => [0, 6].includes(new Date(clock).getUTCDay());

/** When the regular session of the next weekday will have begun. */
const getNextTurn = (instant: number) => {
  const clock = toNewYorkClock(instant);
  let turn = Math.floor(clock / DAY) * DAY + TURN;
  while (turn <= clock || isWeekend(turn)) turn += DAY;
  const guess = instant + turn - clock;
  // New York may change its clocks on the way.
  return guess + turn - toNewYorkClock(guess);
};

/**
 * Quotes go on by themselves, but a day's high and low, its base and the closes before it restart
 * only with a new load. Without one, a page left open shows yesterday's high as today's.
 */
export const useReloadOnNewDay = () => {
  useEffect(() => {
    let loadedAt = Date.now();
    let timer: ReturnType<typeof setTimeout>;

    const reloadWhenDue = async () => {
      const { isInternetReachable } = await NetInfo.fetch();
      const now = Date.now();
      const isDue = getNewYorkDay(now) !== getNewYorkDay(loadedAt) || getNextTurn(loadedAt) <= now;
      // The return of the network leads here again, sooner than a failed reload is repeated.
      if (!isDue || isInternetReachable === false) return;
      loadedAt = now;
      UlmDataService.provider.reload();
      schedule();
    };
    const schedule = () => {
      clearTimeout(timer);
      const delay = getNextTurn(loadedAt) - loadedAt + Math.random() * SPREAD;
      timer = setTimeout(reloadWhenDue, delay);
    };

    schedule();
    const subscription = appReturns$.subscribe(reloadWhenDue);
    return () => {
      clearTimeout(timer);
      subscription.unsubscribe();
    };
  }, []);
};
