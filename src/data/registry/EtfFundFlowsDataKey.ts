/** What flowed into a fund over a time frame. */
export const EtfFundFlowsDataKey = {
  ETF_FUND_FLOW_1W: 'ETF_FUND_FLOW_1W',
  ETF_FUND_FLOW_1M: 'ETF_FUND_FLOW_1M',
  ETF_FUND_FLOW_3M: 'ETF_FUND_FLOW_3M',
  ETF_FUND_FLOW_6M: 'ETF_FUND_FLOW_6M',
  ETF_FUND_FLOW_YTD: 'ETF_FUND_FLOW_YTD',
  ETF_FUND_FLOW_1Y: 'ETF_FUND_FLOW_1Y',
} as const;
