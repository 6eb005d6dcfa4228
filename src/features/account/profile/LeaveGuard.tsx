import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { useAskBeforeLeave } from '../../../core/navigation/navigator';
import type { PopupHandle } from '../../../design/overlay/Popup';
import { ConfirmPopUp } from '../ConfirmPopUp';

interface LeaveGuardProps {
  isChanged: boolean;
  /** Closes what the form has open: iOS shows no pop-up beside another. */
  onAsk: () => void;
}

/** Asks before the screen of a changed form is removed. */
export const LeaveGuard = ({ isChanged, onAsk }: LeaveGuardProps) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const route = useRoute();
  const question = useRef<PopupHandle>(null);
  const heldLeave = useRef<() => void>(undefined);

  useAskBeforeLeave(isChanged, leave => {
    Keyboard.dismiss();
    onAsk();
    // The user must see which changes are meant, and iOS shows no pop-up of a covered screen.
    if (!navigation.isFocused()) navigation.dispatch(StackActions.popTo(route.name, route.params));
    heldLeave.current = leave;
    question.current?.show();
  });

  return (
    <ConfirmPopUp
      ref={question}
      onConfirm={() => heldLeave.current?.()}
      title={t('editProfile:discard_changes_confirm')}
    />
  );
};
