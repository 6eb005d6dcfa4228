/*
 * Runs the settings sheet of the current watchlist: `connect` supplies it from the store, the
 * component keeps what the user does, and the view imported from its own file draws it. Typed text
 * stays in local state and reaches the store only when the navigator removes the sheet, so Done,
 * Cancel and the backdrop all simply go back and save on the way. Deletion takes a second path
 * through a question, and a flag shared by the two paths keeps a deleted watchlist from being
 * renamed on the way out.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { connect } from 'react-redux';
import { createSelector } from 'reselect';
import { back, navigate } from '../../../core/navigation/navigator';
import { PrivateStackRoutes, type RouteName } from '../../../core/navigation/routes';
import { getUserProfile, getWatchlists, type RootState } from '../../../core/store/rootState';
import { useSteadyCallback } from '../../../design/hooks/useSteadyCallback';
import { Modal } from '../../../design/modal/Modal';
import { MODAL_BUTTONS_PRESETS } from '../../../design/modal/modalButtons';
import type { PopupHandle } from '../../../design/overlay/Popup';
import { EventAction, EventActionOrigin } from '../../../services/trackers/events';
import type { WatchlistStructureItem } from '../../../services/watchlists';
import { trackWatchlistAction } from '../trackWatchlistAction';
import { useLeaveWithWatchlist } from '../useOpenWatchlist';
import { getCurrentWatchlist } from '../watchlistsSelectors';
import { watchlistsActionCreators } from '../watchlistsSlice';
import { WatchlistSettings as WatchlistSettingsView } from './WatchlistSettingsView';

/**
 * The result is rebuilt only when one of the three inputs changes, so other store updates do not
 * render the sheet again. Without a current watchlist the id and title are empty strings, and
 * without a profile nobody is the owner.
 */
const getViewModel = createSelector(
  [
    getCurrentWatchlist,
    (state: RootState) => getWatchlists(state).watchlistsStructure,
    getUserProfile,
  ],
  (current, watchlistsStructure, profile) => ({
    selectedWatchlist: { id: current?.id ?? '', title: current?.title ?? '' },
    watchlistsStructure,
    isOwner: !!profile && current?.ownerId === profile.id,
  }),
);

interface WatchlistSettingsProps extends ReturnType<typeof getViewModel> {
  updateTitle: (watchlist: WatchlistStructureItem) => void;
  deleteWatchlist: (id: string) => void;
}

/**
 * Going on to another screen does not have to remove this one, and then `beforeRemove` stays
 * silent. So the keyboard is dismissed here, and nothing is saved yet.
 */
const cover = (route: RouteName) => () => {
  Keyboard.dismiss();
  navigate(route);
};

/** The name has no button that saves it: it is saved however the sheet goes away. */
export const WatchlistSettingsComponent = ({
  selectedWatchlist,
  watchlistsStructure,
  isOwner,
  updateTitle,
  deleteWatchlist,
}: WatchlistSettingsProps) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // Fixed at the first render. Later props may describe another watchlist, but the typed name
  // belongs to this id.
  const [opened] = useState(selectedWatchlist);
  /** Absent until the user types: the name that another device gives it meanwhile is no change. */
  const [typed, setTyped] = useState<string>();
  const question = useRef<PopupHandle>(null);
  const [toDelete, setToDelete] = useState(selectedWatchlist);
  const isDeleted = useRef(false);

  // Another watchlist may have become the current one. After a sign-out there is none at all.
  const stored = [selectedWatchlist, ...watchlistsStructure].find(({ id }) => id === opened.id);
  // If "Tech" was opened and becomes "Tech 2" elsewhere, an untouched field shows "Tech 2" and
  // `hasChanges` stays false. `??` lets an emptied field stay empty instead of jumping back to the
  // stored name.
  const values = { id: opened.id, title: typed ?? stored?.title ?? opened.title };
  // When the opened watchlist is no longer found, there is nothing to rename and so no change to
  // save.
  const hasChanges = !!stored && stored.title !== values.title;
  const formIsValid = !!values.id && !!values.title;

  const saveName = useSteadyCallback(() => {
    // An empty title is never sent: the sheet still closes and the stored name stays.
    if (hasChanges && formIsValid && !isDeleted.current) updateTitle(values);
    Keyboard.dismiss();
  });
  // The effect returns the function that `addListener` gives back, so the listener goes away with
  // the sheet.
  useEffect(() => navigation.addListener('beforeRemove', saveName), [navigation, saveName]);
  useLeaveWithWatchlist();

  const askToDelete = () => {
    Keyboard.dismiss();
    // Copied when the question opens, so its title and the later deletion mean the same watchlist
    // even if the current one changes meanwhile.
    setToDelete(selectedWatchlist);
    question.current?.show();
  };
  const hideQuestion = () => question.current?.hide();
  const confirmDeletion = () => {
    // The button keeps the focus while the question fades, and takes the return key again.
    if (isDeleted.current) return;
    // Must come before `back()`: that removes the sheet and so runs `saveName`, which would
    // otherwise send a title for the watchlist just deleted. A ref shows the new value at once,
    // where state would wait for a render.
    isDeleted.current = true;
    if (toDelete.id) deleteWatchlist(toDelete.id);
    hideQuestion();
    back();
    trackWatchlistAction(EventAction.DELETE, EventActionOrigin.MENU);
  };

  return (
    <>
      <WatchlistSettingsView
        formIsValid={formIsValid}
        hasChanges={hasChanges}
        onCancel={back}
        onChangeValue={() => setTyped}
        onDelete={askToDelete}
        onEdit={isOwner ? cover(PrivateStackRoutes.EditWatchlist) : undefined}
        onGoToNotifications={cover(PrivateStackRoutes.WatchlistNotifications)}
        onPressDone={back}
        values={values}
      />
      <Modal
        ref={question}
        buttons={MODAL_BUTTONS_PRESETS.DELETE({
          onCancel: hideQuestion,
          onDelete: confirmDeletion,
        })}
        title={t('watchlists:delete_watchlist_popup.title', { name: toDelete.title })}
      />
    </>
  );
};

export const WatchlistSettings = connect(getViewModel, {
  updateTitle: watchlistsActionCreators.getUpdateWatchlistTitleRequest,
  deleteWatchlist: watchlistsActionCreators.getDeleteWatchlistRequest,
})(WatchlistSettingsComponent);
