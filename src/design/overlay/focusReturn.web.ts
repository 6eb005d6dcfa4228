/** Remembers what has the focus; the answer gives it back, unless something else took it since. */
export const rememberFocus = () => {
  const opener = document.activeElement;
  return () => {
    const isFree = !document.activeElement || document.activeElement === document.body;
    if (isFree && opener instanceof HTMLElement && opener.isConnected) {
      opener.focus({ preventScroll: true });
    }
  };
};

/** Moves the focus into a view, unless it is there already. */
export const takeFocus = (view: unknown) => {
  const element = view as HTMLElement;
  if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
};
