/*
 * The app has two entries in the browser's history, both with the address it was opened by, and
 * rests on the upper one. Arriving on the lower one is a press of the back button. The screens have
 * no entries of their own, so the history cannot fall out of step with them.
 */
const LOWER = 'ulmara:leaving';
const UPPER = 'ulmara:open';

/** `findStep` gives what a press of the back button does, or nothing when it leaves the app. */
export const takeBrowserBack = (findStep: () => (() => void) | undefined) => {
  let isReturning = false;

  const addUpperEntry = () => {
    if (isReturning || history.state === UPPER) return;
    history.replaceState(LOWER, '');
    history.pushState(UPPER, '');
  };

  window.addEventListener('popstate', ({ state }) => {
    isReturning = false;
    if (state !== LOWER) return;
    const step = findStep();
    if (!step) {
      history.back();
      return;
    }
    // No new entry: after one that no press on the page has caused, browsers skip the whole app.
    isReturning = true;
    history.forward();
    step();
  });

  addUpperEntry();
  // The app stays on the lower entry where there was no page to leave for, or returns to it.
  document.addEventListener('click', addUpperEntry, { capture: true });
  document.addEventListener('keydown', addUpperEntry, { capture: true });
};
