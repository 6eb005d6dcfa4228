import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';

/** An icon's name in words, for a button that has no other: "bell badge". */
export const getIconLabel = (icon: FontAwesomeIcons) =>
  icon
    .replace(/^fa(Light|Regular|Solid)/, '')
    .replace(/\B[A-Z]/g, ' $&')
    .toLowerCase();
