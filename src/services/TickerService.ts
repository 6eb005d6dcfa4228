import type { AxiosInstance } from 'axios';
import type { ULX } from '../core/types';
import { getServiceUrl, Service } from './environment';
import { apiRequestSecure } from './http';

export interface TickerSearchQuery {
  searchString: string;
  page: number;
  primaryOnly: boolean;
  category?: string;
}

export interface EstimatesQuery {
  id: ULX;
  currency: string;
  periodTypeId: number;
  startYear: number;
  endYear: number;
}

export class TickerService {
  static secureRequest: AxiosInstance;

  static ENDPOINTS = { search: '/tickers/search', estimates: '/fa/estimate-data' } as const;

  static init() {
    TickerService.secureRequest = apiRequestSecure(getServiceUrl(Service.API));
  }

  static search<T = Record<string, unknown>>(query: TickerSearchQuery) {
    return TickerService.secureRequest.post<{ data: T[] }>(TickerService.ENDPOINTS.search, query, {
      expectsList: 'data',
    });
  }

  /** Estimates against actuals. */
  static estimates<T = unknown>(query: EstimatesQuery) {
    return TickerService.secureRequest.post<T>(TickerService.ENDPOINTS.estimates, query);
  }
}
