/** Phones shrink a text to its room by themselves. */
export { Text as FittingText } from 'react-native';
