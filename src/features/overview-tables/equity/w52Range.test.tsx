import { createTestStore, readTexts, SHIMMER } from '../testing/testTables';
import { render } from '@testing-library/react-native';
import { UIW52RangeTableView } from './w52Range';

const ULX = 'eq-usfull';
const { InitDataProvider, BindDataProvider, Template } = UIW52RangeTableView;

const setUp = () => {
  const { store, send } = createTestStore();
  const provider = InitDataProvider(store, ULX);
  BindDataProvider(provider, store, ULX);
  return { send, draw: () => render(<Template dataProvider={provider} title="" />) };
};

const readValues = () => readTexts().filter((_, index) => index % 2);

const low52w = { value: 120, date: '2023-04-03' };
const high52w = { value: 200, date: '2023-12-01T00:00:00Z' };
const range = { low52w, high52w, chg52wLowPct: 0.25, chg52wHighPct: -0.25 };
const noRange = { low52w: null, high52w: { value: 200 }, chg52wLowPct: null, chg52wHighPct: null };

it('follows a live price to a new high, and writes its instant as a day', () => {
  const { send, draw } = setUp();
  draw();
  expect(readValues()).toEqual(Array(4).fill(SHIMMER));
  send(ULX, range);
  expect(readValues()).toEqual(['25.00%', '-25.00%', 'Apr 03 2023', 'Dec 01 2023']);
  send(ULX, {
    low52w,
    high52w: { value: 210, date: 1709672400000 },
    chg52wLowPct: 0.75,
    chg52wHighPct: 0,
  });
  expect(readValues()).toEqual(['75.00%', '0.00%', 'Apr 03 2023', 'Mar 05 2024']);
});

it('shows dashes without limits or dates, notified or read', () => {
  const { send, draw } = setUp();
  send(ULX, range);
  draw();
  send(ULX, noRange);
  expect(readValues()).toEqual(Array(4).fill('-'));
  draw();
  expect(readValues()).toEqual(Array(4).fill('-'));
});
