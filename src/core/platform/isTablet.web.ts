import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/** A browser does not say what it runs on, so the size of its window decides. */
export const isTablet = Math.min(width, height) >= 600;
