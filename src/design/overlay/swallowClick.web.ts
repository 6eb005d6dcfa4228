const swallow = (event: MouseEvent) => {
  event.stopPropagation();
  event.preventDefault();
};

/** After a drag the browser still reports a click to what lay under the mouse. */
export const swallowClick = () => {
  document.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => document.removeEventListener('click', swallow, { capture: true }));
};
