import type { Device } from './device';
import { isInput } from './view';
import type { ViewTree } from './viewTree';

const HEIGHT = 300;

/** The keyboard comes with the first field that has the focus and goes with the last. */
export const createKeyboard = (
  { system, width, height }: Device,
  tree: ViewTree,
  emit: (event: string, payload: object) => void,
) => {
  let isOpen = false;
  tree.onFocus(view => {
    const opens = view !== undefined && isInput(view);
    if (opens === isOpen) return;
    isOpen = opens;
    const below = { screenX: 0, screenY: height, width, height: HEIGHT };
    const above = { ...below, screenY: height - HEIGHT };
    const [from, to] = isOpen ? [below, above] : [above, below];
    const event = { startCoordinates: from, endCoordinates: to, duration: 0, easing: 'keyboard' };
    const name = isOpen ? 'Show' : 'Hide';
    // Android tells only of what is done.
    if (system === 'ios') emit(`keyboardWill${name}`, event);
    emit(`keyboardDid${name}`, event);
  });
};
