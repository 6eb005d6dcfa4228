import NetInfo from '@react-native-community/netinfo';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { ULM_TZ } from '../../core/dates/dates';
import { toZoneText } from '../../core/dates/zoneConversion';
import { appReturns$ } from '../../core/store/appReturns';
import { renewShown } from '../../fetching/renewals';
import { UlmDataService } from '../../services/UlmDataService';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** In New York: a day begins, its regular session does, and the funds' prices of the day are there. */
const TURNS = [0, 9.5 * HOUR, 18 * HOUR, DAY];
/** The service needs a moment. */
const DELAY = 5 * SECOND;
/** Not every phone is to ask in the same second. */
const SPREAD = 25 * SECOND;
/** Whoever is back sooner finds everything as it was. */
const LONG_ABSENCE = 5 * MINUTE;

/** What clocks in New York show, as if they stood in UTC. */
const toNewYorkClock = (instant: number) =>
  Date.parse(`${toZoneText(new Date(instant), ULM_TZ).replace(' ', 'T')}Z`);

const getNextTurn = (instant: number) => {
  const clock = toNewYorkClock(instant);
  const midnight = Math.floor(clock / DAY) * DAY;
  const turn = midnight + DELAY + TURNS.find(time => midnight + DELAY + time > clock)!;
  const guess = instant + turn - clock;
  // New York may change its clocks on the way.
  return guess + turn - toNewYorkClock(guess);
};

/**
 * Tells all who show what no quote renews when that may be old. Quotes go on by themselves, but a
 * day's high and low, its base and the closes before it restart only with a new load, and a fund has
 * no quotes at all.
 */
export const useRenewShown = () => {
  useEffect(() => {
    let renewedAt = Date.now();
    let isDue = false;
    let turn: ReturnType<typeof setTimeout>;

    const renewWhenDue = async (absence = 0) => {
      const hasTurned = getNextTurn(renewedAt) <= Date.now();
      isDue ||= hasTurned || absence >= LONG_ABSENCE;
      const { isInternetReachable } = await NetInfo.fetch();
      // The return of the network or the app leads here again, sooner than failed loads are repeated.
      if (!isDue || isInternetReachable === false || AppState.currentState === 'background') return;
      isDue = false;
      renewedAt = Date.now();
      UlmDataService.provider.reload();
      renewShown();
      schedule();
    };
    const schedule = () => {
      clearTimeout(turn);
      const delay = getNextTurn(renewedAt) - renewedAt + Math.random() * SPREAD;
      turn = setTimeout(renewWhenDue, delay);
    };

    schedule();
    const subscription = appReturns$.subscribe(renewWhenDue);
    return () => {
      clearTimeout(turn);
      subscription.unsubscribe();
    };
  }, []);
};
