import { useTranslation } from 'react-i18next';
import { TextLabel } from '../../design/text/TextLabel';

/** The hint under a new password. */
export const PasswordPolicy = () => {
  const { t } = useTranslation();
  return (
    <TextLabel size="S" textTheme="Placeholder">
      {t('signUp:password_policy')}
    </TextLabel>
  );
};
