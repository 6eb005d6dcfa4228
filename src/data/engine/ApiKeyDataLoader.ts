import { EMPTY, from, map, type Observable, of, type Subscription } from 'rxjs';
import type { ULX } from '../../core/model/types';
import { CommonMarketPriceKeysEnum as PriceKey } from '../keys/CommonMarketPriceKeysEnum';
import { EquityPerformancePriceKeysEnum } from '../keys/EquityPerformancePriceKeysEnum';
import type { UlmDataRow } from './dataItems';
import { convertToDate } from './dates';
import { KeyHandlerType } from './keyHandlerTypes';
import type { KeyRequestDTO } from './keyRequests';
import {
  getUlmDataKeyResourcesAPIKeyDTOs,
  isUlmDataKeyResource,
  type UlmDataKeyResource,
  type UlmDataResource,
} from './keyResources';
import { createUlmDataItemFromKeyResources } from './keyResourceValues';
import type { KeysApi } from './keysApi';
import { isLiveDataKeyResource, transformUlmDataWSItems } from './liveQuotes';
import type { LiveULXDataService } from './LiveULXDataService';
import { excludeGeneratedULXs } from './requestParams';
import type { UlmDataLoaderResponse, UlmDataParams } from './types';
import type { KeyDataRecord, KeyValueRecord, WSULXDataItem } from './wireFormats';

const ULXS_PER_REQUEST = 400;

/** The price series is always in the listing's own currency, so it is asked by itself. */
const isPriceRange = ({ key }: KeyRequestDTO) => key === EquityPerformancePriceKeysEnum.PRICE_RANGE;

export interface HoldingsRequest {
  /** The fund. */
  readonly ULX: ULX;
  readonly resources: readonly UlmDataResource[];
  readonly currency?: string;
  /** Also positions without an instrument, such as cash. */
  readonly includeGenerated?: boolean;
}

type LoadRequest = Pick<UlmDataParams, 'ULXs' | 'resources' | 'currency'>;
type Records = Readonly<Record<string, KeyDataRecord | null | undefined>>;

/** An answer that nobody waits for may fail unheard. */
const consume = <T>(answer: Promise<T>): Observable<T> => {
  answer.catch(() => undefined);
  return from(answer);
};

const split = <T>(list: readonly T[], size: number) =>
  Array.from({ length: Math.ceil(list.length / size) }, (_, i) =>
    list.slice(i * size, (i + 1) * size),
  );

const { LAST_PRICE, PRE_PRICE, POST_PRICE } = PriceKey;

const getTime = (price: unknown) => {
  const date = (price as KeyValueRecord | null | undefined)?.date;
  return (date && convertToDate(date)) || -Infinity;
};

const getLatestTime = (record: KeyDataRecord) =>
  Math.max(getTime(record[LAST_PRICE]), getTime(record[PRE_PRICE]), getTime(record[POST_PRICE]));

/** An answer can be newer than a quote that is still on its way: no price steps back in time. */
const isOutdated = (update: KeyDataRecord, known: KeyDataRecord) => {
  const time = getLatestTime(update);
  return time !== -Infinity && time < getLatestTime(known);
};

/** Their values build on every price there has been. */
const EXTREMES: ReadonlySet<KeyHandlerType> = new Set([
  KeyHandlerType.MIN_MAX_ITEM,
  KeyHandlerType.MIN_MAX_RANGE,
]);

type OwnRecord = Record<string, unknown>;

/** A short quote leaves values undefined; they must not turn loaded ones back to "loading". */
const updateRecord = (record: OwnRecord, update: KeyDataRecord) => {
  for (const field in update) if (update[field] !== undefined) record[field] = update[field];
};

/** Turns answers and live quotes into rows. Each stream of the provider has its own. */
export class ApiKeyDataLoader {
  /** The values as they came, by instrument. These records are the loader's own to change. */
  private ULXsKeysData = new Map<string, OwnRecord>();
  /** All entries ever handed out. Running extremes go on from here. */
  private readonly cache = new Map<string, UlmDataRow>();

  constructor(
    private readonly keysApi: KeysApi,
    private readonly liveULXDataService: LiveULXDataService,
  ) {}

