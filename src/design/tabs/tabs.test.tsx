import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { FlatList, ScrollView, Text } from 'react-native';
import { Tabs } from './Tabs';
import { TabsContainer, type TabsContainerHandle } from './TabsContainer';

const getTabs = (...titles: string[]) => titles.map(title => ({ key: title, title }));
const getSelected = () => screen.getByRole('tab', { selected: true });

afterEach(() => jest.useRealTimers());

it('tells of each selection, and starts over with a new list', () => {
  const handle = createRef<TabsContainerHandle>();
  const onTabChange = jest.fn();
  const renderScene = (key: string) => <Text>page {key}</Text>;
  const draw = (tabs: ReturnType<typeof getTabs>) => (
    <TabsContainer
      ref={handle}
      lazy
      onTabChange={onTabChange}
      renderScene={renderScene}
      tabs={tabs}
    />
  );
  const tabs = getTabs('One', 'Two', 'Three');
  render(draw(tabs));
  expect(onTabChange.mock.calls).toEqual([['One', 0]]);
  expect(screen.queryByText('page Three')).toBeNull();

  act(() => handle.current?.jumpTo('Three'));
  expect(onTabChange).toHaveBeenLastCalledWith('Three', 2);
  screen.getByText('page Three');
  expect(handle.current).toMatchObject({ currentTab: 'Three', currentTabIndex: 2 });

  onTabChange.mockClear();
  act(() => handle.current?.jumpTo('Four'));
  screen.rerender(draw(tabs));
  expect(onTabChange).not.toHaveBeenCalled();

  screen.rerender(draw(getTabs('Only')));
  expect(onTabChange.mock.calls).toEqual([['Only', 0]]);
  expect(getSelected()).toHaveTextContent('Only');
  screen.rerender(draw([]));
  expect(screen.queryByRole('tab')).toBeNull();
});

it('scrolls once to its first selection, also when the row is measured before its tabs, as on phones', () => {
  jest.useFakeTimers();
  const layout = (x: number, width: number) => ({
    nativeEvent: { layout: { x, y: 0, width, height: 30 } },
  });
  const items = getTabs('One', 'Two', 'Three', 'Four');
  render(<Tabs items={items} selectedItemKey="Four" setSelectedItemKey={() => {}} />);
  const row = screen.UNSAFE_getByType(ScrollView);
  fireEvent(row, 'layout', layout(0, 250));
  fireEvent(row, 'contentSizeChange', 400, 30);
  screen.getAllByRole('tab').forEach((tab, i) => fireEvent(tab, 'layout', layout(100 * i, 100)));
  act(() => jest.runOnlyPendingTimers());
  const { scrollTo } = row.instance;
  expect(scrollTo).toHaveBeenLastCalledWith(expect.objectContaining({ x: 276 }));

  // Behind another screen a browser sees no tab. Back in sight, the row stays where it was.
  scrollTo.mockClear();
  const { onViewableItemsChanged } = screen.UNSAFE_getByType(FlatList).props;
  for (const viewableItems of [[], items]) onViewableItemsChanged({ viewableItems });
  act(() => jest.runOnlyPendingTimers());
  expect(scrollTo).not.toHaveBeenCalled();
});
