/** Screen readers on phones find their way back by themselves. */
export const rememberFocus = () => () => {};

export const takeFocus = (_view: unknown) => {};
