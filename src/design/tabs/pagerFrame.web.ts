import type { ViewStyle } from 'react-native';

/**
 * What only hides its overflow is still scrolled by the browser, to bring an element into view.
 * All pages would stand askew from then on.
 */
export const pagerFrame = { overflow: 'clip' } as unknown as ViewStyle;
