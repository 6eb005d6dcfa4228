import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import { type FlexSides, Radius } from '../tokens/tokens';
import { getTabLabelTheme, getTabState, getTabTagStyles, type TabItem } from './tabStyles';

interface TabProps {
  item: TabItem;
  isActive: boolean;
  setActiveItem: (item: TabItem) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Around the pill. */
  padding?: FlexSides;
}

const getStyles = () => ({ tag: {} });

export const Tab = ({ item, isActive, setActiveItem, onLayout, padding = [8, 4] }: TabProps) => {
  const { styles, theme } = useTheme(getStyles);
  const [isPressed, setPressed] = useState(false);
  const state = getTabState(isPressed, isActive);
  return (
    <Flex
      aria-selected={isActive}
      onLayout={onLayout}
      onPress={() => setActiveItem(item)}
      onPressIn={() => setPressed(true)}
      onPressOut={() => setPressed(false)}
      padding={padding}
      role="tab"
    >
      <Flex
        padding={[8, 12]}
        radius={Radius.M}
        style={getTabTagStyles(styles.tag, theme.colors, state)}
      >
        <TextLabel
          fontWeight="Medium"
          lineHeight="Compact"
          numberOfLines={1}
          size="S"
          textTheme={getTabLabelTheme(state)}
        >
          {item.title}
        </TextLabel>
      </Flex>
    </Flex>
  );
};
