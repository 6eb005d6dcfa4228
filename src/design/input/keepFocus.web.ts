const handlers = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

/**
 * For controls that vanish or move when a field loses the focus: a press would take it first, and
 * then end beside the control.
 */
export const keepFocus = (): object => handlers;
