import {
  BehaviorSubject,
  concat,
  defer,
  EMPTY,
  endWith,
  finalize,
  from,
  map,
  merge,
  mergeScan,
  type Observable,
  of,
  scan,
  Subject,
  Subscription,
  switchAll,
  switchMap,
  takeWhile,
  tap,
  zip,
} from 'rxjs';
import type { ULX } from '../../core/model/types';
import { ApiKeyDataLoader, type HoldingsRequest } from './ApiKeyDataLoader';
import { type ColumnValueService, WatchlistCustomColumnDataLoader } from './customColumnLoader';
import type { UlmDataRow } from './dataItems';
import type { FindResource } from './formulaInputs';
import {
  calculateFormulaResources,
  type FindValueFormat,
  type LoadMathFormula,
  needsMathFormula,
} from './formulaResources';
import { isFormulaResource, type UlmDataResource } from './keyResources';
import type { KeysApi } from './keysApi';
import type { LiveULXDataService } from './LiveULXDataService';
import { Reloads } from './reloads';
import {
  createUlmDataInnerParams,
  createUlmSeedData,
  getNewResources,
  mergeUlmDataItemsIntoMap,
  prepareUlmDataParams,
  type UlmDataRowMap,
} from './requestParams';
import type { UlmDataLoaderResponse, UlmDataParams } from './types';

export interface UlmDataProviderOptions {
  readonly keysApi: KeysApi;
  readonly liveULXDataService: LiveULXDataService;
  readonly loadMathFormula?: LoadMathFormula;
  /** The inputs of formulas, by key. */
  readonly findResource: FindResource;
  readonly findValueFormat: FindValueFormat;
  readonly watchlistCustomColumnDataService?: {
    getColumnValueService(source: unknown): ColumnValueService;
  };
}

/** Resources as callers look them up: null where the registry has none for a key. */
type WithUnknownResources<T extends { readonly resources: readonly UlmDataResource[] }> = Omit<
  T,
  'resources'
> & { readonly resources: readonly (UlmDataResource | null | undefined)[] };

type Load = (request: UlmDataParams) => Observable<UlmDataLoaderResponse>;
/** May register live interest at once; whatever is not consumed ends with the subscription. */
type Follow = (request: UlmDataParams, until: Subscription) => Observable<UlmDataLoaderResponse>;

const NO_REQUEST: UlmDataParams = { ULXs: [], resources: [] };

/** Each such column stays empty; the others load. */
const withoutUnknownResources = <T extends { readonly resources: readonly UlmDataResource[] }>(
  request: WithUnknownResources<T>,
): T => {
  const resources = request.resources.filter(resource => resource != null);
  const unknown = request.resources.length - resources.length;
  if (unknown) {
    console.warn(`[UlmDataProvider] ${unknown} of the requested keys have no resource`);
  }
  return { ...request, resources } as unknown as T;
};

const toRows = (rows: UlmDataRowMap) => [...rows.values()];

/**
 * Follows the latest answer, and ends when there is no more to follow. What follows an answer is set
 * up before the former one is left: instruments that both follow stay on their sockets.
 */
const followAnswers = <T, R extends object>(
  answers$: Observable<T>,
  follow: (answer: T, index: number) => Observable<R>,
): Observable<R> =>
  answers$.pipe(
    map((answer, index) => follow(answer, index).pipe(endWith(null))),
    switchAll(),
    takeWhile(value => value !== null),
  );

/** The entry of the data engine: requests in, lists of rows out. */
export class UlmDataProvider {
  /** The time of the last call for a reload. */
  private readonly reloadCalls$ = new BehaviorSubject(0);

  constructor(private readonly options: UlmDataProviderOptions) {
    options.liveULXDataService.missedQuotes$.subscribe(this.reload);
  }

  /**
   * Every running stream asks its present request again, until it is answered. Rows and quotes go on
   * meanwhile, and a failure reaches nobody. Calls that come together cause one load.
   */
  reload = () => this.reloadCalls$.next(Date.now());

  /** The rows of a request that changes: bare ones at once, then values, then each live batch. */
  loadULXsData = (
    requests$: Observable<WithUnknownResources<UlmDataParams>>,
  ): Observable<UlmDataRow[]> =>
    defer(() => {
      const loader = this.createLoader();
      return this.loadUlmDataResources(requests$, loader.loadULXs, loader.subscribeOnChanges);
    });

  loadStaticULXsData = (request: WithUnknownResources<UlmDataParams>) =>
    this.loadULXsData(of(request));

  /** The same with the values of the user's own columns. */
  loadWatchlistData = (
    source: unknown,
    requests$: Observable<WithUnknownResources<UlmDataParams>>,
  ): Observable<UlmDataRow[]> => {
    const { watchlistCustomColumnDataService } = this.options;
    if (!watchlistCustomColumnDataService) {
      throw new Error('"loadWatchlistData()" requires "watchlistCustomColumnDataService"');
    }
    return defer(() => {
      const keys = this.createLoader();
      const columns = new WatchlistCustomColumnDataLoader(
        watchlistCustomColumnDataService.getColumnValueService(source),
      );
      const load: Load = request =>
        zip(keys.loadULXs(request), columns.load(request)).pipe(
          map(([ofKeys, ofColumns]) => ({
            data: [...ofKeys.data, ...ofColumns.data],
            changedResources: request.resources,
          })),
        );
      const follow: Follow = (request, until) =>
        merge(keys.subscribeOnChanges(request, until), columns.subscribeOnChanges(request));
      return this.loadUlmDataResources(requests$, load, follow);
    });
  };

