import type { ValueOf } from '../../../core/model/types';

/** The favourite ids of the charts of estimates against actuals. Nothing loads them. */
export const EstimateVsActualDataKey = {
  EST_VS_ACTUAL_SALES: 'estact-sales',
  EST_VS_ACTUAL_EBITDA: 'estact-ebitda',
  EST_VS_ACTUAL_EBIT: 'estact-ebit',
  EST_VS_ACTUAL_EPS: 'estact-eps',
  EST_VS_ACTUAL_EPS_GAAP: 'estact-epsgaap',
  PRICE_EARNINGS_REACTION: 'price-earnings-reaction',
  EST_VS_ACTUAL_SALES_SURPRISE: 'estact-sales-surprise',
  EST_VS_ACTUAL_EBITDA_SURPRISE: 'estact-ebitda-surprise',
  EST_VS_ACTUAL_EBIT_SURPRISE: 'estact-ebit-surprise',
  EST_VS_ACTUAL_EPS_SURPRISE: 'estact-eps-surprise',
  EST_VS_ACTUAL_EPS_GAAP_SURPRISE: 'estact-epsgaap-surprise',
} as const;
export type EstimateVsActualDataKey = ValueOf<typeof EstimateVsActualDataKey>;
