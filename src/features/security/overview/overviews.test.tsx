/*
 * Checks the three overviews when they are first drawn after their page has opened, once with the
 * answer already there and once without it. A page makes its providers from the start, while the
 * overview itself mounts only on `draw`, so values that came in between must still be found.
 */
import { createTestStore, readTexts, SHIMMER } from '../../overview-tables/testing/testTables';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { EQUITY_TABLES, OverviewEquity } from './OverviewEquity';
import { ETF_TABLES, OverviewETF } from './OverviewETF';
import { MUTUAL_FUND_TABLES, OverviewMF } from './OverviewMF';
import { totalReturnPerformanceKeys } from './returns/totalReturns';
import { TestPage } from '../testing/TestPage';
import { useTableProviders } from './useTableProviders';

// The chart is a page of the service, and no part of these tests.
jest.mock('../../quotes/chart/WebGraph', () => ({ WebGraph: () => null }));

const OWN = 'xx-ownsec';

/**
 * The top 10 key holds a list, the others a single value. A 7 shown as a percentage reads 700.00%.
 */
const answerTo = (key: string) =>
  key === 'etf_topp_10'
    ? { arr: [{ ticker: 'USFL', tickerName: 'Valdale', weight: 0.1 }] }
    : { value: 7, date: '2026-05-01' };

const count = (text: string) => readTexts().filter(shown => shown === text).length;

// The return bars grow by the clock.
jest.useFakeTimers();

// The last column is the number of dashes expected before the answer.
describe.each([
  ['an equity', EQUITY_TABLES, OverviewEquity, 0],
  ['an ETF', ETF_TABLES, OverviewETF, 10],
  ['a fund', MUTUAL_FUND_TABLES, OverviewMF, 0],
])('the overview of %s, drawn later than its page', (_, tables, component, weights) => {
  const Overview = component as ComponentType<{ ULX: string; providers: unknown }>;
  const Page = ({ isDrawn }: { isDrawn: boolean }) => {
    // Runs also while nothing is drawn, so the providers are older than the overview.
    const providers = useTableProviders(tables, OWN);
    return isDrawn && <Overview ULX={OWN} providers={providers} />;
  };

  const openPage = () => {
    const { store, send } = createTestStore();
    // Made once for each opened page: a new component type at `draw` would mount everything
    // afresh.
    const App = ({ isDrawn = false }) => (
      <TestPage ULX={OWN} store={store}>
        <Page isDrawn={isDrawn} />
      </TestPage>
    );
    const { rerender } = render(<App />);
    send(OWN);
    return { send, draw: () => rerender(<App isDrawn />) };
  };

  it('is filled when the answer has come', () => {
    const { send, draw } = openPage();
    // The return bars' keys belong to no table, so they are added by hand.
    const keys = [
      ...Object.values(tables).flatMap(({ Keys }) => Keys),
      ...totalReturnPerformanceKeys,
    ];
    send(OWN, Object.fromEntries(keys.map(key => [key, answerTo(key)])));
    draw();
    expect([count(SHIMMER), count('-')]).toEqual([0, 0]);
    expect(readTexts()).toContain('700.00%');
  });

  it('shimmers before the answer, and claims of no value that it is missing', () => {
    openPage().draw();
    expect(count(SHIMMER)).toBeGreaterThan(25);
    expect(count('-')).toBe(weights);
  });
});
