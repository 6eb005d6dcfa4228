import {
  concat,
  defer,
  EMPTY,
  filter,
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
  switchMap,
  takeUntil,
  tap,
  zip,
} from 'rxjs';
import type { ULX } from '../../core/types';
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
import { isFormulaResource } from './keyResources';
import type { KeysApi } from './keysApi';
import type { LiveULXDataService } from './LiveULXDataService';
import {
  createUlmDataInnerParams,
  createUlmSeedData,
  getNewResources,
  mergeUlmDataItemsIntoMap,
  prepareUlmDataParams,
  type UlmDataRowMap,
} from './requestParams';
import type { UlmDataLoaderResponse, UlmDataParams, UlmDataResource } from './types';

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

/** The entry of the data engine: requests in, lists of rows out. */
export class UlmDataProvider {
  private readonly reload$ = new Subject<void>();

  constructor(private readonly options: UlmDataProviderOptions) {}

  /** Every running stream asks its present request again. Its rows stay until the answer. */
  reload = () => this.reload$.next();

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
    return this.followRequests(of(holdings), (_, isReload) =>
      (isReload ? loader.loadHoldings(holdings) : first$).pipe(switchMap(follow), map(toRows)),
    );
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

      const run = (request: UlmDataParams, isReload: boolean): Observable<UlmDataRow[]> => {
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
        const live$ = params.disableWSData ? EMPTY : follow(params, registration);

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
          const answer$ = load(isReload ? params : loadParams);
          // An answer that counted while it waits for the library would be lost to the next request.
          return loadMathFormula && params.resources.some(needsMathFormula)
            ? from(loadMathFormula()).pipe(switchMap(() => answer$))
            : answer$;
        };

        const loaded$ = defer(loadAnswer).pipe(
          switchMap(answer => {
            committed = params;
            rows = seed;
            return concat(of({ answer, added: addedFormulaKeys }), live$.pipe(map(toResponse)));
          }),
          mergeScan((current, { answer, added }) => calculate(answer, current, added), seed, 1),
          tap(current => {
            rows = current;
          }),
        );
        return concat(isReload ? EMPTY : of(seed), loaded$).pipe(
          map(toRows),
          finalize(() => registration.unsubscribe()),
        );
      };
      return this.followRequests(
        requests$.pipe(map(request => withoutUnknownResources<UlmDataParams>(request))),
        run,
      );
    });

  private createLoader = () =>
    new ApiKeyDataLoader(this.options.keysApi, this.options.liveULXDataService);

  /**
   * Runs the latest request, and the present one again at each reload. A run is set up before the
   * former one ends: instruments that both follow stay on their sockets.
   */
  private followRequests = <T, R>(
    requests$: Observable<T>,
    run: (request: T, isReload: boolean) => Observable<R>,
  ): Observable<R> =>
    defer(() => {
      let present: { readonly request: T } | undefined;
      let isOpen = true;
      let isRunning = false;
      const done$ = new Subject<void>();
      const endWhenDone = () => {
        if (!isOpen && !isRunning) done$.next();
      };
      const start = (request: T, isReload: boolean) => {
        present = { request };
        isRunning = true;
        return run(request, isReload);
      };
      return merge(
        // First: a request that asks for nothing is done while it is being taken up.
        this.reload$.pipe(
          takeUntil(done$),
          filter(() => present !== undefined),
          map(() => start(present!.request, true)),
        ),
        requests$.pipe(
          map(request => start(request, false)),
          tap({
            complete: () => {
              isOpen = false;
              endWhenDone();
            },
          }),
        ),
      ).pipe(
        switchMap(running$ =>
          running$.pipe(
            tap({
              complete: () => {
                isRunning = false;
                endWhenDone();
              },
            }),
          ),
        ),
      );
    });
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
