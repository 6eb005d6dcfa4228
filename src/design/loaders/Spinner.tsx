import { useTranslation } from 'react-i18next';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useTheme } from '../hooks/useTheme';

/** Turns in the place of what cannot be drawn yet. */
export const Spinner = (props: Pick<ActivityIndicatorProps, 'size' | 'style'>) => {
  const { t } = useTranslation();
  const { colors } = useTheme().theme;
  return (
    <ActivityIndicator
      aria-label={t('accessibility:loading')}
      color={colors['primary-color']}
      {...props}
    />
  );
};
