/*
 * Drives the slice's subscriptions against a fake service and checks the state, the requests sent
 * and the open sockets. The quote box is asked first and without a currency; the overview's
 * request follows once that answer has told which currency to use. An overview therefore takes two
 * answer times, and several tests act in the gap between them. Time is faked, so each step is
 * reached by waiting an exact span.
 */
import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { rootActionCreators } from '../../core/store/rootState';
import { FakeSocket } from '../../data/engine/testing/fakeService';
import { securityAnalysisActionCreators } from './securityAnalysisSlice';
import { ANSWER_TIME, createSecurity, startSlice } from './testing/testSlice';

const {
  subscribeQuoteboxData,
  unsubscribeQuoteboxData,
  subscribeOverviewData,
  unsubscribeOverviewData,
} = securityAnalysisActionCreators;

/**
 * The first security leads to an overview in CAD. The second has no currency, and its overview
 * must be requested all the same, without one.
 */
const securities = {
  'eq-second': createSecurity('SCND', { t_u: 'CAD' }),
  'eq-nounit': createSecurity('NOUN', { t_u: null }),
};
/** As a page does it: the quote box tells the currency of the overview. */
const follow = (store: ReturnType<typeof startSlice>['store'], ULX: string) => {
  store.dispatch(subscribeQuoteboxData(ULX));
  store.dispatch(subscribeOverviewData({ ULX, keys: ['lastPrice', 'mkt'] }));
};
/**
 * The async variant lets promise callbacks run between the timers; otherwise awaited answers would
 * not have arrived when the state is read.
 */
const wait = (time: number) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('the quote box', () => {
  it('waits for its values, asks without a currency, and ends with its subscription', async () => {
    const { store, getSlice, requests } = startSlice(securities);
    store.dispatch(subscribeQuoteboxData('eq-second'));
    expect(getSlice()).toMatchObject({ quoteboxData: [], isLoadingQD: true });
    await wait(1000);
    expect(getSlice().isLoadingQD).toBe(false);
    expect(getSlice().quoteboxData[0]).toMatchObject({ ticker: { value: 'SCND' } });
    expect(requests.map(({ currency }) => currency)).toEqual([undefined]);
    expect(FakeSocket.open).toHaveLength(1);

    // Ending the subscription must empty the data and close the socket, which is given two seconds
    // for it.
    store.dispatch(unsubscribeQuoteboxData());
    await wait(2000);
    expect(getSlice().quoteboxData).toEqual([]);
    expect(FakeSocket.open).toHaveLength(0);
  });

  // Neither id is among the securities passed in. The row that comes back holds the id alone, and
  // the loading must end on it, or the page would wait forever.
  it.each(['eq-zzzzzz', '123:GENERATED'])('ends the loading of %s with a bare row', async id => {
    const { store, getSlice } = startSlice(securities);
    store.dispatch(subscribeQuoteboxData(id));
    await wait(ANSWER_TIME);
    expect(getSlice().quoteboxData).toEqual([{ id }]);
    expect(getSlice().isLoadingQD).toBe(false);
  });
});

describe('the overview', () => {
  it.each([
    ['eq-second', 'CAD'],
    ['eq-nounit', undefined],
  ])('of %s is loading while its row is bare, and comes in %s', async (id, currency) => {
    const { store, getSlice, requests } = startSlice(securities);
    follow(store, id);
    // After one answer time the quote box has its values and the overview's request is just under
    // way. Its bare row must not count as loaded.
    await wait(ANSWER_TIME);
    expect(getSlice().overviewData).toEqual([{ id }]);
    expect(getSlice().isLoadingOD).toBe(true);
    await wait(ANSWER_TIME);
    expect(getSlice().overviewData[0].lastPrice).toMatchObject({ value: 10 });
    expect(getSlice().isLoadingOD).toBe(false);
    expect(requests.map(request => request.currency)).toEqual([undefined, currency]);
  });

  it.each([
    ['it is unsubscribed', unsubscribeOverviewData()],
    ['the user signs out', rootActionCreators.clearAppState()],
  ])('asks nothing when %s before its currency is known', async (_, action) => {
    const { store, getSlice, requests } = startSlice(securities);
    follow(store, 'eq-second');
    // Half an answer time leaves the first request unanswered, so the currency is still unknown
    // when the action arrives.
    await wait(ANSWER_TIME / 2);
    store.dispatch(action);
    await wait(1000);
    // The one request is the quote box's. Its answer, due during the wait, must no longer set off
    // the overview's.
    expect(requests).toHaveLength(1);
    expect(getSlice().overviewData).toEqual([]);
  });
});

it('reports a failed load, and brings all when the network is back', async () => {
  // The listeners are collected so that the test can play the network itself. As with the real
  // library, adding one returns the function that removes it.
  const listeners = new Set<(state: NetInfoState) => void>();
  jest.mocked(NetInfo.addEventListener).mockImplementation(listener => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  const { store, getSlice, types, service } = startSlice(securities);
  service.isAway = true;
  follow(store, 'eq-second');
  await wait(1000);
  // Two subscriptions are running, yet the failure is to be reported once.
  expect(types.filter(type => type === 'CATCH_API_SECURE_ERROR')).toHaveLength(1);

  service.isAway = false;
  // Reports the network as gone and then as back, because it is the return that starts a new load.
  for (const isInternetReachable of [false, true]) {
    // The copy keeps the round to the listeners present at its start, as a call may add or remove
    // some.
    [...listeners].forEach(listener => listener({ isInternetReachable } as NetInfoState));
  }
  // The bare row of the new beginning is no answer either.
  expect(getSlice()).toMatchObject({ quoteboxData: [], isLoadingQD: true, isLoadingOD: true });
  // Long enough for both answers in a row, the quote box's and then the overview's.
  await wait(1000);
  expect(getSlice()).toMatchObject({ isLoadingQD: false, isLoadingOD: false });
});
