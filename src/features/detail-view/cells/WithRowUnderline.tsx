import type { PropsWithChildren } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';
import { getStyles } from './cellStyles';

/** For the first cell of a row: its line runs across the screen, also where the columns end before. */
export const WithRowUnderline = ({ children }: PropsWithChildren) => {
  const { styles } = useTheme(getStyles);
  const { width } = useWindowDimensions();
  return (
    <View>
      {children}
      <View style={[styles.rowUnderline, { minWidth: width }]} />
    </View>
  );
};
