import type { ULX } from '../../core/model/types';
import { IdentifierRequestType, type KeyRequestDTO, VirtualKeyApiEnum } from './keyRequests';
import { extendULXsList, getVirtualItems, withVirtualULXsData } from './virtualRecords';
import type {
  KeyDataRecord,
  KeysRequestBody,
  KeysRequestId,
  KeysResponseBody,
} from './wireFormats';

interface Answer {
  readonly data: unknown;
}

/** What the engine needs of an HTTP client bound to the data service. */
export interface RestClient {
  get(path: string, config?: { params?: unknown }): Promise<Answer>;
  post(path: string, body?: unknown): Promise<Answer>;
  patch(path: string, body?: unknown): Promise<Answer>;
  put(path: string, body?: unknown): Promise<Answer>;
  delete(path: string, config?: { data?: unknown }): Promise<Answer>;
}

interface RequestFailure {
  message?: string;
  readonly response?: { readonly data?: { readonly message?: string } | null };
}

/** Gives bodies in place of answers, and every failure a message to read. */
export class ApiClient {
  constructor(private readonly client: RestClient) {}

  get = <T>(path: string, params?: unknown) => this.send<T>(this.client.get(path, { params }));
  post = <T>(path: string, body?: unknown) => this.send<T>(this.client.post(path, body));
  patch = <T>(path: string, body?: unknown) => this.send<T>(this.client.patch(path, body));
  put = <T>(path: string, body?: unknown) => this.send<T>(this.client.put(path, body));
  delete = <T>(path: string, data?: unknown) =>
    this.send<T>(this.client.delete(path, data === undefined ? undefined : { data }));

  private send = <T>(answer: Promise<Answer>): Promise<T> =>
    answer.then(this.getData<T>, this.getError);

  getData = <T>({ data }: Answer) => data as T;

  /** Fails with the same failure, so that its status and body can still be read. */
  getError = (failure: RequestFailure): never => {
    failure.message = failure.response?.data?.message ?? (failure.message || 'Undefined error');
    throw failure;
  };
}

const KEYS_PATH = '/keys';

/** The values of data keys, from the service. */
export class KeysApi extends ApiClient {
  /** The records by instrument, virtual ones and their components included. */
  fetchULXsKeyData = async (
    ULXs: readonly ULX[],
    keys: readonly KeyRequestDTO[],
    currency?: string,
  ): Promise<Readonly<Record<ULX, KeyDataRecord>>> => {
    const ids = extendULXsList(ULXs).map(id => ({ type: IdentifierRequestType.ULX, id }));
    const answer = await this.fetchKeysData(ids, keys, currency);
    return withVirtualULXsData(getVirtualItems(ULXs), keys)(answer).ULX;
  };

  /** The records by holding, in the service's order. */
  fetchHoldingsKeyData = async (
    fund: ULX,
    keys: readonly KeyRequestDTO[],
    currency?: string,
  ): Promise<Readonly<Record<string, KeyDataRecord>> | undefined> => {
    const asked = keys.filter(({ key }) => key !== VirtualKeyApiEnum.WEIGHT);
    const ids = [{ type: IdentifierRequestType.HOLDINGS, id: fund }];
    const answer = await this.fetchKeysData(ids, asked, currency);
    return answer?.holdings?.[fund];
  };

  fetchKeysData = (
    ids: readonly KeysRequestId[],
    keys: readonly KeyRequestDTO[],
    currency?: string,
  ) => {
    const body: KeysRequestBody = { ids, keys, ...(currency && { currency }) };
    return this.post<KeysResponseBody | null>(KEYS_PATH, body);
  };
}
