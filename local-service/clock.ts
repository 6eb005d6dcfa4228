/** The service's time. A test can set it; it runs on from there. */
export interface Clock {
  /** Milliseconds since the epoch. */
  now(): number;
  /** Sets the time; without an argument the clock shows the machine's time again. */
  set(epochMs?: number): void;
  /** Called after every `set`. */
  onSet(listener: () => void): void;
}

export const createClock = (epochMs?: number): Clock => {
  let offset = 0;
  const listeners: (() => void)[] = [];
  const clock: Clock = {
    now: () => Date.now() + offset,
    set: time => {
      offset = time === undefined ? 0 : time - Date.now();
      listeners.forEach(listener => listener());
    },
    onSet: listener => listeners.push(listener),
  };
  clock.set(epochMs);
  return clock;
};
