import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useTheme } from '../design/hooks/useTheme';
import { TextLabel } from '../design/text/TextLabel';
import type { ThemeColors } from '../design/theme/colors';
import { TextAlign } from '../design/tokens/tokens';

const getStyles = (colors: ThemeColors) => ({
  screen: {
    flex: 1,
    alignItems: 'center' as const,
    justifyContent: 'center' as const,
    gap: 16,
    padding: 16,
    backgroundColor: colors['primary-background'],
  },
});

/** Takes the place of the whole app when this build may no longer run. */
export const Update = () => {
  const { t } = useTranslation();
  const { styles } = useTheme(getStyles);
  return (
    <View style={styles.screen}>
      <TextLabel size="HERO">{t('update:title')}</TextLabel>
      <TextLabel size="L" textAlign={TextAlign.Center}>
        {t('update:message')}
      </TextLabel>
    </View>
  );
};
