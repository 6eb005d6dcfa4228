import { createTestStore, readTexts, SHIMMER } from './testing/testTables';
import { act, render } from '@testing-library/react-native';
import { securityAnalysisActionCreators } from '../security/securityAnalysisSlice';
import { createTableView } from './createTableView';
import { DECIMAL, valueCell } from './layoutBuilders';

const OWN = 'eq-usfull';
const keys = ['a', 'b', 'c'];
const { InitDataProvider, BindDataProvider, Template } = createTableView(
  { layout: { hBlocks: keys.map(key => valueCell(key, DECIMAL)) } },
  keys,
);

const setUp = () => {
  const testStore = createTestStore();
  const provider = InitDataProvider(testStore.store, OWN);
  return {
    ...testStore,
    bind: () => BindDataProvider(provider, testStore.store, OWN),
    draw: () => render(<Template dataProvider={provider} title="" />),
  };
};

it('tells a value that is missing from one that is on its way', () => {
  const { send, bind, draw } = setUp();
  bind();
  send(OWN);
  draw();
  expect(readTexts()).toEqual([SHIMMER, SHIMMER, SHIMMER]);
  send(OWN, { a: 1, b: null });
  expect(readTexts()).toEqual(['1.00', '-', SHIMMER]);
  send(OWN, { a: { value: null }, b: 0, c: NaN });
  expect(readTexts()).toEqual(['-', '0.00', '-']);
});

it('answers late cells from the row it holds, where 0 is no value', () => {
  const { send, bind, draw } = setUp();
  bind();
  send(OWN, { a: 1, b: 0, c: null });
  draw();
  expect(readTexts()).toEqual(['1.00', '-', '-']);
});

it('hands over what came before the binding, and nothing after its end', () => {
  const { send, bind, draw } = setUp();
  draw();
  send(OWN, { a: 1, b: 2, c: 3 });
  act(() => bind()());
  send(OWN, { a: 4, b: 5, c: 6 });
  expect(readTexts()).toEqual(['1.00', '2.00', '3.00']);
});

it('keeps its figures through empty lists, bare rows and rows of other securities', () => {
  const { store, send, dispatch, bind, draw } = setUp();
  bind();
  draw();
  send(OWN, { a: 1, b: 2, c: 3 });
  dispatch(securityAnalysisActionCreators.unsubscribeOverviewData());
  send('eq-losses', { a: 7, b: 8, c: 9 });
  expect(InitDataProvider(store, OWN).data).toEqual([]);
  send(OWN);
  expect(readTexts()).toEqual(['1.00', '2.00', '3.00']);
});
