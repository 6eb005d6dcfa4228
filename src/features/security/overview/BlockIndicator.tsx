import { useTranslation } from 'react-i18next';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { useTheme } from '../../../design/hooks/useTheme';

/** Turns in the place of what a block cannot draw yet. */
export const BlockIndicator = ({
  size = 'large',
  style,
}: Pick<ActivityIndicatorProps, 'size' | 'style'>) => {
  const { t } = useTranslation();
  const { colors } = useTheme().theme;
  return (
    <ActivityIndicator
      aria-label={t('accessibility:loading')}
      color={colors['primary-color']}
      size={size}
      style={style}
    />
  );
};
