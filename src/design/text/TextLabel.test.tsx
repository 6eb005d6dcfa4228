import { act, render, screen } from '@testing-library/react-native';
import { Dimensions, Platform } from 'react-native';

const writeTimes = (fontScale: number) =>
  act(() => Dimensions.set({ window: { width: 390, height: 844, scale: 3, fontScale } }));

it("gives a label of one line on Android the height of the system's large text", () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { TextLabel } = require('./TextLabel') as typeof import('./TextLabel');
  writeTimes(1);
  render(
    <>
      <TextLabel numberOfLines={1} size="L">
        Largely
      </TextLabel>
      <TextLabel maxFontSizeMultiplier={1.2} numberOfLines={1} size="L">
        A little
      </TextLabel>
    </>,
  );
  const label = screen.getByText('Largely');
  expect(label).toHaveStyle({ minHeight: 20, maxHeight: 20, lineHeight: 17 });
  writeTimes(1.5);
  expect(label).toHaveStyle({ minHeight: 30, maxHeight: 30, lineHeight: 17 });
  expect(screen.getByText('A little')).toHaveStyle({ minHeight: 24, maxHeight: 24 });
});
