import { ScrollView, View, type ViewStyle } from 'react-native';
import { useTheme } from '../design/hooks/useTheme';
import { Icon } from '../design/icon/Icon';
import { TextLabel } from '../design/text/TextLabel';
import type { ThemeColors } from '../design/theme/colors';
import { FontAwesomeIcons } from '../design/tokens/fontAwesomeIcons';

const getStyles = (colors: ThemeColors) => ({
  sheet: { flex: 1, backgroundColor: colors['primary-background'] } satisfies ViewStyle,
  content: { flexDirection: 'row', flexWrap: 'wrap', padding: 4 } satisfies ViewStyle,
  cell: { width: '16.6%', alignItems: 'center', paddingVertical: 3 } satisfies ViewStyle,
});

/** All icons side by side. */
export const IconSheet = () => {
  const { styles } = useTheme(getStyles);
  return (
    <ScrollView contentContainerStyle={styles.content} style={styles.sheet}>
      {Object.values(FontAwesomeIcons).map(icon => (
        <View key={icon} style={styles.cell}>
          <Icon icon={icon} size="XXXXL" textTheme="Primary" />
          <TextLabel numberOfLines={1} size="XXS" textTheme="Secondary">
            {icon.slice(2)}
          </TextLabel>
        </View>
      ))}
    </ScrollView>
  );
};
