import { useState } from 'react';
import { useTheme } from '../hooks/useTheme';
import {
  type ButtonSize,
  type ButtonTheme,
  getButtonState,
  getStyles,
  getTextTheme,
  styleGenerator,
} from './buttonStyles';

interface Look {
  theme: ButtonTheme;
  size?: ButtonSize;
  disabled?: boolean;
  isPressable: boolean;
}

/** How a button looks at the moment: the theme of its texts, and what its box needs. */
export const usePressedLook = ({ theme, size, disabled = false, isPressable }: Look) => {
  const { styles, theme: appTheme } = useTheme(getStyles);
  const [isPressed, setPressed] = useState(false);
  const state = getButtonState(disabled, isPressed && isPressable);
  return {
    textTheme: getTextTheme(theme, state),
    pressProps: {
      onPressIn: () => setPressed(isPressable),
      onPressOut: () => setPressed(false),
      style: styleGenerator({
        defaultStyle: styles.button,
        colors: appTheme.colors,
        theme,
        state,
        size,
      }),
    },
  };
};