  /** A fund's holdings in the service's order, then each live batch. Asks for them at once. */
  loadStaticHoldingsULXData = (
    request: WithUnknownResources<HoldingsRequest>,
  ): Observable<UlmDataRow[]> => {
    const loader = this.createLoader();
    const holdings = withoutUnknownResources<HoldingsRequest>(request);
    const first$ = loader.loadHoldings(holdings);

    const follow = ({ data }: UlmDataLoaderResponse) => {
      const rows = mergeUlmDataItemsIntoMap(data);
      const registration = new Subscription();
      const live$ = loader.subscribeOnChanges(
        { ULXs: [...rows.keys()], resources: holdings.resources },
        registration,
      );
      const mergeRows = (current: UlmDataRowMap, response: UlmDataLoaderResponse) =>
        mergeUlmDataItemsIntoMap(response.data, current);
      return concat(of(rows), live$.pipe(scan(mergeRows, rows))).pipe(
        finalize(() => registration.unsubscribe()),
      );
    };
    return defer(() => {
      const reloaded$ = new Reloads(this.reloadCalls$).getAnswers(() =>
        loader.loadHoldings(holdings),
      );
      return followAnswers(concat(first$, reloaded$), follow).pipe(map(toRows));
    });
  };

  loadUlmDataResources = (
    requests$: Observable<WithUnknownResources<UlmDataParams>>,
    load: Load,
    follow: Follow,
  ): Observable<UlmDataRow[]> =>
    defer(() => {
      const { findResource, findValueFormat, loadMathFormula } = this.options;
      /** The last request that was answered, and the rows since. */
      let committed = NO_REQUEST;
      let rows: UlmDataRowMap = new Map();
      const reloads = new Reloads(this.reloadCalls$);
      /** Ends with the requests. Until then one without live values is still there for reloads. */
      const open$ = new Subject<never>();

      const run = (request: UlmDataParams): Observable<UlmDataRow[]> => {
        const params = prepareUlmDataParams(request, findResource);
        const { loadParams, deletedULXs, isFullReload } = createUlmDataInnerParams(
          params,
          committed,
        );
        const seed = createUlmSeedData(
          params.ULXs,
          isFullReload ? new Map() : withoutRows(rows, deletedULXs),
        );
        const addedFormulaKeys = getAddedFormulaKeys(params, committed);
        const registration = new Subscription();
        const register = () => (params.disableWSData ? EMPTY : follow(params, registration));
        const firstLive$ = register();

        const calculate = (
          response: UlmDataLoaderResponse,
          cache: UlmDataRowMap,
          added?: ReadonlySet<string>,
        ) =>
          calculateFormulaResources({
            params,
            response,
            cache,
            loadMathFormula,
            findValueFormat,
            addedFormulaKeys: added,
          });

        const loadAnswer = () => {
          const answer$ = load(loadParams);
          // An answer that counted while it waits for the library would be lost to the next request.
          return loadMathFormula && params.resources.some(needsMathFormula)
            ? from(loadMathFormula()).pipe(switchMap(() => answer$))
            : answer$;
        };

        const first$ = (isFullReload ? reloads.loadAll(loadAnswer) : defer(loadAnswer)).pipe(
          tap(() => {
            committed = params;
            rows = seed;
          }),
        );
        // A reload is a load of its own, after the request's: only that one may fail the stream.
        const answers$ = concat(
          first$,
          reloads.getAnswers(() => load(params)),
        );
        const loaded$ = followAnswers(answers$, (answer, index) => {
          // Followed anew, the last quotes are laid over a reload's answer, which may be older.
          const live$ = index ? register() : firstLive$;
          const added = index ? undefined : addedFormulaKeys;
          return concat(of({ answer, added }), live$.pipe(map(toResponse)), open$);
        }).pipe(
          mergeScan((current, { answer, added }) => calculate(answer, current, added), seed, 1),
          tap(current => {
            rows = current;
          }),
        );
        return concat(of(seed), loaded$).pipe(
          map(toRows),
          finalize(() => registration.unsubscribe()),
        );
      };
      return requests$.pipe(
        tap({ complete: () => open$.complete() }),
        // Not switchMap: a request is set up before the former one is left, as an answer is.
        map(request => run(withoutUnknownResources<UlmDataParams>(request))),
        switchAll(),
      );
    });

  private createLoader = () =>
    new ApiKeyDataLoader(this.options.keysApi, this.options.liveULXDataService);
}

const toResponse = (answer: UlmDataLoaderResponse) => ({ answer, added: undefined });

const withoutRows = (rows: UlmDataRowMap, ULXs: readonly ULX[]): UlmDataRowMap => {
  if (!ULXs.length) return rows;
  const left = new Map(rows);
  for (const ULX of ULXs) left.delete(ULX);
  return left;
};

/** A formula that was rewritten under its key counts, too: its values are those of the old text. */
const getAddedFormulaKeys = (params: UlmDataParams, committed: UlmDataParams) =>
  new Set(
    getNewResources(params, committed)
      .filter(isFormulaResource)
      .map(({ key }) => key),
  );
