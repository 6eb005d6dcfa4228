import type { AxiosInstance } from 'axios';
import { hasRecordList, isRecordOrNone } from '../core/checks';
import type { ULX } from '../core/model/types';
import { getServiceUrl, Service } from './environment';
import { apiRequestSecure } from './http';

export interface TickerSearchRequest {
  searchString: string;
  page: number;
  primaryOnly: boolean;
  category?: string;
}

export interface EstimateDataRequest {
  id: ULX;
  currency: string | null;
  periodTypeId: number;
  startYear: number;
  endYear: number;
}

export interface EstimatePeriod {
  /** Its last day. */
  date: string;
  /** The fiscal year and quarter, then those of the calendar. */
  fy: number;
  fq: number;
  cy: number;
  cq: number;
  /** It has been reported. */
  actual?: boolean;
}

export interface EstimateDataResponse {
  dates?: Record<string, EstimatePeriod>;
  /** By data key, then by the keys of `dates`. */
  data?: Record<string, Record<string, number | null> | undefined>;
}

export class TickerService {
  static secureRequest: AxiosInstance;

  static ENDPOINTS = { search: '/tickers/search', estimates: '/fa/estimate-data' } as const;

  static init() {
    TickerService.secureRequest = apiRequestSecure(getServiceUrl(Service.API));
  }

  static search<T = Record<string, unknown>>(query: TickerSearchRequest) {
    return TickerService.secureRequest.post<{ data: T[] }>(TickerService.ENDPOINTS.search, query, {
      expects: hasRecordList('data'),
    });
  }

  /** Estimates against actuals. */
  static estimates(query: EstimateDataRequest) {
    return TickerService.secureRequest.post<EstimateDataResponse | null>(
      TickerService.ENDPOINTS.estimates,
      query,
      { expects: isRecordOrNone },
    );
  }
}
