import { useEffect, useRef } from 'react';

interface Layer {
  onBack: () => void;
}

const layers: Layer[] = [];
let base: Layer | undefined;

/** Escape does what a phone's back button does: it closes one layer a press, the topmost. */
const handleKeyDown = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || event.repeat || event.isComposing || event.defaultPrevented) {
    return;
  }
  // The browser's own dialogs answer the key by themselves.
  if (document.querySelector('dialog[open]')) {
    return;
  }
  (layers[layers.length - 1] ?? base)?.onBack();
};

const listen = () => {
  // Adding the same listener again changes nothing.
  document.addEventListener('keydown', handleKeyDown);
};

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
    listen();
    return () => {
      layers.splice(layers.indexOf(layer), 1);
    };
  }, [isActive]);
};

/** What Escape does when nothing is open: the app root hands in the way back. */
export const useBackKey = (goBack: () => void) => {
  useEffect(() => {
    base = { onBack: goBack };
    listen();
    return () => {
      base = undefined;
    };
  }, [goBack]);
};
