import { TextTheme } from '../tokens/tokens';
import { SettingsRow, type SettingsRowProps } from './SettingsRow';

interface RadioSettingsRowProps extends Pick<SettingsRowProps, 'label' | 'onPress' | 'fixedWidth'> {
  active: boolean;
}

export const RadioSettingsRow = ({ active, ...row }: RadioSettingsRowProps) => (
  <SettingsRow
    {...row}
    aria-checked={active}
    iconTextTheme={active ? TextTheme.PrimaryColor : TextTheme.Primary}
    leftIcon={active ? 'faRegularCircleDot' : 'faRegularCircle'}
    role="radio"
  />
);
