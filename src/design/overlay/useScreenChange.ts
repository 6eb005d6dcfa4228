import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { useSteadyCallback } from '../hooks/useSteadyCallback';

/**
 * Tells when the screen around leaves the front or is opened anew with other parameters, while
 * `isActive` holds. Silent outside screens.
 */
export const useScreenChange = (onChange: (() => void) | undefined, isActive: boolean) => {
  const navigation = useContext(NavigationContext);
  const params = useContext(NavigationRouteContext)?.params;
  const handleChange = useSteadyCallback(() => onChange?.());
  useEffect(
    () => (isActive ? navigation?.addListener('blur', handleChange) : undefined),
    [navigation, isActive, handleChange],
  );

  const knownParams = useRef(params);
  useEffect(() => {
    if (isActive && knownParams.current !== params) handleChange();
    knownParams.current = params;
  }, [params, isActive, handleChange]);
};
