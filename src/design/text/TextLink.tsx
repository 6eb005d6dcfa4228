import { keepFocus } from '../input/keepFocus';
import { Flex } from '../layout/Flex';
import { FontWeight, TextTheme } from '../tokens/tokens';
import { TextLabel, type TextLabelProps } from './TextLabel';

interface TextLinkProps extends Pick<
  TextLabelProps,
  'fontWeight' | 'size' | 'textTheme' | 'underline'
> {
  children: string;
  onPress: () => void;
}

const AROUND = { top: 10, bottom: 10, left: 4, right: 4 };

export const TextLink = ({
  children,
  onPress,
  size = 'S',
  fontWeight = FontWeight.Medium,
  textTheme = TextTheme.PrimaryColor,
  underline,
}: TextLinkProps) => (
  // The hint above a link goes with the field's focus, and the link would move under the press.
  <Flex {...keepFocus()} hitSlop={AROUND} onPress={onPress} role="link">
    <TextLabel fontWeight={fontWeight} size={size} textTheme={textTheme} underline={underline}>
      {children}
    </TextLabel>
  </Flex>
);
