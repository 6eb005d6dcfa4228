import {
  type NavigationAction,
  StackActions,
  useNavigation,
  usePreventRemove,
  useRoute,
} from '@react-navigation/native';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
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
  const heldLeave = useRef<NavigationAction>(undefined);

  usePreventRemove(isChanged, ({ data: { action } }) => {
    Keyboard.dismiss();
    onAsk();
    // The user must see which changes are meant, and iOS shows no pop-up of a covered screen.
    if (!navigation.isFocused()) navigation.dispatch(StackActions.popTo(route.name, route.params));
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
