import type { AlertButton, AlertOptions } from 'react-native';
import i18n from '../texts';
import { holdPresses } from './holdPresses';

export type { AlertButton };

const DIALOG_STYLE =
  'color-scheme: light dark; box-sizing: border-box; width: 320px; max-width: calc(100vw - 32px);' +
  'padding: 20px; border: 1px solid rgb(128 128 128 / 40%); border-radius: 12px;' +
  'font: 16px/1.4 system-ui, sans-serif;';
const BUTTON_STYLE = 'min-height: 44px; padding: 0 16px; font: inherit; cursor: pointer;';

const addText = (parent: HTMLElement, tag: string, text: string, style: string) => {
  const element = document.createElement(tag);
  element.textContent = text;
  element.style.cssText = style;
  parent.append(element);
  return element;
};

/** A question in the browser's own dialog. Escape gives the "cancel" answer, where there is one. */
export const showAlert = (
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ style: 'cancel' }],
  { cancelable }: Pick<AlertOptions, 'cancelable'> = {},
) => {
  const dialog = document.createElement('dialog');
  dialog.style.cssText = DIALOG_STYLE;
  dialog.setAttribute('role', 'alertdialog');
  dialog.setAttribute('aria-label', title || (message ?? ''));
  if (cancelable) dialog.setAttribute('closedby', 'any');
  if (title) addText(dialog, 'h2', title, 'margin: 0 0 8px; font-size: 18px;');
  if (message) addText(dialog, 'p', message, 'margin: 0; white-space: pre-line;');

  let answer = buttons.find(({ style }) => style === 'cancel');
  const row = addText(dialog, 'div', '', 'display: flex; flex-wrap: wrap; gap: 8px;');
  row.style.justifyContent = 'flex-end';
  row.style.marginTop = '20px';
  buttons.forEach(button => {
    const element = addText(row, 'button', button.text ?? i18n.t('common:ok'), BUTTON_STYLE);
    element.addEventListener('click', ({ detail: clickCount }) => {
      // The second click of a double click answers no next question, nor reaches the screen below.
      if (clickCount > 1) return;
      answer = button;
      dialog.close();
      holdPresses();
    });
  });
  dialog.addEventListener('cancel', event => {
    if (!answer) event.preventDefault();
  });
  // A browser may close it against our will, at the second Escape.
  dialog.addEventListener('close', () => {
    dialog.remove();
    answer?.onPress?.();
  });

  document.body.append(dialog);
  dialog.showModal();
};
