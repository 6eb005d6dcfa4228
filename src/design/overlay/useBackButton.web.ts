import { useEffect, useRef } from 'react';

import { back } from '../../core/navigation/navigator';

interface Layer {
  onBack: () => void;
}

const layers: Layer[] = [];

/**
 * Escape does what a phone's back button does: it closes one layer a press, the topmost, and with
 * none open it goes back one screen.
 */
const handleKeyDown = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || event.repeat || event.isComposing || event.defaultPrevented) {
    return;
  }
  // The browser's own dialogs answer the key by themselves.
  if (document.querySelector('dialog[open]')) {
    return;
  }
  const top = layers[layers.length - 1];
  (top?.onBack ?? back)();
};

document.addEventListener('keydown', handleKeyDown);

export const useBackButton = (onBack: (() => void) | undefined, isActive = true) => {
  const latest = useRef(onBack);
  useEffect(() => {
    latest.current = onBack;
  });
  useEffect(() => {
    if (!isActive) {
      return undefined;
    }
    const layer: Layer = { onBack: () => latest.current?.() };
    layers.push(layer);
    return () => {
      layers.splice(layers.indexOf(layer), 1);
    };
  }, [isActive]);
};
