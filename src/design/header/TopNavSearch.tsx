import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type TextInputProps as TextFieldProps, View } from 'react-native';
import { animateLayout } from '../../core/platform/animateLayout';
import { isIOS } from '../../core/platform/device';
import { useKeyboard } from '../hooks/useKeyboard';
import { keepFocus } from '../input/keepFocus';
import { TextInput, type TextInputHandle } from '../input/TextInput';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';

export interface TopNavSearchProps {
  value?: string;
  onChangeText?: (text: string) => void;
  onCancelPress?: () => void;
  onSubmitEditing?: TextFieldProps['onSubmitEditing'];
}

const FOCUS_DELAY = 100;
const field = { flex: 1 };
const gap = { width: 16 };

/** The search field that takes the whole top bar. */
export const TopNavSearch = ({
  value,
  onChangeText,
  onCancelPress,
  onSubmitEditing,
}: TopNavSearchProps) => {
  const { t } = useTranslation();
  const input = useRef<TextInputHandle>(null);
  const { isKeyboardVisible } = useKeyboard();
  const [isCancelShown, setCancelShown] = useState(isKeyboardVisible);

  useLayoutEffect(() => {
    // Only a layout that comes after this call is animated.
    if (isIOS) animateLayout();
    setCancelShown(isKeyboardVisible);
  }, [isKeyboardVisible]);

  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
      return () => clearTimeout(timer);
    }, []),
  );

  return (
    <Flex horizontal padding={[6, 16]} width="Fill">
      <TextInput
        ref={input}
        inputProps={{
          value,
          onChangeText,
          onSubmitEditing,
          placeholder: t('search:input_placeholder'),
          'aria-label': t('accessibility:search'),
          autoCapitalize: 'none',
          autoFocus: true,
          returnKeyType: 'go',
          selectTextOnFocus: true,
        }}
        leftIconName="faSolidMagnifyingGlass"
        size="S"
        style={field}
        theme="PrimaryBackdrop"
      />
      {isCancelShown && (
        <>
          <View style={gap} />
          {/* It goes when the field loses the focus, and would take the focus with it. */}
          <Flex {...keepFocus()} onPress={onCancelPress} tabIndex={-1}>
            <TextLabel fontWeight="Medium" numberOfLines={1} size="L" textTheme="PrimaryColor">
              {t('common:cancel')}
            </TextLabel>
          </Flex>
        </>
      )}
    </Flex>
  );
};
