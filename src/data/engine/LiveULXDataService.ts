import isEqual from 'fast-deep-equal';
import {
  BehaviorSubject,
  buffer,
  combineLatest,
  debounceTime,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  finalize,
  map,
  merge,
  type Observable,
  of,
  retry,
  startWith,
  Subject,
  switchMap,
  takeWhile,
  tap,
} from 'rxjs';
import type { ULX } from '../../core/model/types';
import { BatchWindow } from './BatchWindow';
import { type Connection, watchMissedQuotes } from './missedQuotes';
import { createWSStream, genericRetryStrategy, type SocketConstructor } from './sockets';
import { extendULXsList, withWSVirtualULXs } from './virtualRecords';
import { formatWSULXDataItem, type WSULXDataItem } from './wireFormats';

type ULXList = readonly ULX[];

const SETTLING_TIME = 250;
const BATCH_TIME = 650;

/** The quote of a frame, or null: one bad frame must not end live data for the whole app. */
const parseFrame = (text: unknown): WSULXDataItem | null => {
  try {
    const message: unknown = JSON.parse(text as string);
    if (!Array.isArray(message)) return null;
    const quote = formatWSULXDataItem(message);
    return quote.period ? quote : null;
  } catch {
    return null;
  }
};

const isQuote = (quote: WSULXDataItem | null): quote is WSULXDataItem => quote !== null;

/**
 * An id can come from a link that somebody else wrote. One that no address can hold, such as half a
 * surrogate pair, is left out: it names no instrument.
 */
const encodeId = (ULX: ULX) => {
  try {
    return [encodeURIComponent(ULX)];
  } catch {
    return [];
  }
};

/**
 * Keeps one set of sockets for all instruments that anybody follows. The address of a socket says
 * which ones it is for; nothing is ever sent over it.
 */
export class LiveULXDataService {
  /** The ids of one socket together stay below this length. */
  readonly URL_LENGTH_LIMIT = 5000;
  /** The last quote of each followed instrument. */
  readonly data = new Map<ULX, WSULXDataItem>();
  readonly wsDataItems$ = new Subject<readonly WSULXDataItem[]>();
  readonly liveULXs$ = new Subject<ULXList>();
  private readonly connection$ = new BehaviorSubject<Connection>('open');
  /** Fires when followers should load their values, since the sockets have not brought all of them. */
  readonly missedQuotes$ = watchMissedQuotes(this.connection$);
  /** A registration is the very list that was registered, so that equal lists stay apart. */
  subs: { readonly paramsList: readonly ULXList[]; readonly ULXs: ULXList } = {
    paramsList: [],
    ULXs: [],
  };
  /** The instruments of `subs`, and the components of the virtual ones. */
  private followedIds: ReadonlySet<ULX> = new Set();
  private readonly window: BatchWindow;
  private readonly liveULXsSubscription;

  constructor(
    readonly baseUrl: string,
    batchTime = BATCH_TIME,
    private readonly WebSocketClass = globalThis.WebSocket as unknown as SocketConstructor,
    /** Whether anybody may be looking. There are no sockets while nobody is. */
    isAwake$: Observable<boolean> = of(true),
    /** The same, asked at each message: a phone may have stopped what `isAwake$` waits for. */
    private readonly isAwake: () => boolean = () => true,
  ) {
    this.window = new BatchWindow(batchTime);
    // Before the settling: instruments that leave and come back at once reopen the sockets too.
    const ULXs$ = this.liveULXs$.pipe(distinctUntilChanged<ULXList>(isEqual));
    this.liveULXsSubscription = combineLatest([ULXs$, isAwake$])
      .pipe(
        tap(([, isAwake]) => {
          if (!isAwake) this.connection$.next('resting');
        }),
        debounceTime(SETTLING_TIME),
        // What the former sockets have brought counts, too.
        tap(this.window.release),
        switchMap(([ULXs, isAwake]) => (isAwake ? this.openSockets(ULXs) : EMPTY)),
        buffer(this.window.end$),
        filter(batch => batch.length > 0),
      )
      .subscribe(batch => this.setWSData(batch));
  }

  destroy() {
    this.liveULXsSubscription.unsubscribe();
  }

