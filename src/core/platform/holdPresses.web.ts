/** About as long as a phone's transition, and longer than the pause in a double click. */
const DURATION = 300;

/** Lays a clear cover over the page for a moment. Gives what takes it away early. */
export const holdPresses = (): (() => void) | undefined => {
  const cover = document.createElement('div');
  cover.dataset.testid = 'press-cover';
  cover.style.cssText = 'position: fixed; inset: 0; z-index: 2147483647;';
  // A field of the new screen keeps its focus, and no text gets selected.
  cover.addEventListener('mousedown', event => event.preventDefault());
  document.body.append(cover);
  const release = () => cover.remove();
  setTimeout(release, DURATION);
  return release;
};
