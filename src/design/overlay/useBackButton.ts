import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/**
 * Takes the system's back button for as long as `isActive` holds; of several takers the newest is
 * asked. The system's own back action then never runs.
 */
export const useBackButton = (onBack: (() => void) | undefined, isActive = true) => {
  const latest = useRef(onBack);
  useEffect(() => {
    latest.current = onBack;
  });
  useEffect(() => {
    if (!isActive) {
      return undefined;
    }
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      latest.current?.();
      return true;
    });
    return () => subscription.remove();
  }, [isActive]);
};
