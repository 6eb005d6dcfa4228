/*
 * Guards how little an equity's overview draws again. It fills the page, then counts the texts
 * drawn after a quote that changes two values, and lastly sends an action of another slice, after
 * which the profiler must stay silent.
 */
import { createTestStore, readTexts } from '../../overview-tables/testing/testTables';
import { render } from '@testing-library/react-native';
import { type Component, Profiler } from 'react';
import { Text, type TextProps } from 'react-native';
import { moversActionCreators } from '../../movers/moversSlice';
import { EQUITY_TABLES, OverviewEquity } from './OverviewEquity';
import { TestPage } from '../testing/TestPage';
import { useTableProviders } from './useTableProviders';

// The chart is a page of the service, and no part of these tests.
jest.mock('../../quotes/chart/WebGraph', () => ({ WebGraph: () => null }));

jest.useFakeTimers();

const ULX = 'eq-usfull';
/**
 * Each key gets 5, so the second row can differ in just the two values it overrides.
 */
const values = Object.fromEntries(
  Object.values(EQUITY_TABLES).flatMap(({ Keys }) => Keys.map(key => [key, 5])),
);

const Page = () => <OverviewEquity ULX={ULX} providers={useTableProviders(EQUITY_TABLES, ULX)} />;

it('a quote draws only the cells that it changes, and an action of another slice nothing', () => {
  const { store, send, dispatch } = createTestStore();
  const onRender = jest.fn();
  render(
    <TestPage ULX={ULX} store={store}>
      <Profiler id="page" onRender={onRender}>
        <Page />
      </Profiler>
    </TestPage>,
  );
  send(ULX, values);
  expect(readTexts()).toContain('5.00x');

  // In tests a text is a class, so each drawing of one can be seen.
  const drawText = jest.spyOn(Text.prototype as Component<TextProps>, 'render');
  send(ULX, { ...values, volume: 48123456, relativeVolume: 1.234 });
  // The contexts are the text instances whose render ran. Those with other than a plain string as
  // children are left out.
  const drawn = drawText.mock.contexts
    .map(({ props }) => props.children)
    .filter(children => typeof children === 'string');
  // The labels and the unit belong to the changed cells, so they are drawn along with the numbers.
  expect(drawn).toEqual(['Volume', '48,123,456', 'Relative vs 10DAvg', '1.23', 'x']);

  onRender.mockClear();
  dispatch(moversActionCreators.updateMoversByETFData([]));
  expect(onRender).not.toHaveBeenCalled();
});
