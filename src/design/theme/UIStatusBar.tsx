import { useContext } from 'react';
import { StatusBar, type StatusBarStyle } from 'react-native';
import { getBarStyleFromBgColor } from './getBarStyleFromBgColor';
import { ThemeContext } from './ThemeContext';

interface UIStatusBarProps {
  backgroundColor?: string;
  barStyle?: StatusBarStyle;
  translucent?: boolean;
}

export const UIStatusBar = ({ backgroundColor, barStyle, translucent }: UIStatusBarProps) => {
  const { theme } = useContext(ThemeContext);
  const background = backgroundColor ?? theme.colors['secondary-background'];
  return (
    <StatusBar
      backgroundColor={background}
      barStyle={barStyle ?? getBarStyleFromBgColor(background)}
      translucent={translucent}
    />
  );
};
