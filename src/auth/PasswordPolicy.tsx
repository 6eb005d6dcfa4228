import { useTranslation } from 'react-i18next';
import { TextLabel } from '../design/text/TextLabel';
import { Size } from '../design/tokens/sizes';
import { TextTheme } from '../design/tokens/tokens';

/** The hint under a new password. */
export const PasswordPolicy = () => {
  const { t } = useTranslation();
  return (
    <TextLabel size={Size.S} textTheme={TextTheme.Placeholder}>
      {t('signUp:password_policy')}
    </TextLabel>
  );
};
