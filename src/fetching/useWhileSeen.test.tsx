/*
 * This test follows `useWhileSeen` through looks, changes of `start` and the unmount, with a
 * hand-made navigation object in place of a real one. `look` changes the focus, tells the
 * listeners and then lets time pass. Each function from `create` logs its start and its end, and
 * the log is compared after each group of steps.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { useWhileSeen } from './useWhileSeen';

jest.useFakeTimers();

it('runs from the first look until half a minute after the last one', () => {
  let isFocused = false;
  const listeners: (() => void)[] = [];
  const navigation = {
    isFocused: () => isFocused,
    // The event name is ignored, so `look` calls every listener, whichever event it was added for.
    addListener: (_: string, listener: () => void) => {
      listeners.push(listener);
      return () => {};
    },
  };
  const look = (value: boolean, seconds = 0) => {
    isFocused = value;
    act(() => listeners.forEach(listener => listener()));
    act(() => jest.advanceTimersByTime(seconds * 1000));
  };
  const log: string[] = [];
  const create = (name: string) => () => {
    log.push(name);
    return () => log.push(`end of ${name}`);
  };
  const { rerender, unmount } = renderHook(useWhileSeen, {
    initialProps: create('A'),
    wrapper: ({ children }: { children: ReactNode }) => (
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    ),
  });
  // Empties the log as it reads it, so each check sees only what is new.
  const flush = () => log.splice(0).join(', ');
  expect(flush()).toBe('');

  look(true);
  look(false, 29);
  look(true, 60);
  // Twice 29 seconds unseen, but the look in between has cleared the first timer, so 'A' still
  // runs.
  look(false, 29);
  expect(flush()).toBe('A');
  // The focus does not change here, so the timer goes on from 29 to 30 seconds and ends 'A'.
  look(false, 1);
  expect(flush()).toBe('end of A');

  look(true);
  rerender(create('B'));
  expect(flush()).toBe('A, end of A, B');
  look(false);
  // 'B' ends at once instead of after its half minute, and 'C' does not begin until the next look.
  rerender(create('C'));
  expect(flush()).toBe('end of B');
  look(true);
  unmount();
  expect(flush()).toBe('C, end of C');
});
