// No screen uses this yet.
import type { ReactNode } from 'react';
import { Button } from '../button/Button';
import { ButtonTheme } from '../button/buttonStyles';
import { getIconLabel } from '../icon/getIconLabel';
import { Flex } from '../layout/Flex';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import { SettingsRow, type SettingsRowProps } from './SettingsRow';

interface ButtonSettingsRowProps extends SettingsRowProps {
  buttonIcon?: FontAwesomeIcons;
  buttonTheme?: ButtonTheme;
  onButtonPress?: () => void;
  /** The button's label. */
  children?: ReactNode;
}

export const ButtonSettingsRow = ({
  buttonIcon,
  buttonTheme = ButtonTheme.TextOnly,
  onButtonPress,
  children,
  ...row
}: ButtonSettingsRowProps) => (
  // Browsers allow no button within a button.
  <SettingsRow {...row} role={row.onPress && 'group'}>
    <Flex padding={[0, 16]}>
      <Button
        aria-label={buttonIcon && !children ? getIconLabel(buttonIcon) : undefined}
        onPress={onButtonPress}
        rightIcon={buttonIcon}
        theme={buttonTheme}
      >
        {children}
      </Button>
    </Flex>
  </SettingsRow>
);
