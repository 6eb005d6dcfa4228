import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTheme } from '../hooks/useTheme';
import type { BackgroundTheme } from '../tokens/tokens';
import { setStatusBar } from './setStatusBar';
import { getBarStyle, getTopNavBackgroundColor } from './topNavigationStyles';

interface TopNavigationStatusBarProps {
  theme?: BackgroundTheme;
}

/** The strip under the system's status bar, which takes its look from the focused screen. */
export const TopNavigationStatusBar = ({ theme }: TopNavigationStatusBarProps) => {
  const { colors } = useTheme().theme;
  const { top } = useSafeAreaInsets();
  const backgroundColor = getTopNavBackgroundColor(theme, colors);
  const barStyle = getBarStyle(backgroundColor);
  useFocusEffect(
    useCallback(() => setStatusBar(backgroundColor, barStyle), [backgroundColor, barStyle]),
  );
  return <View style={{ width: '100%', height: top, backgroundColor }} />;
};
