import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigate } from '../../../core/navigation/navigator';
import { WatchlistsStackRoutes } from '../../../core/navigation/routes';
import { TextInput } from '../../../design/input/TextInput';
import { Modal } from '../../../design/modal/Modal';
import { MODAL_BUTTONS_PRESETS } from '../../../design/modal/modalButtons';
import type { PopupHandle } from '../../../design/overlay/Popup';
import { watchlistsActionCreators } from '../watchlistsSlice';

interface CreateWatchlistPopUpProps {
  ref?: Ref<PopupHandle>;
  /** The request has been sent; its answer is still to come. */
  onCreate?: () => void;
}

/** Asks for the name of a new watchlist, and leads to the screen that will show it. */
export const CreateWatchlistPopUp = ({ ref, onCreate }: CreateWatchlistPopUpProps) => {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const modal = useRef<PopupHandle>(null);
  const [name, setName] = useState('');
  // While the pop-up fades, its field still takes the return key.
  const isAsking = useRef(false);

  const show = () => {
    isAsking.current = true;
    setName('');
    modal.current?.show();
  };
  const hide = () => {
    isAsking.current = false;
    modal.current?.hide();
  };
  useImperativeHandle(ref, () => ({ show, hide }), []);

  const confirm = () => {
    if (!name || !isAsking.current) return;
    Keyboard.dismiss();
    dispatch(watchlistsActionCreators.getAddWatchlistRequest(name));
    hide();
    navigate(WatchlistsStackRoutes.Watchlists);
    onCreate?.();
  };

  const placeholder = t('watchlists:create_watchlist_popup.placeholder');
  return (
    <Modal
      ref={modal}
      buttons={MODAL_BUTTONS_PRESETS.CONFIRM({
        onCancel: hide,
        onConfirm: confirm,
        confirmDisabled: !name,
      })}
      title={t('watchlists:create_watchlist_popup.title')}
    >
      <TextInput
        inputProps={{
          'aria-label': placeholder,
          autoFocus: true,
          // An empty name is refused, and the keyboard stays for it.
          blurOnSubmit: false,
          onChangeText: setName,
          onSubmitEditing: confirm,
          placeholder,
          returnKeyType: 'done',
          value: name,
        }}
        size="M"
      />
    </Modal>
  );
};
