/*
 * Holds the row a user wants to delete while a modal asks for confirmation. `askToDelete` stores
 * the item in a ref and opens the modal, whose buttons lead to `close` or `confirm`. Both steps
 * share refs, not state, so opening the question does not render the screen again.
 */
import { useCallback, useRef } from 'react';
import { animateLayout } from '../../core/platform/animateLayout';
import { isIOS } from '../../core/platform/device';
import { Modal } from '../../design/modal/Modal';
import { MODAL_BUTTONS_PRESETS } from '../../design/modal/modalButtons';
import type { PopupHandle } from '../../design/overlay/Popup';

interface DeleteConfirmation<T> {
  title: string;
  text: string;
  onDelete: (item: T) => void;
}

/** The question before a row of a list is deleted. The screen keeps `dialog` in its tree. */
export const useDeleteConfirmation = <T,>({ title, text, onDelete }: DeleteConfirmation<T>) => {
  const modal = useRef<PopupHandle>(null);
  const remembered = useRef<T>(undefined);

  const askToDelete = useCallback((item: T) => {
    remembered.current = item;
    modal.current?.show();
  }, []);
  const close = () => {
    remembered.current = undefined;
    modal.current?.hide();
  };
  const confirm = () => {
    // `close` empties the ref, so a second press while the modal hides deletes nothing more.
    if (remembered.current === undefined) return;
    if (isIOS) animateLayout();
    onDelete(remembered.current);
    close();
  };

  const buttons = MODAL_BUTTONS_PRESETS.DELETE({ onCancel: close, onDelete: confirm });
  return { askToDelete, dialog: <Modal ref={modal} buttons={buttons} text={text} title={title} /> };
};
