import { useIsFocused } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '../../core/store/rootState';
import { PageShownContext } from '../tabs/PageShownContext';

/**
 * `useSelector` for live values. Behind another screen, or in a page beside the current one, no
 * quote runs the selector or draws anything; the value is up to date again as soon as it shows.
 * The selector must give the same object for the same state.
 */
export const useSelectorWhileShown = <Value>(selector: (state: RootState) => Value): Value => {
  const store = useStore<RootState>();
  const isPageShown = useContext(PageShownContext);
  const isShown = useIsFocused() && isPageShown;
  const subscribe = useCallback(
    (onChange: () => void) => (isShown ? store.subscribe(onChange) : () => {}),
    [isShown, store],
  );
  return useSyncExternalStore(subscribe, () => selector(store.getState()));
};