  /** The requests go out at once; the answer counts when it is consumed. */
  loadULXs = ({ ULXs, resources, currency }: LoadRequest): Observable<UlmDataLoaderResponse> => {
    const keyResources = resources.filter(isUlmDataKeyResource);
    const requests = getUlmDataKeyResourcesAPIKeyDTOs(keyResources);
    if (!ULXs.length || !requests.length) return of({ data: [], changedResources: [] });

    const chunks = split(ULXs, ULXS_PER_REQUEST);
    const fetch = async (keys: readonly KeyRequestDTO[], inCurrency?: string): Promise<Records> => {
      const answers = await Promise.all(
        chunks.map(chunk => this.keysApi.fetchULXsKeyData(chunk, keys, inCurrency)),
      );
      return answers.length === 1 ? answers[0] : Object.assign({}, ...answers);
    };
    const priceRange = requests.filter(isPriceRange);
    const answer = Promise.all([
      fetch(
        requests.filter(request => !isPriceRange(request)),
        currency,
      ),
      priceRange.length ? fetch(priceRange) : {},
    ]);

    return consume(answer).pipe(
      map(([values, series]: [Records, Records]) =>
        this.updateCache({
          changedResources: keyResources,
          data: ULXs.map(id => {
            const known = this.ULXsKeysData.get(id);
            // Not a spread: each record would get a shape of its own, and be slow to read at every quote.
            const record: OwnRecord = Object.assign({}, known, series[id], values[id]);
            this.ULXsKeysData.set(id, record);
            return createUlmDataItemFromKeyResources(id, keyResources, record);
          }),
        }),
      ),
    );
  };

  loadHoldings = ({
    ULX: fund,
    resources,
    currency,
    includeGenerated,
  }: HoldingsRequest): Observable<UlmDataLoaderResponse> => {
    const keyResources = resources.filter(isUlmDataKeyResource);
    const requests = getUlmDataKeyResourcesAPIKeyDTOs(keyResources);
    return consume(this.keysApi.fetchHoldingsKeyData(fund, requests, currency)).pipe(
      map(answer => {
        const records = answer ?? {};
        const ids = Object.keys(records);
        this.ULXsKeysData = new Map(ids.map(id => [id, { ...records[id] }]));
        return this.updateCache({
          changedResources: keyResources,
          data: (includeGenerated ? ids : excludeGeneratedULXs(ids)).map(id =>
            createUlmDataItemFromKeyResources(id, keyResources, records[id]),
          ),
        });
      }),
    );
  };

  /**
   * A response for each batch of quotes. The instruments are registered at once, until the stream
   * ends or, should nobody consume it, until the given subscription does.
   */
  subscribeOnChanges = (
    { ULXs, resources }: Pick<UlmDataParams, 'ULXs' | 'resources'>,
    until?: Subscription,
  ): Observable<UlmDataLoaderResponse> => {
    const changedResources = resources.filter(isLiveDataKeyResource);
    const ids = excludeGeneratedULXs(ULXs);
    if (!ids.length || !changedResources.length) return EMPTY;

    const keyResources = changedResources.filter(isUlmDataKeyResource);
    const quotes$ = this.liveULXDataService.connect(ids);
    until?.add(() => this.liveULXDataService.removeULXs(ids));

    const extremes = keyResources.filter(({ handlerType }) => EXTREMES.has(handlerType));
    const toRow = (id: ULX, changed: readonly UlmDataKeyResource[]) => {
      const record = this.ULXsKeysData.get(id);
      const row = createUlmDataItemFromKeyResources(id, changed, record, this.cache.get(id));
      this.cache.set(id, row);
      return row;
    };
    const toRows = (quotes: readonly WSULXDataItem[]) => {
      const quoted = new Set<ULX>();
      for (const { id, data: update } of transformUlmDataWSItems(quotes)) {
        const record = this.ULXsKeysData.get(id) ?? { id };
        if (isOutdated(update, record)) continue;
        // All that lasts of a quote which the next one overtakes.
        if (quoted.has(id) && extremes.length) toRow(id, extremes);
        quoted.add(id);
        updateRecord(record, update);
        this.ULXsKeysData.set(id, record);
      }
      return Array.from(quoted, id => toRow(id, keyResources));
    };
    return quotes$.pipe(map(quotes => ({ changedResources, data: toRows(quotes) })));
  };

  updateCache = (response: UlmDataLoaderResponse): UlmDataLoaderResponse => {
    for (const row of response.data) {
      const known = this.cache.get(row.id);
      this.cache.set(row.id, known ? { ...known, ...row } : row);
    }
    return response;
  };
}
