import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { RadioSettingsRow } from '../../../design/settings/RadioSettingsRow';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import { AccountScreen } from '../AccountScreen';
import { THEME_OPTIONS, useThemeChoice } from './useThemeChoice';

export const ChangeTheme = () => {
  const { t } = useTranslation();
  const { selected, choose } = useThemeChoice();
  const title = t('changeTheme:header_title');
  return (
    <AccountScreen title={title}>
      <View aria-label={title} role="radiogroup">
        <SettingsSection>
          {THEME_OPTIONS.map(option => (
            <RadioSettingsRow
              key={option}
              active={option === selected}
              label={t(`changeTheme:${option.toLowerCase() as Lowercase<typeof option>}`)}
              onPress={() => choose(option)}
            />
          ))}
        </SettingsSection>
      </View>
    </AccountScreen>
  );
};
