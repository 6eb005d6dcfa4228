import type { ReactNode, Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { type TextInputProps as TextFieldProps, View, type ViewStyle } from 'react-native';
import { Icon } from '../icon/Icon';
import { TextInput, type TextInputHandle } from '../input/TextInput';
import { Flex } from '../layout/Flex';
import { TextLabel } from '../text/TextLabel';
import { ToastOutlet } from '../toast/ToastHost';
import { SlideUp } from './SlideUp';
import { Header } from './SlideUpHeader';
import { SlideUpModal } from './SlideUpModal';

interface InputSlideUpProps {
  isVisible: boolean;
  onCancel?: () => void;
  inputRef?: Ref<TextInputHandle>;
  inputConfig?: TextFieldProps;
  onDonePress?: () => void;
  /** Shows a sub-group and the way back from it in place of the field. */
  backStateConfig?: { onBackPress: () => void; subGroupLabel: string };
  children?: ReactNode;
}

const MODAL_CONFIG = { avoidKeyboard: false };
const field = { flex: 1 };
const gap = { width: 16 };
const backRow: ViewStyle = {
  flex: 1,
  alignItems: 'center',
  justifyContent: 'center',
  paddingTop: 6,
  paddingBottom: 8,
};
const back: ViewStyle = { position: 'absolute', left: 0, top: 0, bottom: 0 };

/** A full-height sheet with a search field at its top. */
export const InputSlideUp = ({
  isVisible,
  onCancel,
  inputRef,
  inputConfig,
  onDonePress,
  backStateConfig,
  children,
}: InputSlideUpProps) => {
  const { t } = useTranslation();
  return (
    <SlideUpModal isVisible={isVisible} modalConfig={MODAL_CONFIG} onCancel={onCancel}>
      <SlideUp fullHeight onBackdropPress={onCancel} withBlankSpace={false}>
        <Header
          buttonLabel={backStateConfig ? undefined : t('common:done')}
          onPressHeaderButton={onDonePress}
          title={backStateConfig?.subGroupLabel ?? t('accessibility:search')}
        >
          {backStateConfig ? (
            <View style={backRow}>
              <View style={back}>
                <Flex
                  aria-label={t('accessibility:back')}
                  flex={1}
                  justifyContent="center"
                  onPress={backStateConfig.onBackPress}
                >
                  <Icon icon="faRegularChevronLeft" size="XXXXL" textTheme="PrimaryColor" />
                </Flex>
              </View>
              <TextLabel fontWeight="Medium" size="XXL">
                {backStateConfig.subGroupLabel}
              </TextLabel>
            </View>
          ) : (
            <TextInput
              ref={inputRef}
              inputProps={{ 'aria-label': t('accessibility:search'), ...inputConfig }}
              leftIconName="faSolidMagnifyingGlass"
              size="S"
              style={field}
              theme="PrimaryBackdrop"
            />
          )}
          <View style={gap} />
        </Header>
        {children}
      </SlideUp>
      {isVisible && <ToastOutlet />}
    </SlideUpModal>
  );
};
