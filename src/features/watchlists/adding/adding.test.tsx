/*
 * Tests the toast of the search sheet and the sheet of watchlists over real reducers, without
 * epics. The answers of the service are therefore sent by hand, each with the id of the edit it
 * belongs to. Both blocks use start(), which makes a fresh store for each case and gathers the
 * toast actions. The first block drives the hook alone through scripted steps, the second renders
 * the connected sheet and taps on it.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ContextType, ReactNode } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { appReducer } from '../../../core/store/appSlice';
import type { StoreAction } from '../../../core/store/createAction';
import { rootActionCreators } from '../../../core/store/rootState';
import { NoInsets } from '../../../design/testing/NoInsets';
import type { Watchlist } from '../../../services/watchlists';
import {
  securityAnalysisReducer,
  securityAnalysisActionCreators as star,
} from '../../security/securityAnalysisSlice';
import { watchlistsActionCreators as actions, watchlistsReducer } from '../watchlistsSlice';
import { useUpdatedToast } from './useUpdatedToast';
import { WatchlistsStructure } from './WatchlistsStructure';

const tech: Watchlist = { id: 'tech', title: 'Tech', ULXs: [], groups: [] };
/**
 * A single object, because the reducer in start() recognizes it by identity.
 */
const signOut = rootActionCreators.clearAppState();

const start = () => {
  const reducer = combineReducers({
    app: appReducer,
    watchlists: watchlistsReducer,
    securityAnalysis: securityAnalysisReducer,
  });
  const toasts: unknown[] = [];
  const store = createStore(
    (state: ReturnType<typeof reducer> | undefined, action: StoreAction) => {
      // Every action passes through here, so toasts can be counted without a slice that shows
      // them.
      if (action.type === 'SHOW_TOAST_MESSAGE') toasts.push(action);
      // An undefined state makes each reducer begin again from its initial one, which is what
      // signing out means here.
      return reducer(action === signOut ? undefined : state, action as never);
    },
  );
  // All actions go out within one act, so the effects they cause have run before the next
  // expectation.
  const send = (...all: StoreAction[]) => act(() => all.forEach(one => store.dispatch(one)));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  return { send, toasts, wrapper };
};

describe('the toast of the search sheet', () => {
  // Adds to each answer the edit that it settles. Signing out answers no edit and ignores the
  // argument.
  const createAnswer = {
    saved: (savedEdit?: number) => ({ ...actions.getAddWatchlistTickerSuccess(tech), savedEdit }),
    failed: (failedEdit?: number) => ({ ...actions.getAddWatchlistTickerFailure(), failedEdit }),
    signOut: () => signOut,
  };

  // Each row is a script of steps and the number of toasts expected at its end. In "open tap tap
  // close saved" one of two edits is still open, so there is none; a second "saved" settles both
  // and brings one. If the second edit fails instead, the count stays 0.
  it.each([
    ['open close', 0],
    ['open tap saved tap saved', 0],
    ['open tap saved tap saved close open close', 1],
    ['open tap tap close saved', 0],
    ['open tap tap close saved saved', 1],
    ['open tap close leave saved', 1],
    ['open tap failed tap saved close', 0],
    ['open tap tap close saved failed', 0],
    ['open tap failed close open tap saved close', 1],
    ['open tap close signOut', 0],
  ])('%s: %i', (steps, count) => {
    const { send, toasts, wrapper } = start();
    send(actions.getWatchListByIdOnMountSuccess(tech));
    const sheet = renderHook(useUpdatedToast, { initialProps: false, wrapper });
    // The edits without an answer, oldest first: "saved" and "failed" settle them in the order of
    // the taps.
    const waiting: number[] = [];
    for (const step of steps.split(' ')) {
      if (step === 'open' || step === 'close') sheet.rerender(step === 'open');
      else if (step === 'leave') sheet.unmount();
      else if (step !== 'tap') {
        send(createAnswer[step as keyof typeof createAnswer](waiting.shift()));
      } else {
        const add = actions.getAddWatchlistTickerRequest({ ULX: 'eq-a' });
        waiting.push(add.editId);
        // Called before the request is sent, in the same order as in the search sheet. It is read
        // from `result` each time, to get the function of the latest render.
        sheet.result.current();
        send(add);
      }
    }
    expect(toasts).toHaveLength(count);
  });
});

