import type { Device } from './device';
import { isInput } from './view';
import type { ViewTree } from './viewTree';

const HEIGHT = 300;

/** How long Android leaves the keyboard to the next field. Whoever is faster gets it silently. */
const ANDROID_PATIENCE = 200;

/** The keyboard comes with the first field that has the focus and goes with the last. */
export const createKeyboard = (
  { system, width, height, insets }: Device,
  tree: ViewTree,
  emit: (event: string, payload: object) => void,
) => {
  const isAndroid = system === 'android';
  let isWanted = false;
  let isOpen = false;

  const move = () => {
    if (isOpen === isWanted) return;
    isOpen = isWanted;
    const below = { screenX: 0, screenY: height, width, height: 0 };
    // Android leaves out its own bar, which the keyboard covers too.
    const ownHeight = isAndroid ? HEIGHT - insets.bottom : HEIGHT;
    const above = { ...below, screenY: height - HEIGHT, height: ownHeight };
    const [from, to] = isOpen ? [below, above] : [above, below];
    const event = { startCoordinates: from, endCoordinates: to, duration: 0, easing: 'keyboard' };
    const name = isOpen ? 'Show' : 'Hide';
    // Android tells only of what is done.
    if (!isAndroid) emit(`keyboardWill${name}`, event);
    emit(`keyboardDid${name}`, event);
  };

  tree.onFocus(view => {
    isWanted = view !== undefined && isInput(view);
    if (isAndroid && !isWanted) setTimeout(move, ANDROID_PATIENCE);
    else move();
  });

  return {
    /** How much of the screen it covers. */
    getHeight: () => (isOpen ? HEIGHT : 0),
  };
};

export type Keyboard = ReturnType<typeof createKeyboard>;
