import { Icon } from '../icon/Icon';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import type { FontAwesomeIcons } from '../tokens/fontAwesomeIcons';
import type { Size } from '../tokens/sizes';
import { TextTheme } from '../tokens/tokens';
import { SettingsRow, type SettingsRowProps } from './SettingsRow';

export interface IconSettingsRowProps extends Omit<SettingsRowProps, 'children'> {
  /** Before the right icon. */
  leftText?: string;
  rightIcon?: FontAwesomeIcons;
  rightIconTextTheme?: TextTheme;
  rightIconSize?: Size;
}

const text = { flexShrink: 1 };

export const IconSettingsRow = ({
  leftText,
  rightIcon,
  rightIconTextTheme = TextTheme.Placeholder,
  rightIconSize = 'XXL',
  ...row
}: IconSettingsRowProps) => (
  <SettingsRow {...row}>
    <Flex horizontal>
      {!!leftText && (
        <Flex style={text}>
          <TextLabel numberOfLines={1} size="M" textTheme="Secondary">
            {leftText}
          </TextLabel>
        </Flex>
      )}
      <Icon icon={rightIcon} padding="Both" size={rightIconSize} textTheme={rightIconTextTheme} />
    </Flex>
  </SettingsRow>
);
