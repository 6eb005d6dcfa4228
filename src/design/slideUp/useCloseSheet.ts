import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

/**
 * Closes a slide-up screen, and says whether it did. One that slides out already still takes keys,
 * and going back a second time would close the screen below.
 */
export const useCloseSheet = () => {
  const navigation = useNavigation();
  return useCallback(() => {
    const isOpen = navigation.isFocused();
    if (isOpen) navigation.goBack();
    return isOpen;
  }, [navigation]);
};
