import type { Page } from 'playwright-core';
import { phone } from './harness';

/** What drags something across the page. */
export interface Pointer {
  down: (x: number, y: number) => Promise<unknown>;
  move: (x: number, y: number) => Promise<unknown>;
  up: () => Promise<unknown>;
}

export const getMouse = async ({ mouse }: Page): Promise<Pointer> => ({
  down: (x, y) => mouse.move(x, y).then(() => mouse.down()),
  move: (x, y) => mouse.move(x, y),
  up: () => mouse.up(),
});

/** Real touch events, by which the browser also scrolls. The page needs `hasTouch`. */
export const getFinger = async (page: Page): Promise<Pointer> => {
  const device = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove') => (x: number, y: number) =>
    device.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y }] });
  return {
    down: touch('touchStart'),
    move: touch('touchMove'),
    up: () => device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] }),
  };
};

/** A long stroke across a phone's screen. */
export const swipe = async (finger: Pointer, direction: 'left' | 'right') => {
  const y = phone.height / 2;
  const [start, step] = direction === 'left' ? [phone.width - 40, -25] : [40, 25];
  await finger.down(start, y);
  for (let moves = 1; moves <= 12; moves += 1) await finger.move(start + moves * step, y);
  await finger.up();
};
