import type { ThemeColors } from './colors';

/*
 * What the Tab key reaches is framed inside its own edge, where no box around it can cut the frame
 * off, and above its content, which may reach that edge. The second, lighter frame lies below the
 * content. It shows on buttons that have the colour of the first.
 */
const getRules = (colors: ThemeColors) => `
[tabindex="0"]:focus-visible {
  outline: none;
  box-shadow: inset 0 0 0 4px ${colors['primary-background']};
}
[tabindex="0"]:focus-visible::after {
  content: '';
  position: absolute;
  inset: 0;
  z-index: 1;
  border-radius: inherit;
  pointer-events: none;
  outline: 2px solid ${colors['primary-color']};
  outline-offset: -2px;
}
[role="switch"]:focus-visible::after { inset: -4px; }
[tabindex="-1"]:focus { outline: none; }
`;

let sheet: HTMLStyleElement | undefined;

/** Browsers only: their own frame is black and gets lost on a dark button. */
export const setFocusRing = (colors: ThemeColors) => {
  sheet ??= document.head.appendChild(document.createElement('style'));
  sheet.textContent = getRules(colors);
};
