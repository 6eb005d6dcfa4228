import { useCallback, useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useIsShown } from '../core/navigation/useIsShown';
import { useLatest } from './useLatest';
import { useRenewal } from './useRenewal';

export interface Page<T, Position> {
  results: T[];
  /** Where the next page begins. None after the last one. */
  next?: Position;
}

interface List<T, Position> extends Page<T, Position> {
  /** Another object after each `refresh`: what was asked before counts no more. */
  id: object;
  /** Counts the newer lists that have taken the place of what was shown. */
  version: number;
  /** The page that was asked for last. Only an answer to this very object counts. */
  request?: { position?: Position };
  isLoading: boolean;
  /** Why that page has not come. */
  error: unknown;
  /** A newer first page, which waits until the user has read. */
  renewed?: Page<T, Position>;
  renewalError?: unknown;
}

export interface PagesOptions {
  /** False where nothing new is to be expected, however old the list is. */
  getsOld?: boolean;
}

/** Whoever has not scrolled for so long looks at the list afresh, in milliseconds. */
const READING_TIME = 2 * 60 * 60_000;

const startList = <T, Position>(version = 0): List<T, Position> => ({
  id: {},
  version,
  results: [],
  request: {},
  isLoading: true,
  error: null,
});

const showRenewed = <T, Position>(list: List<T, Position>): List<T, Position> =>
  list.renewed
    ? { ...list.renewed, id: list.id, version: list.version + 1, isLoading: false, error: null }
    : list;

/**
 * Loads a list page by page. A page that fails is quietly asked for again, and so is the first one
 * when it may be old. Every load calls the newest `loadPage`; a new one by itself loads nothing.
 */
export const usePages = <T, Position>(
  loadPage: (position?: Position) => Promise<Page<T, Position>>,
  { getsOld = true }: PagesOptions = {},
) => {
  const [list, setList] = useState(() => startList<T, Position>());
  const { id, version, results, request, isLoading, error, renewed, renewalError } = list;
  const load = useLatest(loadPage);

  useEffect(() => {
    if (!request) return;
    const { position } = request;
    const finish = (getOutcome: (earlier: T[]) => Partial<List<T, Position>>) =>
      setList(current =>
        current.request === request
          ? { ...current, isLoading: false, ...getOutcome(current.results) }
          : current,
      );
    load.current(position).then(
      page =>
        finish(earlier => ({
          results: position === undefined ? page.results : [...earlier, ...page.results],
          next: page.next,
          error: null,
        })),
      (failure: unknown) => finish(() => ({ error: failure })),
    );
  }, [load, request]);

  /** Does nothing while a page loads and after the last one. A failed page is asked for again. */
  const fetchNextPage = useCallback(
    () =>
      setList(current => {
        const position = current.error ? current.request?.position : current.next;
        if (current.isLoading || position === undefined) return current;
        return { ...current, request: { position }, isLoading: true, error: null };
      }),
    [],
  );

  const read = useRef({ at: 0, offset: 0, height: 0 });
  /** Empties the list and starts again from the first page, at the top. */
  const refresh = useCallback(() => {
    read.current.at = 0;
    setList(current => startList(current.version));
  }, []);

  useRenewal(
    () =>
      setList(current =>
        current.error ? { ...current, request: { ...current.request } } : current,
      ),
    error,
  );

  const isFirst = !!request && request.position === undefined;
  useRenewal(() => {
    // Without a first page there is nothing old.
    if (!getsOld || (isFirst && (isLoading || error))) return;
    const finish = (outcome: Partial<List<T, Position>>) =>
      setList(current => (current.id === id ? { ...current, ...outcome } : current));
    load.current().then(
      page => finish({ renewed: page, renewalError: undefined }),
      (failure: unknown) => finish({ renewalError: failure }),
    );
  }, renewalError);

  const isShown = useIsShown();
  useEffect(() => {
    if (renewed && isShown && Date.now() - read.current.at > READING_TIME) setList(showRenewed);
  }, [isShown, renewed]);

  /** For the list on the screen: what is read does not change under the user's finger. */
  const onScroll = useCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const last = read.current;
    const { y: offset } = nativeEvent.contentOffset;
    const { height } = nativeEvent.contentSize;
    // Rows above that have become higher scroll the list too.
    const isByUser = offset !== last.offset && height === last.height;
    read.current = { at: isByUser ? Date.now() : last.at, offset, height };
    if (offset <= 0) {
      read.current.at = 0;
      setList(showRenewed);
    }
  }, []);

  return {
    version,
    results,
    /** Of the first page. */
    isLoading: isLoading && isFirst,
    /** Of a later one. */
    isLoadingMore: isLoading && !isFirst,
    error,
    fetchNextPage,
    refresh,
    onScroll,
  };
};
