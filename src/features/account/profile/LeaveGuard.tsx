import { type NavigationAction, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import type { PopupHandle } from '../../../design/overlay/Popup';
import { ConfirmPopUp } from '../ConfirmPopUp';

/** Asks before the screen of a changed form is removed. */
export const LeaveGuard = ({ isChanged }: { isChanged: boolean }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const question = useRef<PopupHandle>(null);
  const heldLeave = useRef<NavigationAction>(undefined);

  usePreventRemove(isChanged, ({ data: { action } }) => {
    Keyboard.dismiss();
    heldLeave.current = action;
    question.current?.show();
  });

  const leave = () => {
    if (heldLeave.current) navigation.dispatch(heldLeave.current);
  };
  return (
    <ConfirmPopUp
      ref={question}
      onConfirm={leave}
      title={t('editProfile:discard_changes_confirm')}
    />
  );
};
