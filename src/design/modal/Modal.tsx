import type { Ref } from 'react';
import type { ModalSheetSettings } from '../overlay/ModalSheet';
import { Popup, type PopupHandle } from '../overlay/Popup';
import { Modal as ModalCard, type ModalCardProps } from './ModalCard';

interface ModalProps extends ModalCardProps, Pick<ModalSheetSettings, 'swipeDirection'> {
  ref?: Ref<PopupHandle>;
  preventDismissal?: boolean;
}

/**
 * A dialog over the screen, for a question or a single field. Its owner keeps it in the tree, shows
 * it, and hides it from the handlers of its buttons: a press on one never closes it by itself.
 */
export const Modal = ({ ref, preventDismissal, swipeDirection, ...card }: ModalProps) => (
  <Popup
    ref={ref}
    hideTimeout={0}
    preventDismissal={preventDismissal}
    swipeDirection={swipeDirection}
  >
    <ModalCard {...card} />
  </Popup>
);
