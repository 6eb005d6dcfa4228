import { useSyncExternalStore } from 'react';
import { Dimensions, PixelRatio } from 'react-native';

const subscribe = (onChange: () => void) => {
  const subscription = Dimensions.addEventListener('change', onChange);
  return () => subscription.remove();
};

/** How much larger the user has the system write. Unlike the window's own hook, silent on a turn. */
export const useFontScale = () => useSyncExternalStore(subscribe, PixelRatio.getFontScale);
