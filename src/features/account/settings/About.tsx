import { useTranslation } from 'react-i18next';
import { openLink } from '../../../core/platform/openLink';
import { URL } from '../../../core/platform/urls';
import { LinkRow } from '../../../design/settings/LinkRow';
import { SettingsSection } from '../../../design/settings/SettingsSection';
import { AccountScreen } from '../AccountScreen';

export const About = () => {
  const { t } = useTranslation();
  return (
    <AccountScreen title={t('about:header_title')}>
      <SettingsSection>
        <LinkRow
          label={t('about:terms_and_conditions')}
          leftIcon="faRegularFileLines"
          onPress={() => void openLink(URL.terms_and_conditions)}
        />
        <LinkRow
          label={t('about:privacy_policy')}
          leftIcon="faRegularShieldCheck"
          onPress={() => void openLink(URL.privacy_policy)}
        />
      </SettingsSection>
    </AccountScreen>
  );
};
