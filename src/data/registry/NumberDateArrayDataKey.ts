/** Dated series: sparklines of the price and flows of a fund. */
export const NumberDateArrayDataKey = {
  SPARKLINE_1M: 'sparkline_1M',
  SPARKLINE_3M: 'sparkline_3M',
  SPARKLINE_6M: 'sparkline_6M',
  SPARKLINE_YTD: 'sparkline_YTD',
  SPARKLINE_1Y: 'sparkline_1Y',
  SPARKLINE_1M_ADJ: 'sparkline_1M_adj',
  SPARKLINE_3M_ADJ: 'sparkline_3M_adj',
  SPARKLINE_6M_ADJ: 'sparkline_6M_adj',
  SPARKLINE_YTD_ADJ: 'sparkline_YTD_adj',
  SPARKLINE_1Y_ADJ: 'sparkline_1Y_adj',
  FUND_FLOW_RANGE_1M: 'fund_flow_range_1M',
  FUND_FLOW_RANGE_3M: 'fund_flow_range_3M',
  FUND_FLOW_RANGE_6M: 'fund_flow_range_6M',
  FUND_FLOW_RANGE_YTD: 'fund_flow_range_YTD',
  FUND_FLOW_RANGE_1Y: 'fund_flow_range_1Y',
} as const;
