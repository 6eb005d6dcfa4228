import { StatusBar, type StatusBarStyle } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { getBarStyleFromBgColor } from './getBarStyleFromBgColor';

interface UIStatusBarProps {
  backgroundColor?: string;
  barStyle?: StatusBarStyle;
  translucent?: boolean;
}

export const UIStatusBar = ({ backgroundColor, barStyle, translucent }: UIStatusBarProps) => {
  const { colors } = useTheme().theme;
  const background = backgroundColor ?? colors['secondary-background'];
  return (
    <StatusBar
      backgroundColor={background}
      barStyle={barStyle ?? getBarStyleFromBgColor(background)}
      translucent={translucent}
    />
  );
};
