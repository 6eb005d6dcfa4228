import { useEffect } from 'react';
import { back, canGoBack } from '../../core/navigation/navigator';
import { useSteadyCallback } from '../hooks/useSteadyCallback';
import { takeBrowserBack } from './takeBrowserBack.web';

/** What closes each open layer, the topmost last. */
const layers: (() => void)[] = [];

const findDialog = () =>
  Array.from(document.querySelectorAll<HTMLDialogElement>('dialog[open]')).pop();

/** As Escape would: a dialog that needs an answer stays. */
const cancel = (dialog: HTMLDialogElement) => {
  if (dialog.dispatchEvent(new Event('cancel', { cancelable: true }))) dialog.close();
};

/**
 * What a phone's back button would do: it closes one layer a press, the topmost, and with none open
 * it goes back one screen. Nothing on the first screen.
 */
const findStep = () => {
  const dialog = findDialog();
  if (dialog) return () => cancel(dialog);
  if (layers.length > 0) return layers[layers.length - 1];
  return canGoBack() ? back : undefined;
};

const handleKeyDown = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || event.repeat || event.isComposing) return;
  // The browser's own dialogs answer the key by themselves.
  if (!findDialog()) findStep()?.();
};

/** Called once at start, for screens without any layer too. */
export const listenForBack = () => {
  // A stroke beyond the end of pages, rows or tables would count as the browser's back button. Set on
  // one of these, Chromium disregards it.
  document.documentElement.style.overscrollBehaviorX = 'contain';
  // On the way down: the kit's text fields let no key bubble up.
  document.addEventListener('keydown', handleKeyDown, { capture: true });
  takeBrowserBack(findStep);
};

/** Takes the browser's back button and the Escape key for as long as `isActive` holds. */
export const useBackButton = (onBack: (() => void) | undefined, isActive = true) => {
  const goBack = useSteadyCallback(() => onBack?.());
  useEffect(() => {
    if (!isActive) return undefined;
    layers.push(goBack);
    return () => {
      layers.splice(layers.indexOf(goBack), 1);
    };
  }, [isActive, goBack]);
};
