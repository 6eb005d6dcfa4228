const handlers = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

/**
 * For controls that are there only while a field has the focus: a press would take it first, the
 * control would vanish, and the press be lost.
 */
export const keepFocus = (): object => handlers;