describe('the membership modal', () => {
  const structure = [
    { id: 'tech', title: 'Tech' },
    { id: 'banks', title: 'Banks' },
  ];
  // The marks at the start: Tech holds the security, Banks does not.
  const marked = structure.map(item => ({ ...item, isULXIncluded: item.id === 'tech' }));
  // The little of navigation that the sheet needs: it counts as focused, listeners can be added
  // and taken off, and going back is recorded.
  const navigation = { isFocused: () => true, addListener: () => () => {}, goBack: jest.fn() };

  const open = () => {
    const { send, wrapper } = start();
    const edits: number[] = [];
    // Plays the part of the page: it turns a tap into the star's request and keeps the edit's id,
    // so that a test can answer it later.
    const onPressWatchlist = jest.fn(([groupId]: string[]) => {
      const add = star.getAddWatchlistTickerRequest({ groupId, ULX: 'eq-a' });
      edits.push(add.editId);
      send(add);
    });
    render(
      <NoInsets>
        <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
          <NavigationRouteContext value={{ key: 'k', name: 'n', params: { onPressWatchlist } }}>
            <WatchlistsStructure />
          </NavigationRouteContext>
        </NavigationContext>
      </NoInsets>,
      { wrapper },
    );
    return { send, edits, onPressWatchlist };
  };
  // In the order of the rows, so the first mark is that of Tech and the second that of Banks.
  const getMarks = () =>
    screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityState.checked);
  const tap = (title: string) => fireEvent.press(screen.getByText(title));

  it('shows no marks of the security before, and takes no tap until its own are there', () => {
    const { send, onPressWatchlist } = open();
    expect(screen.getByText('Create a watchlist to save tickers')).toBeTruthy();
    // The marks of the first security arrive and the request for the second empties them again. It
    // gets no answer, so the rows come from the plain structure sent first.
    send(
      actions.getWatchlistsStructureSuccess(structure),
      actions.getWatchListsStructureWithULXRequest('eq-before'),
      actions.getWatchListsStructureWithULXSuccess(marked),
      actions.getWatchListsStructureWithULXRequest('eq-a'),
    );
    tap('Tech');
    expect(getMarks()).toEqual([false, false]);
    expect(onPressWatchlist).not.toHaveBeenCalled();
  });

  // From [true, false] a tap on Banks gives [true, true] before any answer has come, and its
  // failure takes that back to [true, false].
  it('flips a mark at every tap, and follows the store once the changes have ended', () => {
    const { send, edits, onPressWatchlist } = open();
    send(
      actions.getWatchListsStructureWithULXRequest('eq-a'),
      actions.getWatchListsStructureWithULXSuccess(marked),
    );
    tap('Banks');
    expect(getMarks()).toEqual([true, true]);
    // Carries the id of the first tap, so that the store knows which change to take back.
    const failure = { ...star.getAddWatchlistTickerFailure(), failedEdit: edits[0] };
    send(failure);
    expect(getMarks()).toEqual([true, false]);

    // No answer comes between these taps: Tech goes off, Banks goes on, and Tech goes on again,
    // which leaves both marked.
    tap('Tech');
    tap('Banks');
    tap('Tech');
    expect(getMarks()).toEqual([true, true]);
    // Joining flattens the nested argument lists into one text. It begins with the earlier tap on
    // Banks, whose change failed.
    expect(onPressWatchlist.mock.calls.join()).toBe('banks,tech,banks,tech');
    tap('Done');
    expect(navigation.goBack).toHaveBeenCalledTimes(1);
  });
});
