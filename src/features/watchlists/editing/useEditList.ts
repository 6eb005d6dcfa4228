import { useState } from 'react';
import { useSelector } from 'react-redux';
import { getFailedChanges, getHasWaitingChanges } from '../watchlistsSelectors';

interface ListState<List> {
  list: List;
  /** Whether it is built anew when no change waits any more. */
  due: 'no' | 'unlessEdited' | 'yes';
  failedChanges: number;
}

/**
 * What an edit segment shows. It runs ahead of the saves and keeps what was removed, so it does not
 * follow the store: it is built anew only when it was built too early, or a save has failed.
 */
export const useEditList = <List>(
  build: () => List,
  /** Whether the list shows what is stored, although a save has failed. */
  isIntact: (list: List) => boolean = () => false,
) => {
  const hasWaitingChanges = useSelector(getHasWaitingChanges);
  const failedChanges = useSelector(getFailedChanges);
  const start = (due: ListState<List>['due']): ListState<List> => ({
    list: build(),
    due: hasWaitingChanges ? due : 'no',
    failedChanges,
  });
  const [state, setState] = useState(() => start('unlessEdited'));

  if (!hasWaitingChanges && (state.due !== 'no' || state.failedChanges !== failedChanges)) {
    setState(
      state.due === 'no' && isIntact(state.list) ? { ...state, failedChanges } : start('no'),
    );
  }

  return {
    list: state.list,
    edit: (change: (list: List) => List) =>
      setState(current => ({
        ...current,
        list: change(current.list),
        due: current.due === 'yes' ? 'yes' : 'no',
      })),
    /** Now, and once more when the changes that wait have ended. */
    rebuild: () => setState(start('yes')),
  };
};