  /**
   * Follows the instruments from this call on, although the stream may be read later: it begins with
   * the quotes known then. The end of a subscription ends the registration; that of a stream that
   * nobody reads is ended by `removeULXs` with the same list.
   */
  connect(ULXs: ULXList): Observable<readonly WSULXDataItem[]> {
    this.addULXs(ULXs);
    return defer(() => {
      const wanted = new Set(ULXs);
      return this.wsDataItems$.pipe(
        map(quotes => quotes.filter(({ id }) => wanted.has(id))),
        filter(quotes => quotes.length > 0),
        startWith([...wanted].flatMap(ULX => this.data.get(ULX) ?? [])),
      );
    }).pipe(finalize(() => this.removeULXs(ULXs)));
  }

  /** `onChange` hears whether the socket is open. */
  createWSStream(
    ULXs: ULXList,
    baseUrl: string,
    onChange: (isOpen: boolean) => void = () => {},
  ): Observable<WSULXDataItem> {
    const tickers = extendULXsList(ULXs).flatMap(encodeId).join(',');
    if (!tickers) return EMPTY;
    const url = `${baseUrl}/v2/live-data?tickers=${tickers}`;
    return createWSStream(url, this.WebSocketClass, onChange).pipe(
      // Only the socket is tried again. What follows goes on over all its connections.
      retry({ delay: genericRetryStrategy() }),
      takeWhile(this.isAwake),
      this.window.hold,
      map(parseFrame),
      filter(isQuote),
      withWSVirtualULXs(ULXs),
    );
  }

  addULXs(ULXs: ULXList) {
    const before = new Set(this.subs.ULXs);
    this.setRegistrations([...this.subs.paramsList, ULXs]);
    if (this.subs.ULXs.some(ULX => !before.has(ULX))) this.liveULXs$.next(this.subs.ULXs);
  }

  removeULXs(ULXs: ULXList) {
    const position = this.subs.paramsList.indexOf(ULXs);
    if (position < 0) return;
    const count = this.subs.ULXs.length;
    this.setRegistrations(this.subs.paramsList.filter((_, index) => index !== position));
    if (this.subs.ULXs.length === count) return;
    // Nobody updates these any more, and one day they would be laid over a fresh answer.
    this.deleteULXsData([...this.data.keys()].filter(ULX => !this.followedIds.has(ULX)));
    this.liveULXs$.next(this.subs.ULXs);
  }

  setWSData(quotes: readonly WSULXDataItem[]) {
    // A batch may still hold quotes of instruments that have just been left.
    for (const quote of quotes) if (this.followedIds.has(quote.id)) this.data.set(quote.id, quote);
    this.wsDataItems$.next(quotes);
  }

  deleteULXsData(ULXs: ULXList) {
    for (const ULX of ULXs) this.data.delete(ULX);
  }

  getParamsListULXs(paramsList: readonly ULXList[]): ULX[] {
    return [...new Set(paramsList.flat())].sort();
  }

  private setRegistrations(paramsList: readonly ULXList[]) {
    const ULXs = this.getParamsListULXs(paramsList);
    this.subs = { paramsList, ULXs };
    this.followedIds = new Set([...ULXs, ...extendULXsList(ULXs)]);
  }

  private openSockets(ULXs: ULXList): Observable<WSULXDataItem> {
    const groups = this.splitULXs(ULXs);
    const lost = new Set(groups);
    const report = () => this.connection$.next(lost.size > 0 ? 'lost' : 'open');
    report();
    const streams = groups.map(group =>
      this.createWSStream(group, this.baseUrl, isOpen => {
        if (isOpen) lost.delete(group);
        else lost.add(group);
        report();
      }),
    );
    return merge(...streams);
  }

  private splitULXs(ULXs: ULXList): ULX[][] {
    const groups: ULX[][] = [];
    let length = Infinity;
    for (const ULX of ULXs) {
      length += ULX.length;
      if (length < this.URL_LENGTH_LIMIT) groups[groups.length - 1].push(ULX);
      else {
        groups.push([ULX]);
        length = ULX.length;
      }
    }
    return groups;
  }
}
