/*
 * Fills a route with its name, its params and whatever children the caller adds, such as a button
 * that leads on.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, type ViewStyle } from 'react-native';
import { useScreenHeader } from '../../design/header/ScreenHeader';
import { useTheme } from '../../design/hooks/useTheme';
import { TextLabel } from '../../design/text/TextLabel';
import type { ThemeColors } from '../../design/theme/colors';

const getStyles = (colors: ThemeColors) => ({
  screen: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
  content: { padding: 16, gap: 16, alignItems: 'flex-start' } satisfies ViewStyle,
});

interface NotBuiltYetProps {
  children?: ReactNode;
}

/** Stands at every route whose screen is still to come. */
export const NotBuiltYet = ({ children }: NotBuiltYetProps) => {
  // Reads the route it is drawn in, so it needs no props to tell routes apart, but it must be
  // rendered inside a navigator's screen. Params are printed as JSON: an empty object still shows
  // as `{}`, while a route without params shows no such line.
  const { name, params } = useRoute<RouteProp<Record<string, object | undefined>>>();
  const { styles } = useTheme(getStyles);
  // For the way back.
  useScreenHeader({ theme: 'Primary' });
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <TextLabel size="XXL" fontWeight="Bold" role="heading">
        {name}
      </TextLabel>
      <TextLabel size="L">Not built yet</TextLabel>
      {params && <TextLabel size="L">{JSON.stringify(params)}</TextLabel>}
      {children}
    </ScrollView>
  );
};
