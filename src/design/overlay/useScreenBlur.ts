import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useSteadyCallback } from '../hooks/useSteadyCallback';

/** Tells when the screen around leaves the front, while `isActive` holds. Silent outside screens. */
export const useScreenBlur = (onBlur: (() => void) | undefined, isActive: boolean) => {
  const navigation = useContext(NavigationContext);
  const handleBlur = useSteadyCallback(() => onBlur?.());
  useEffect(
    () => (isActive ? navigation?.addListener('blur', handleBlur) : undefined),
    [navigation, isActive, handleBlur],
  );
};
