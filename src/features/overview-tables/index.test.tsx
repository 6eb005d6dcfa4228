import { createTestStore, readTexts, SHIMMER } from './testing/testTables';
import { render } from '@testing-library/react-native';
import { findUlmDataKeyResource } from '../../data/records/findUlmDataKeyResource';
import * as registry from '.';
import type { UITableViewEntry } from './createTableView';
import { RowsDataProvider } from './RowsDataProvider';

const OWN = 'eq-usfull';

const entries = Object.entries(registry).filter(([name]) => /^UI\w+TableView$/.test(name)) as [
  string,
  object,
][];
const families = entries.filter(([, entry]) => 'Keys' in entry) as [string, UITableViewEntry][];

/** Cells that show something other than a key's value, and a table that observes its rows. */
const DERIVED = /^(W52_RANGE_(LOW|HIGH)_DATE|keysWithValues)$/;

const show = (entry: unknown, props?: object) => {
  const { InitDataProvider, BindDataProvider, Template } = entry as UITableViewEntry;
  const { store, send } = createTestStore();
  const provider = InitDataProvider(store, OWN);
  BindDataProvider(provider, store, OWN);
  const draw = () => render(<Template dataProvider={provider} title="" {...props} />);
  return { provider, draw, send: (values?: Parameters<typeof send>[1]) => send(OWN, values) };
};

/** The texts that follow a label. */
const readAfter = (label: string, count = 1) => {
  const texts = readTexts();
  return texts.slice(texts.indexOf(label) + 1, texts.indexOf(label) + 1 + count).join(' ');
};

it('every cell has its key requested, and every key a resource', () => {
  for (const [name, entry] of families) {
    const { provider, draw, send } = show(entry);
    draw();
    send(Object.fromEntries(entry.Keys.map(key => [key, 1])));
    const dataIds = provider._observers.map(({ dataId }) => dataId).filter(id => !DERIVED.test(id));
    const hasRecords = provider instanceof RowsDataProvider;
    expect({
      name,
      hasCells: dataIds.length > 0,
      notRequested: hasRecords ? [] : dataIds.filter(id => !entry.Keys.includes(id)),
      withoutResource: entry.Keys.filter(key => !findUlmDataKeyResource(key)),
    }).toEqual({ name, hasCells: true, notRequested: [], withoutResource: [] });
  }
});

it.each([
  ['KeyStats', 'mkt', 2500, 'Market Capitalization', '2.50B'],
  ['KeyStats', 'f_so', 15634232000, 'Shares Outstanding', '15,634.23M'],
  ['KeyStats', 'volume', 48123456, 'Volume', '48,123,456'],
  ['KeyStats', 'relativeVolume', 1.234, 'Relative vs 10DAvg', '1.23x'],
  ['CapitalStructure', 'mkt', 994, 'Market Capitalization', '994.00M'],
  ['CapitalStructure', 'mkt', 995, 'Market Capitalization', '1.00B'],
  ['KeyFinancialsAndGrowth', 'f_ni-LTM', -5000, 'Net Income', '-5,000.00M'],
  ['KeyFinancialsAndGrowth', 'f_eps-LTM', 7.2, 'Diluted EPS (excl)', '7.20'],
  ['ValuationMetrics', 'peltm', -3.24, 'Price / Earnings', '-3.2x'],
  ['CompanyProfile', 'f_workers-annual', 649840, 'Employees', '649,840'],
  ['CompanyProfile', 'year_founded', '2007', 'Year Founded', '2007'],
  ['UpcomingEarnings', 'fest_estsales_rp_fq0', 94580, 'Revenue Estimates', '94.58B'],
  ['UpcomingEarnings', 'fest_esteps_rp_fq0', 0, 'EPS Estimates', '-'],
  ['EstimatedValuations', 'fest_esteps_rp_fy0', 0, 'EPS', '0.00'],
  ['AnalystPriceTarget', 'AVERAGE_PRICE_TARGET_CHG_PCT', -0.05, 'Return Potential', '-5.00%'],
  ['ETFKeyStats', 'f_etfshrs', 12.5, 'Shares Outstanding', '12.50M'],
  ['ETFFundFlow', 'ETF_FUND_FLOW_1W', 1250, '1 Week', '$1.25B'],
  ['ETFFundFlow', 'ETF_FUND_FLOW_1M', -84.747, '1 Month', '-$84.75M'],
  ['ETFFundFlow', 'f_aum', 1250, 'Total Assets (AUM)', '$1,250.00M'],
  ['MFKeyStats', 'mf_aggtna', 1234567890, 'Portfolio AUM', '1.23B'],
  ['MFKeyStats', 'mf_aggtna', 994990000, 'Portfolio AUM', '994.99M'],
  ['MFKeyStats', 'mf_shares_outstanding', 2e9, 'Shares Outstanding', '2.00B'],
  [
    'MFProfile',
    'mf_inception_date',
    { value: new Date(0), date: '1998-04-12' },
    'Inception',
    '1998-04-12',
  ],
])('%s: %s of %j stands as %s %s, notified or read', (family, key, value, label, text) => {
  const { draw, send } = show(Object.fromEntries(families)[`UI${family}TableView`]);
  const { unmount } = draw();
  send({ [key]: value });
  expect(readAfter(label)).toBe(text);
  unmount();
  draw();
  expect(readAfter(label)).toBe(text);
});

