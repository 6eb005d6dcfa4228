import { useEffect } from 'react';
import { back } from '../../core/navigation/navigator';
import { useSteadyCallback } from '../hooks/useSteadyCallback';

/** What closes each open layer, the topmost last. */
const layers: (() => void)[] = [];

/**
 * Escape does what a phone's back button does: it closes one layer a press, the topmost, and with
 * none open it goes back one screen.
 */
const handleKeyDown = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || event.repeat || event.isComposing) return;
  // The browser's own dialogs answer the key by themselves.
  if (document.querySelector('dialog[open]')) return;
  const close = layers[layers.length - 1] ?? back;
  close();
};

// On the way down: the kit's text fields let no key bubble up.
document.addEventListener('keydown', handleKeyDown, { capture: true });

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
