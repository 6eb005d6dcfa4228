import i18n from 'i18next';
import { ButtonTheme } from '../button/buttonStyles';

/** One button of a dialog's footer. The texts of one footer differ. */
export interface ModalButton {
  text: string;
  theme: ButtonTheme;
  onPress?: () => void;
  disabled?: boolean;
}

interface CancelOptions {
  onCancel?: () => void;
  cancelLabel?: string;
}
interface ConfirmOptions extends CancelOptions {
  onConfirm?: () => void;
  confirmLabel?: string;
  confirmDisabled?: boolean;
}
interface DeleteOptions extends CancelOptions {
  onDelete?: () => void;
  deleteLabel?: string;
}

const cancelButton = ({ onCancel, cancelLabel }: CancelOptions): ModalButton => ({
  text: cancelLabel || i18n.t('common:cancel'),
  theme: ButtonTheme.BrandSecondary,
  onPress: onCancel,
});

export const BUTTONS_CONFIRM = (options: ConfirmOptions): ModalButton[] => [
  cancelButton(options),
  {
    text: options.confirmLabel || i18n.t('common:confirm'),
    theme: ButtonTheme.BrandPrimary,
    onPress: options.onConfirm,
    disabled: options.confirmDisabled,
  },
];

export const BUTTONS_DELETE = (options: DeleteOptions): ModalButton[] => [
  cancelButton(options),
  {
    text: options.deleteLabel || i18n.t('common:delete'),
    theme: ButtonTheme.Danger,
    onPress: options.onDelete,
  },
];

export const MODAL_BUTTONS_PRESETS = { CONFIRM: BUTTONS_CONFIRM, DELETE: BUTTONS_DELETE };
