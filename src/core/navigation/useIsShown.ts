import { useIsFocused } from '@react-navigation/native';
import { createContext, useContext } from 'react';

/** False in a page of a `TabsContainer` that is neither the current one nor being swiped to. */
export const PageShownContext = createContext(true);

/** Whether the user can see the caller: its screen is in front, and so is its page. */
export const useIsShown = () => {
  const isPageShown = useContext(PageShownContext);
  return useIsFocused() && isPageShown;
};
