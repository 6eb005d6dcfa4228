import * as ScreenOrientation from 'expo-screen-orientation';
import { useEffect } from 'react';
import { isTablet } from '../../core/platform/device';

// A desktop browser has no orientation to lock.
const ignore = () => undefined;

/** Phones stay in portrait, tablets turn. */
export const useLockOrientation = () => {
  useEffect(() => {
    if (!isTablet) {
      ScreenOrientation.lockAsync(ScreenOrientation.OrientationLock.PORTRAIT_UP).catch(ignore);
    }
    return () => {
      ScreenOrientation.unlockAsync().catch(ignore);
    };
  }, []);
};
