import { useTranslation } from 'react-i18next';
import { View, type ViewStyle } from 'react-native';
import { PASSWORD_REQUIREMENTS, type PasswordRequirement } from '../../../auth/forms/validators';
import { useTheme } from '../../../design/hooks/useTheme';
import { Icon } from '../../../design/icon/Icon';
import { TextLabel } from '../../../design/text/TextLabel';
import type { ThemeColors } from '../../../design/theme/colors';

interface PasswordRequirementsListProps {
  /** null: not judged yet. */
  values: Record<PasswordRequirement, boolean | null>;
}

export const getPasswordRequirementDotColor = (colors: ThemeColors, value: boolean | null) => {
  if (value === null) return colors['text-dim'];
  return colors[value ? 'market-color-open-up' : 'market-color-closed-down'];
};

const list: ViewStyle = { gap: 6, paddingHorizontal: 32, paddingVertical: 8 };
const line: ViewStyle = { flexDirection: 'row', alignItems: 'center', gap: 8 };

export const PasswordRequirementsList = ({ values }: PasswordRequirementsListProps) => {
  const { t } = useTranslation();
  const { colors } = useTheme().theme;
  return (
    <View role="list" style={list}>
      {Object.values(PASSWORD_REQUIREMENTS).map(requirement => {
        const value = values[requirement];
        const label = t(`editPassword:password_requirements.${requirement}`);
        const spoken =
          value === null
            ? label
            : t(value ? 'accessibility:met' : 'accessibility:not_met', { label });
        return (
          <View key={requirement} accessible aria-label={spoken} role="listitem" style={line}>
            <Icon
              color={getPasswordRequirementDotColor(colors, value)}
              icon="faSolidCircle"
              size="XXS"
            />
            <TextLabel size="S">{label}</TextLabel>
          </View>
        );
      })}
    </View>
  );
};
