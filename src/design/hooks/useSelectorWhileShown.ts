import { useCallback, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { useIsShown } from '../../core/navigation/useIsShown';
import type { RootState } from '../../core/store/rootState';

/**
 * `useSelector` for live values. Behind another screen, or in a page beside the current one, no
 * quote runs the selector or draws anything; the value is up to date again as soon as it shows.
 * The selector must give the same object for the same state.
 */
export const useSelectorWhileShown = <Value>(selector: (state: RootState) => Value): Value => {
  const store = useStore<RootState>();
  const isShown = useIsShown();
  const subscribe = useCallback(
    (onChange: () => void) => (isShown ? store.subscribe(onChange) : () => {}),
    [isShown, store],
  );
  return useSyncExternalStore(subscribe, () => selector(store.getState()));
};
