import { View, type ViewStyle } from 'react-native';
import { TextLabel } from '../text/TextLabel';
import { TextTheme } from '../tokens/tokens';
import { SettingsRow, type SettingsRowProps } from './SettingsRow';

interface TextSettingsRowProps extends Pick<
  SettingsRowProps,
  'leftIcon' | 'label' | 'onPress' | 'fixedWidth'
> {
  rightLabel?: string;
  /** Of the right text. */
  textTheme?: TextTheme;
  /** The right text starts where the left part ends. */
  fullWidth?: boolean;
}

const text: ViewStyle = { flexDirection: 'row', flexShrink: 1, paddingRight: 16 };
const wideText: ViewStyle = { ...text, width: '100%' };

export const TextSettingsRow = ({
  rightLabel,
  textTheme = TextTheme.Placeholder,
  fullWidth = false,
  ...row
}: TextSettingsRowProps) => (
  <SettingsRow {...row} isContentWide={fullWidth}>
    <View style={fullWidth ? wideText : text}>
      <TextLabel numberOfLines={1} size="XL" textTheme={textTheme}>
        {rightLabel}
      </TextLabel>
    </View>
  </SettingsRow>
);
