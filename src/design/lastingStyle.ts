import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

/**
 * For a style that is built once and drawn often. In the browser it becomes classes, where any
 * other is translated anew at each drawing. They stay for good: not for values that keep changing.
 */
export const lastingStyle = <Style extends ViewStyle | TextStyle>(style: Style): Style =>
  StyleSheet.create({ style }).style;
