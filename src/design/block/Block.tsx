// No screen uses this yet.
import type { ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';
import type { ThemeColors } from '../theme/colors';
import { Radius } from '../tokens/tokens';

const getStyles = (colors: ThemeColors) => ({
  container: {
    borderWidth: 1,
    borderColor: colors['primary-shadow'],
    backgroundColor: colors['primary-background'],
  } satisfies ViewStyle,
});

/** A bordered card. */
export const Block = ({ children }: { children?: ReactNode }) => {
  const { styles } = useTheme(getStyles);
  return (
    <Flex flex={0} radius={Radius.S} style={styles.container} width="Fill">
      {children}
    </Flex>
  );
};
