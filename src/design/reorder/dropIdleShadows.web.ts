let sheet: HTMLStyleElement | undefined;

/** The grid gives every row a clear shadow, which the browser blurs anew for each frame. */
export const dropIdleShadows = () => {
  sheet ??= document.head.appendChild(document.createElement('style'));
  sheet.textContent ||= '[style*="drop-shadow(rgba(0, 0, 0, 0)"] { filter: none !important; }';
};
