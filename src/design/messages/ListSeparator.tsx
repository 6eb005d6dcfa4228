import { memo } from 'react';
import { View, type ViewStyle } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';
import type { FlexSides } from '../tokens/tokens';

interface ListSeparatorProps {
  padding?: FlexSides;
  color?: string;
  /** Around the line. */
  backgroundColor?: string;
}

export const SEPARATOR_HEIGHT = 1;

const line: ViewStyle = { width: '100%', height: SEPARATOR_HEIGHT };

export const ListSeparator = memo(({ padding, color, backgroundColor }: ListSeparatorProps) => {
  const { colors } = useTheme().theme;
  return (
    <Flex
      aria-hidden
      padding={padding}
      style={{ backgroundColor: backgroundColor ?? colors['primary-background'] }}
      width="Fill"
    >
      <View style={[line, { backgroundColor: color ?? colors['primary-background-hover'] }]} />
    </Flex>
  );
});
ListSeparator.displayName = 'ListSeparator';
