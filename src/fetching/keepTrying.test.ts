/*
 * Runs keepTrying on a load that fails a set number of times, under fake timers so that ten
 * minutes pass at once. `start` records the second of each try and the type of each action that
 * comes out.
 */
import { defer, of, Subject, throwError } from 'rxjs';
import type { StoreAction } from '../core/store/createAction';
import { repeatFailedLoads } from '../core/store/userRecords';
import { keepTrying } from './keepTrying';
import { looks$ } from './nextTry';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** A load that fails so many times, with this status if any. */
const start = (failures: number, status?: number) => {
  const begin = Date.now();
  const tries: number[] = [];
  const answers: string[] = [];
  const action$ = new Subject<StoreAction>();
  const error = { isAxiosError: true, message: 'away', response: status && { status } };
  // defer runs its body anew for each subscription, so each retry is counted.
  defer(() => {
    tries.push(Math.ceil((Date.now() - begin) / 1000));
    return tries.length > failures ? of({ type: 'VALUES' }) : throwError(() => error);
  })
    .pipe(keepTrying('markets', { action$ }))
    .subscribe(({ type }) => answers.push(type));
  return { tries, answers, action$ };
};

it('tries after longer and longer pauses until it succeeds, and tells the user once', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const { tries, answers } = start(6);
  await jest.advanceTimersByTimeAsync(10 * 60_000);
  // The pauses are 4, 8, 16, 32, 45 and 45 seconds: they double, then stay at 45.
  expect(tries).toEqual([0, 4, 12, 28, 60, 105, 150]);
  expect(answers.filter(type => type === 'CATCH_API_SECURE_ERROR')).toHaveLength(1);
  expect(answers.slice(-2)).toEqual(['LOAD_BEGINS_ANEW', 'VALUES']);
});

it('asks again for what is refused only when the user wants it, or looks again', async () => {
  const { tries, answers, action$ } = start(2, 404);
  await jest.advanceTimersByTimeAsync(10 * 60_000);
  expect(tries).toEqual([0]);
  looks$.next();
  await jest.advanceTimersByTimeAsync(10 * 60_000);
  // The look at 600 seconds starts the second try at once. That fails too, which leaves the third
  // for the action below.
  expect(tries).toEqual([0, 600]);
  action$.next(repeatFailedLoads());
  expect(answers.at(-1)).toBe('VALUES');
});
