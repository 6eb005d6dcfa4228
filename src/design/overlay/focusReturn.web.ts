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
