import { type TextInputProps, View } from 'react-native';
import { Button, type ButtonProps } from '../../design/button/Button';
import { Flex } from '../../design/layout/Flex';
import { TextLabel } from '../../design/text/TextLabel';
import { TextLink } from '../../design/text/TextLink';

/** What the signed-out forms have in common. */

/** A title is large as it is. If it grew further, the keyboard would leave no room for the fields. */
export const MAX_TITLE_SCALE = 1.3;

export const FormTitle = ({ children }: { children: string }) => (
  <Flex alignItems="flex-start" padding={[0, 0, 24, 0]} width="Fill">
    <TextLabel
      aria-level={1}
      fontWeight="Medium"
      maxFontSizeMultiplier={MAX_TITLE_SCALE}
      role="heading"
      size="HERO"
    >
      {children}
    </TextLabel>
  </Flex>
);

/** Sends the form. */
export const FormButton = (
  props: Pick<ButtonProps, 'children' | 'disabled' | 'loading' | 'onPress'>,
) => <Button fullWidth size="large" theme="primary" {...props} />;

const gap = { width: 4 };

/** A question, and the link that answers it. */
export const LinkPrompt = (props: { text: string; link: string; onPress: () => void }) => (
  <Flex alignSelf="flex-start" horizontal padding={[12, 0]} wrap>
    <TextLabel size="S" textTheme="Secondary">
      {props.text}
    </TextLabel>
    <View style={gap} />
    <TextLink onPress={props.onPress}>{props.link}</TextLink>
  </Flex>
);

const plainText: TextInputProps = { autoCorrect: false, autoCapitalize: 'none' };

export const emailField: TextInputProps = {
  ...plainText,
  autoComplete: 'email',
  // The system offers the stored password by it.
  textContentType: 'username',
  keyboardType: 'email-address',
};
export const codeField: TextInputProps = { ...plainText, keyboardType: 'default' };
export const passwordField: TextInputProps = {
  ...plainText,
  autoComplete: 'current-password',
  textContentType: 'password',
};
export const newPasswordField: TextInputProps = {
  ...plainText,
  autoComplete: 'new-password',
  textContentType: 'newPassword',
};
