import 'react-native-gesture-handler/jestSetup';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, Text } from 'react-native';
import { Icon } from '../icon/Icon';
import { Carousel } from './Carousel';

it('reports each page it comes to rest on once', () => {
  const onPageChange = jest.fn();
  const draw = (pages: string[]) => (
    <Carousel
      initialPage={5}
      onPageChange={onPageChange}
      pages={pages}
      renderPage={page => <Text>{page}</Text>}
    />
  );
  const restOn = (page: number) =>
    fireEvent(screen.getByText('a'), 'momentumScrollEnd', {
      nativeEvent: { contentOffset: { x: page * Dimensions.get('window').width + 1 } },
    });
  const getCurrentDot = () =>
    screen.UNSAFE_queryAllByType(Icon).findIndex(dot => dot.props.textTheme === 'PrimaryColor');

  const { rerender } = render(draw(['a', 'b', 'c']));
  expect(onPageChange.mock.calls).toEqual([['c', 2]]);
  restOn(1);
  restOn(1);
  expect(onPageChange.mock.calls.slice(1)).toEqual([['b', 1]]);

  rerender(draw(['a', 'b', 'c', 'd', 'e']));
  restOn(4);
  rerender(draw(['a', 'b']));
  expect(getCurrentDot()).toBe(1);
  rerender(draw([]));
  expect(getCurrentDot()).toBe(-1);
  expect(onPageChange).toHaveBeenCalledTimes(3);
});
