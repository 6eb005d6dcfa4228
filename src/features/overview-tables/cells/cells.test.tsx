import { readTexts, SHIMMER } from '../testing/testTables';
import { fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import * as WebBrowser from 'expo-web-browser';
import { IS_LOADING } from '../../../core/model/format';
import { useTheme } from '../../../design/hooks/useTheme';
import { AMOUNT, DECIMAL, FRACTION, TEXT } from '../layoutBuilders';
import type { CellViewProps } from '../table/tableLayout';
import { CommonCellView } from './CommonCellView';
import { DateCellView } from './DateCellView';
import { DescriptionCellView } from './DescriptionCellView';
import { DiagonalCellView } from './DiagonalCellView';
import { IdentifierCellView } from './IdentifierCellView';
import { LinkCellView } from './LinkCellView';
import { NameCellView } from './NameCellView';
import { UIDisplayValue } from './UIDisplayValue';

jest.mock('expo-web-browser');

it.each<[CellViewProps['value'], CellViewProps, string]>([
  [994, AMOUNT, '994.00M'],
  [995, { ...AMOUNT, suffix: 'x' }, '1.00B'],
  [1004990, AMOUNT, '1,004.99B'],
  [-5000, AMOUNT, '-5,000.00M'],
  [-84.747, { ...AMOUNT, prefix: '$' }, '-$84.75M'],
  [-0.001, { ...DECIMAL, prefix: '$' }, '$0.00'],
  [0.0123, FRACTION, '1.23%'],
  [1234.125, {}, '1,234.125'],
  [0.07, { valueScale: 100 }, '7'],
  ['12.5', DECIMAL, '12.50'],
  ['n/a', { ...FRACTION, prefix: '$' }, 'n/a'],
  [NaN, DECIMAL, '-'],
  ['-', { ...AMOUNT, prefix: '$' }, '-'],
  ['2007', TEXT, '2007'],
  [649840, TEXT, '649,840'],
  ['2024-03-05', { format: 'date', dateFormat: 'MMM DD YYYY' }, 'Mar 05 2024'],
  [IS_LOADING, { format: 'blank' }, ''],
  [undefined, DECIMAL, SHIMMER],
])('%j with %j reads %j', (value, look, text) => {
  render(<CommonCellView {...look} value={value} />);
  expect(readTexts().join()).toBe(text);
});

it.each([
  [0.01, 'market-color-open-up'],
  [0, 'market-color-closed-down'],
  ['-', 'text-primary'],
] as const)('a coloured %j is drawn in %s', (value, name) => {
  const { colors } = renderHook(() => useTheme()).result.current.theme;
  render(<UIDisplayValue colored value={value} />);
  expect(screen.getByText(String(value))).toHaveStyle({ color: colors[name] });
});

it.each(
  Object.entries({
    DateCellView,
    DescriptionCellView,
    DiagonalCellView,
    IdentifierCellView,
    LinkCellView,
    NameCellView,
  }),
)('%s shimmers until it is loaded, and shows a missing value as a plain dash', (_, View) => {
  render(<View value={IS_LOADING} />);
  expect(new Set(readTexts())).toEqual(new Set([SHIMMER]));
  screen.rerender(<View value="-" />);
  expect(readTexts()).toEqual(['-']);
  expect(screen.queryByRole(/button|link/)).toBeNull();
});

it('a date cell takes epoch milliseconds', () => {
  render(<DateCellView value={new Date(2024, 2, 5, 16, 5).getTime()} />);
  expect(readTexts()).toEqual(['4:05 PM']);
});

it('a description folds to eight lines', () => {
  render(<DescriptionCellView value="Makes things." />);
  const getLimit = () => screen.getByText('Makes things.').props.numberOfLines;
  expect(getLimit()).toBe(8);
  fireEvent.press(screen.getByRole('button', { name: 'show more' }));
  expect(getLimit()).toBeUndefined();
  fireEvent.press(screen.getByRole('button', { name: 'show less' }));
  expect(getLimit()).toBe(8);
});

it.each([
  ['www.firm.example', 'https://www.firm.example'],
  ['httpfirm.example', 'https://httpfirm.example'],
  ['HTTP://firm.example', 'http://firm.example'],
  ['https://firm.example', 'https://firm.example'],
])('the website %s opens as %s', async (site, address) => {
  const open = jest
    .mocked(WebBrowser.openBrowserAsync)
    .mockResolvedValue({ type: 'cancel' as never });
  render(<LinkCellView value={site} />);
  fireEvent.press(screen.getByRole('link'));
  await waitFor(() => expect(open).toHaveBeenLastCalledWith(address, expect.anything()));
});
