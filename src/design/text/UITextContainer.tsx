import { Text, type TextProps } from 'react-native';

/** Holds several runs of text, such as a value and its unit, on one line. */
export const UITextContainer = (props: TextProps) => (
  <Text numberOfLines={1} {...props} allowFontScaling={false} />
);
