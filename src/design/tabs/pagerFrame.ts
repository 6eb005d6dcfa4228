import type { ViewStyle } from 'react-native';

/** A phone scrolls no view by itself. */
export const pagerFrame: ViewStyle = {};
