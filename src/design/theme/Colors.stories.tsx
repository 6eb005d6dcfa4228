import Color, { type ColorInstance } from 'color';
import { ScrollView, View } from 'react-native';
import { COLOR_KEY, defineStory } from '../../catalogue/stories';
import { useTheme } from '../hooks/useTheme';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import { TextTheme } from '../tokens/tokens';
import type { ThemeColorName } from './colors';

const sheet = { flex: 1, alignSelf: 'stretch' as const };
const gap = { width: 8 };

/** A translucent colour as it looks on the one below. */
const layOver = (color: string, below: ColorInstance) => {
  const top = Color(color);
  return below.mix(top.alpha(1), top.alpha());
};
const getTextTheme = (background: ColorInstance) =>
  background.isDark() ? TextTheme.FixedWhite : TextTheme.FixedBlack;

const Colors = ({ backgroundColor }: { backgroundColor: ThemeColorName }) => {
  const { colors } = useTheme().theme;
  const background = layOver(colors[backgroundColor], Color(colors['primary-background']));
  const nameTheme = getTextTheme(background);
  return (
    <ScrollView style={[sheet, { backgroundColor: colors[backgroundColor] }]}>
      {Object.entries(colors).map(([name, value]) => (
        <Flex key={name} horizontal padding={[4, 8]}>
          <TextLabel size="M" textTheme={nameTheme}>
            {name}
          </TextLabel>
          <View style={gap} />
          <View style={{ backgroundColor: value, flexShrink: 1 }}>
            <TextLabel size="M" textTheme={getTextTheme(layOver(value, background))}>
              {value}
            </TextLabel>
          </View>
        </Flex>
      ))}
    </ScrollView>
  );
};

export default defineStory({
  title: 'Theme',
  name: 'Colors',
  component: Colors,
  args: { backgroundColor: 'fixed-white' },
  argTypes: { backgroundColor: COLOR_KEY },
});
