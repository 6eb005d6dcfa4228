/** On a phone the transition between two screens keeps presses away. */
export const holdPresses = (): (() => void) | undefined => undefined;
