import type { RefObject } from 'react';
import { Modal } from '../../design/modal/Modal';
import { MODAL_BUTTONS_PRESETS } from '../../design/modal/modalButtons';
import type { ModalCardProps } from '../../design/modal/ModalCard';
import type { PopupHandle } from '../../design/overlay/Popup';

interface ConfirmPopUpProps extends Pick<ModalCardProps, 'title' | 'text' | 'children'> {
  ref: RefObject<PopupHandle | null>;
  onConfirm: () => void;
}

/** A question with "Cancel" and "Confirm". Its owner shows it; either answer hides it. */
export const ConfirmPopUp = ({ ref, onConfirm, ...card }: ConfirmPopUpProps) => {
  const hide = () => ref.current?.hide();
  const confirm = () => {
    hide();
    onConfirm();
  };
  return (
    <Modal
      {...card}
      ref={ref}
      buttons={MODAL_BUTTONS_PRESETS.CONFIRM({ onCancel: hide, onConfirm: confirm })}
      swipeDirection="down"
    />
  );
};
