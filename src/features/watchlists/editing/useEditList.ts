import { useState } from 'react';
import { useSelector } from 'react-redux';
import { getFailedChanges, getHasWaitingChanges } from '../watchlistsSelectors';

/**
 * What an edit segment shows. It runs ahead of the saves and keeps what was removed, so it does not
 * follow the store. If it was built while changes waited, or a save has failed, it is built anew
 * once no change waits; an edited list only if it does not show what is stored.
 */
export const useEditList = <List>(build: () => List, showsStored: (list: List) => boolean) => {
  const hasWaitingChanges = useSelector(getHasWaitingChanges);
  const failedChanges = useSelector(getFailedChanges);
  const now = { isEarly: hasWaitingChanges, failedChanges };
  const start = () => ({ ...now, list: build(), isEdited: false });
  const [state, setState] = useState(start);

  if (!hasWaitingChanges && (state.isEarly || state.failedChanges !== failedChanges)) {
    setState(state.isEdited && showsStored(state.list) ? { ...state, ...now } : start());
  }

  return {
    list: state.list,
    edit: (change: (list: List) => List) =>
      setState(current => ({ ...current, list: change(current.list), isEdited: true })),
    rebuild: () => setState(start()),
  };
};
