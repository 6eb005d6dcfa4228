/*
 * Lists a large set of table columns as one flat array, built once when the module is loaded. The
 * keys are written as plain text and grouped by the pair of formats they share; each group is
 * turned into records, and the spreads join the groups. The order of the array is therefore that
 * of the groups, and within a group that of its keys. Several groups share a cell format and
 * differ only in the value format, so a new key belongs where both fit. Importers share this one
 * array and its objects.
 */
import { column } from './detailView';

/**
 * Takes the cell format first, while column wants it last, after the value format; both can be
 * strings, so a swap would pass the type check. The keys are split at any run of spaces and line
 * breaks, and trim keeps a list that begins on a new line from yielding an empty key. Each key
 * serves as the label too, and the period is null. So 'lastPrice high52w low52w' with
 * 'value/price' and '8.88' gives three records, the first with lastPrice as parentId, key and
 * label.
 */
const columns = (cellFormat: string, valueFormat: string | null, keys: string) =>
  keys
    .trim()
    .split(/\s+/)
    .map(key => column(key, key, null, valueFormat, cellFormat));

/** Every column that the picker offers, as the device stores it but for its labels. */
// prettier-ignore
export const ALL_COLUMNS = [
  ...columns('string/default', null, 'name sector industry'),
  ...columns('report/date', null, 'nextReportDate'),
  ...columns('value/ciq', '$888.8B', `
    mkt ev f_r-LTM f_r-quarterly f_r-annual f_ebitda-LTM f_ebitda-quarterly f_ebitda-annual
    f_ebit-LTM f_ebit-quarterly f_ebit-annual f_opinc-LTM f_opinc-quarterly f_opinc-annual
    pf_fcf-LTM pf_fcf-quarterly pf_fcf-annual`),
  ...columns('value/ciq', '8.88', `
    fest_est_ar_avg_no peg f_eps-LTM f_eps-quarterly f_eps-annual f_dps-LTM f_dps-quarterly
    f_dps-annual`),
  ...columns('value/ciq', '8.88%', `
    f_sip shareholder-yield dy dps-ltm-yield dy-ntm fcf-yld-ev-ltm f_roe-LTM f_roe-quarterly
    f_roe-annual f_roc-LTM f_roc-quarterly f_roc-annual f_gma-LTM f_gma-quarterly f_gma-annual
    f_ebm-LTM f_ebm-quarterly f_ebm-annual f_nm-LTM f_nm-quarterly f_nm-annual f_revg1y-LTM
    f_revg1y-quarterly f_revg1y-annual f_trcagr2-LTM f_trcagr2-quarterly f_trcagr2-annual
    f_trcagr3-LTM f_trcagr3-quarterly f_trcagr3-annual f_trcagr5-LTM f_trcagr5-quarterly
    f_trcagr5-annual f_trcagr7-LTM f_trcagr7-quarterly f_trcagr7-annual f_trcagr10-LTM
    f_trcagr10-quarterly f_trcagr10-annual f_ebitcagr1-LTM f_ebitcagr1-quarterly
    f_ebitcagr1-annual f_ebitcagr2-LTM f_ebitcagr2-quarterly f_ebitcagr2-annual f_ebitcagr3-LTM
    f_ebitcagr3-quarterly f_ebitcagr3-annual f_ebitcagr5-LTM f_ebitcagr5-quarterly
    f_ebitcagr5-annual f_ebitcagr7-LTM f_ebitcagr7-quarterly f_ebitcagr7-annual f_ebitcagr10-LTM
    f_ebitcagr10-quarterly f_ebitcagr10-annual f_ebitdacagr1-LTM f_ebitdacagr1-quarterly
    f_ebitdacagr1-annual f_ebitdacagr2-LTM f_ebitdacagr2-quarterly f_ebitdacagr2-annual
    f_ebitdacagr3-LTM f_ebitdacagr3-quarterly f_ebitdacagr3-annual f_ebitdacagr5-LTM
    f_ebitdacagr5-quarterly f_ebitdacagr5-annual f_ebitdacagr7-LTM f_ebitdacagr7-quarterly
    f_ebitdacagr7-annual f_ebitdacagr10-LTM f_ebitdacagr10-quarterly f_ebitdacagr10-annual
    f_epsg1y-LTM f_epsg1y-quarterly f_epsg1y-annual f_epscagr2-LTM f_epscagr2-quarterly
    f_epscagr2-annual f_epscagr3-LTM f_epscagr3-quarterly f_epscagr3-annual f_epscagr5-LTM
    f_epscagr5-quarterly f_epscagr5-annual f_epscagr7-LTM f_epscagr7-quarterly f_epscagr7-annual
    f_epscagr10-LTM f_epscagr10-quarterly f_epscagr10-annual`),
  ...columns('value/price', '8.88', 'lastPrice high52w low52w'),
  ...columns('value/chgPercent', '*8.88%', `
    today-change-pct chg52wHighPct chg52wLowPct post-market-price-pct pre-market-chg-price-pct
    chg1dPct chg5dPct chg1wPct chg1mPct chg3mPct chg6mPct chg1yPct chg3yPct chg5yPct chg10yPct
    chgMTDPct chgQTDPct chg2023Pct chg2022Pct chg2021Pct chg2020Pct chg2019Pct chg2018Pct
    chg1dPct_adj chg5dPct_adj chg1wPct_adj chg1mPct_adj chg3mPct_adj chg6mPct_adj chg1yPct_adj
    chg3yPct_adj chg5yPct_adj chg10yPct_adj chgMTDPct_adj chgQTDPct_adj chg2023Pct_adj
    chg2022Pct_adj chg2021Pct_adj chg2020Pct_adj chg2019Pct_adj chg2018Pct_adj 3yCAGR 5yCAGR
    10yCAGR 3yCAGR_adj 5yCAGR_adj 10yCAGR_adj fest_sales_cagr_1y fest_sales_cagr_2y
    fest_sales_cagr_3y fest_sales_cagr_4y fest_sales_cagr_5y fest_ebit_cagr_1y fest_ebit_cagr_2y
    fest_ebit_cagr_3y fest_ebit_cagr_4y fest_ebit_cagr_5y fest_ebitda_cagr_1y fest_ebitda_cagr_2y
    fest_ebitda_cagr_3y fest_ebitda_cagr_4y fest_ebitda_cagr_5y fest_eps_norm_cagr_1y
    fest_eps_norm_cagr_2y fest_eps_norm_cagr_3y fest_eps_norm_cagr_4y fest_eps_norm_cagr_5y`),
  ...columns('value/ciq', '8', 'volume'),
  ...columns('value/ciq', '8.8x', `
    relativeVolume peltm pe evebitdaltm evebitda evebitltm evebitntm pb evsltm evs pfcf-ltm`),
  ...columns('value/price', null, 'post_p pre_p'),
  ...columns('value/chg', null, 'post-market-chg-price pre-market-chg-price'),
];
