import { act, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { DetailViewCell } from './DetailViewCell';

const writeTimes = (fontScale: number) =>
  act(() => Dimensions.set({ window: { width: 390, height: 844, scale: 3, fontScale } }));

it('keeps a value in the middle of its cell when the system changes its text size', () => {
  writeTimes(1);
  render(<DetailViewCell item={{ column: 'pe', tickerId: 'eq-usfull', value: 12.5 }} />);
  expect(screen.getByText('12.5')).toHaveStyle({ paddingVertical: 12 });
  writeTimes(1.5);
  expect(screen.getByText('12.5')).toHaveStyle({ paddingVertical: 8.5 });
});
