import { readTexts, SHIMMER } from '../testing/testTables';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useLayoutEffect } from 'react';
import { Text } from 'react-native';
import { TEXT, valueCell } from '../layoutBuilders';
import { RowsDataProvider } from '../RowsDataProvider';
import { TableContainer, type TableContainerProps } from './TableContainer';

class Names extends RowsDataProvider<string> {
  getData(_dataId: string, rowIndex = 0) {
    return this.data[rowIndex];
  }

  updateData(names: readonly string[]) {
    this.data = names;
    names.forEach((name, index) => this.notifyDataChanged('name', name, index));
  }
}

const layout = { hBlocks: [valueCell('', TEXT), valueCell('name', TEXT)] };

const Table = (props: Omit<TableContainerProps<string>, 'layout'>) => (
  <TableContainer
    columnHeaders={[{ title: '' }, { title: 'Name' }, {}]}
    emptyState={<Text>Empty</Text>}
    footerConfig={<Text>Footer</Text>}
    graphicConfig={<Text>Graphic</Text>}
    layout={layout}
    topBar={{ title: 'Title' }}
    {...props}
  />
);

const HEAD = ['Title', 'Graphic', 'Name', SHIMMER];

it.each([
  ['all rows', ['a', 'b'], {}, [...HEAD, 'a', 'b']],
  ['as many rows as it is told', ['a', 'b'], { numberOfRows: 1 }, [...HEAD, 'a']],
  ['its empty state without rows', [], {}, ['Title', 'Empty']],
  ['its empty state when told of no rows', ['a'], { numberOfRows: 0 }, ['Title', 'Empty']],
  ['no empty state while it loads', [], { isLoading: true }, HEAD],
])('a table shows %s', (_, names, props, texts) => {
  render(<Table dataProvider={new Names(names)} {...props} />);
  expect(readTexts()).toEqual([...texts, 'Footer']);
});

it('a long list begins with twenty rows', () => {
  const dataProvider = new Names(Array.from({ length: 500 }, (_, index) => `name ${index}`));
  render(<Table dataProvider={dataProvider} isLongList />);
  expect(dataProvider._observers).toHaveLength(20);
});

it('a row hands over its item, but not while the table loads', () => {
  const onBlockPress = jest.fn();
  const props = { dataProvider: new Names(['a', 'b']), onBlockPress };
  render(<Table {...props} isLoading />);
  fireEvent.press(screen.getByText('a'));
  screen.rerender(<Table {...props} />);
  fireEvent.press(screen.getByRole('button', { name: 'b' }));
  expect(onBlockPress.mock.calls).toEqual([['b']]);
});

it('the title is a heading, with a chevron only where there is more to view', () => {
  const onViewMore = jest.fn();
  const dataProvider = new Names([]);
  render(<Table dataProvider={dataProvider} />);
  screen.getByRole('heading', { name: 'Title' });
  expect(screen.queryByRole('button')).toBeNull();
  screen.rerender(<Table dataProvider={dataProvider} topBar={{ title: 'Title', onViewMore }} />);
  fireEvent.press(screen.getByRole('button'));
  expect(onViewMore).toHaveBeenCalledTimes(1);
});

it('cells stay with their first provider until they are removed', () => {
  const first = new Names(['a', 'b']);
  render(<TableContainer dataProvider={first} layout={layout} />);
  screen.rerender(<TableContainer dataProvider={new Names(['x', 'y'])} layout={layout} />);
  act(() => first.notifyDataChanged('name', 'no row'));
  act(() => first.notifyDataChanged('name', 'c', 1));
  expect(readTexts()).toEqual(['a', 'c']);
  screen.unmount();
  expect(first._observers).toEqual([]);
});

it('a cell shows a value that came between its first drawing and its observing', () => {
  const dataProvider = new Names(['old']);
  const Earlier = () => {
    useLayoutEffect(() => dataProvider.updateData(['new']), []);
    return null;
  };
  render(
    <TableContainer dataProvider={dataProvider} graphicConfig={<Earlier />} layout={layout} />,
  );
  expect(readTexts()).toEqual(['new']);
});
