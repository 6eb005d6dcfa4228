import type { AxiosInstance } from 'axios';
import { isRecordOrNone } from '../core/checks';
import type { ULX } from '../core/model/types';
import { getServiceUrl, Service } from './environment';
import { apiRequest, apiRequestSecure } from './http';

type TickerRecord = Record<string, unknown>;

export class DataService {
  static request: AxiosInstance;
  static secureRequest: AxiosInstance;

  static ENDPOINTS = { data: '/keys', config: '/config' } as const;

  static init() {
    const url = getServiceUrl(Service.DATA);
    DataService.request = apiRequest(url);
    DataService.secureRequest = apiRequestSecure(url, isRecordOrNone);
  }

  static getTickersData(ULXs: ULX[], keys: string[]) {
    return DataService.secureRequest.post<{ ULX?: Record<ULX, TickerRecord> } | null>(
      DataService.ENDPOINTS.data,
      { ids: ULXs.map(id => ({ id, type: 'ULX' })), keys: keys.map(key => ({ key })) },
    );
  }

  static async getTickerData(ULX: ULX, keys: string[]): Promise<TickerRecord | undefined> {
    const { data } = await DataService.getTickersData([ULX], keys);
    return data?.ULX?.[ULX];
  }

  static async getTickerKey(ULX: ULX, key: string): Promise<unknown> {
    return (await DataService.getTickerData(ULX, [key]))?.[key];
  }

  /** A configuration document, such as "app-version-allowlist". Needs no user. */
  static getConfig<T = unknown>(name: string) {
    return DataService.request.post<T>(`${DataService.ENDPOINTS.config}/${name}`);
  }
}
