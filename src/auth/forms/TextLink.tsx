import { keepFocus } from '../../design/input/keepFocus';
import { Flex } from '../../design/layout/Flex';
import { TextLabel, type TextLabelProps } from '../../design/text/TextLabel';
import { FontWeight, TextTheme } from '../../design/tokens/tokens';

interface TextLinkProps extends Pick<TextLabelProps, 'fontWeight' | 'textTheme' | 'underline'> {
  children: string;
  onPress: () => void;
}

const AROUND = { top: 10, bottom: 10, left: 4, right: 4 };

export const TextLink = ({
  children,
  onPress,
  fontWeight = FontWeight.Medium,
  textTheme = TextTheme.PrimaryColor,
  underline,
}: TextLinkProps) => (
  // The hint above a link goes with the field's focus, and the link would move under the press.
  <Flex {...keepFocus()} hitSlop={AROUND} onPress={onPress} role="link">
    <TextLabel fontWeight={fontWeight} size="S" textTheme={textTheme} underline={underline}>
      {children}
    </TextLabel>
  </Flex>
);
