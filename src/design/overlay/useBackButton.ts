import { useEffect } from 'react';
import { BackHandler } from 'react-native';
import { useSteadyCallback } from '../hooks/useSteadyCallback';

/** The navigation library answers the system's back button by itself. */
export const listenForBack = () => {};

/**
 * Takes the system's back button for as long as `isActive` holds; of several takers the newest is
 * asked. The system's own back action then never runs.
 */
export const useBackButton = (onBack: (() => void) | undefined, isActive = true) => {
  const goBack = useSteadyCallback(() => onBack?.());
  useEffect(() => {
    if (!isActive) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      goBack();
      return true;
    });
    return () => subscription.remove();
  }, [isActive, goBack]);
};