it('the next report follows its date and its status', () => {
  const { draw, send } = show(registry.UIUpcomingEarningsTableView);
  draw();
  expect(readAfter('Next Report')).toBe(SHIMMER);
  for (const [nextReportDate, text] of [
    [{ date: '2026-05-01', value: 'Estimated' }, 'Friday, May 1st 2026 (Estimated)'],
    [{ date: '2026-05-01', value: 'Confirmed' }, 'Friday, May 1st 2026 (Confirmed)'],
    [{ date: null, value: 'Estimated' }, '-'],
    [{ date: '2026-05-04', value: null }, 'Monday, May 4th 2026'],
    [null, '-'],
  ] as const) {
    send({ nextReportDate });
    expect(readAfter('Next Report')).toBe(text);
  }
});

it('the estimated valuation names its years when it is drawn', () => {
  const { draw, send } = show(registry.UIEstimatedValuationsTableView);
  const { unmount } = draw();
  send({
    fest_estsales_rp_fy0: { value: 1000, label: 'FY 2026' },
    fest_estsales_rp_fy1: { value: 1100, label: 'FY 2027' },
    fest_estsales_rp_fy2: null,
  });
  expect(readTexts().slice(0, 3)).toEqual([SHIMMER, SHIMMER, SHIMMER]);
  expect(readAfter('Sales', 3)).toBe('1.00B 1.10B -');
  unmount();
  draw();
  expect(readTexts().slice(0, 3)).toEqual(['FY 2026', 'FY 2027', '-']);
});

it('the price target takes a row only while its table is shown', () => {
  const { draw, send } = show(registry.UIAnalystPriceTargetTableView);
  send({ fest_estpt: 100 });
  draw();
  expect(readAfter('Average Price Target')).toBe(SHIMMER);
  send({ fest_estpt: 187.5 });
  expect(readAfter('Average Price Target')).toBe('187.50');
});

it('the portfolio has a row for each value of its own fund, and no other', () => {
  const { draw, send } = show(registry.UIMFPortfolioCharTableView);
  draw();
  send();
  expect(readTexts()).toEqual([]);
  send({ mf_pe: 18.4, mf_eps_5y: 6.85, mf_pb: 0, mf_ytm: null, mf_avg_quality: '' });
  expect(readTexts()).toEqual(['Price / Earnings', '18.40x', 'EPS 5Y CAGR', '6.85']);
  send({ mf_ytm: 4.97, mf_pe: 19, mf_eps_5y: null });
  send();
  expect(readTexts()).toEqual(['Average YTM', '4.97%', 'Price / Earnings', '19.00x']);
});

it('the related share classes keep their rows through answers without a list', () => {
  const { draw, send } = show(registry.UIMFProfileRSCTableView, { numberOfRows: 2 });
  draw();
  expect(readTexts()).toEqual(Array(6).fill(SHIMMER));
  send({ rel_ids: null });
  expect(readTexts().slice(0, 3)).toEqual(['-', '-', '-']);
  const arr = [
    { identifier: 'LEGFA', shareClass: 'A', value: 1027.1 },
    { identifier: 'LEGFI', shareClass: null, value: null },
  ];
  send({ rel_ids: { arr } });
  send({ rel_ids: null });
  expect(readTexts()).toEqual(['LEGFA', '1,027.1', 'Class: A Share', 'LEGFI', '-', '-']);
});
