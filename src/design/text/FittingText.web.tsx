import { useLayoutEffect, useRef } from 'react';
import { Text, type TextProps, useWindowDimensions } from 'react-native';

/** Does what `adjustsFontSizeToFit` asks for, which browsers do not know. */
export const FittingText = (props: TextProps) => {
  const text = useRef<Text>(null);
  // Another width may leave more room, or less.
  useWindowDimensions();
  useLayoutEffect(() => {
    const element = text.current as unknown as HTMLElement;
    element.style.zoom = '';
    const { clientWidth, scrollWidth } = element;
    // Both are rounded, and a fraction too much would cost the last letters.
    if (scrollWidth > clientWidth) element.style.zoom = String((clientWidth - 1) / scrollWidth);
  });
  return <Text {...props} ref={text} />;
};
