import { render } from '@testing-library/react-native';
import { Icon } from '../icon/Icon';
import { styleGenerator } from '../styleGenerator';
import { MIDNIGHT_THEME_INSTANCE, ORIGINAL_THEME_INSTANCE } from '../theme/colors';
import { getChangeDirection, getInputState, getNextSize } from './derive';
import { FontAwesomeIcons } from './fontAwesomeIcons';
import {
  getFlexPadding,
  getFlexRadius,
  getHeight,
  getPaddings,
  getTextColor,
  TextTheme,
} from './tokens';

it('gives both themes the same colours by name', () => {
  const names = Object.keys(ORIGINAL_THEME_INSTANCE);
  expect(Object.keys(MIDNIGHT_THEME_INSTANCE)).toEqual(names);
  for (const textTheme of Object.values(TextTheme)) {
    const { color } = getTextColor(MIDNIGHT_THEME_INSTANCE, textTheme);
    expect(typeof color).toBe(textTheme === 'Inherit' ? 'undefined' : 'string');
  }
});

it('has a drawing for every icon name', () => {
  for (const icon of Object.values(FontAwesomeIcons)) {
    const { toJSON, unmount } = render(<Icon icon={icon} size="HERO" color="red" />);
    const drawn = JSON.stringify(toJSON());
    expect(drawn).toMatch(/"d":"[Mm]/);
    expect(drawn).toContain('"width":64');
    unmount();
  }
});

it.each([
  ['padding of two values', getFlexPadding([4, 8]), { paddingVertical: 4, paddingHorizontal: 8 }],
  [
    'padding of four values',
    getFlexPadding([1, 2, 3, 4]),
    { paddingTop: 1, paddingRight: 2, paddingBottom: 3, paddingLeft: 4 },
  ],
  [
    'radius of the top, then of the bottom corners',
    getFlexRadius([6, 0]),
    {
      borderTopLeftRadius: 6,
      borderTopRightRadius: 6,
      borderBottomRightRadius: 0,
      borderBottomLeftRadius: 0,
    },
  ],
  ['no padding is an explicit zero', getPaddings('L').None, { padding: 0 }],
  ['a fixed height', getHeight('M').Button, { minHeight: 40, maxHeight: 40 }],
  [
    'merged tokens',
    styleGenerator({ defaultStyle: {}, size: 'M', lineHeight: 'Standard', padding: 'Both' }),
    { fontSize: 13, lineHeight: 18, paddingHorizontal: 8 },
  ],
  [
    'no line height or padding without a size',
    styleGenerator({ defaultStyle: {}, lineHeight: 'Standard', padding: 'Both' }),
    {},
  ],
])('turns tokens into styles: %s', (_, style, expected) => expect(style).toEqual(expected));

it('derives tokens from data', () => {
  expect([getNextSize('M'), getNextSize('XXXL', 3), getNextSize('S', -1)]).toEqual([
    'L',
    'XXXXL',
    'XS',
  ]);
  expect([getNextSize('XS', -1), getNextSize('XXS'), getNextSize('HERO', -2)]).toEqual([
    'XS',
    'XXS',
    'HERO',
  ]);
  expect([0, 2.5, -1, null, 'n/a'].map(change => getChangeDirection(change))).toEqual([
    'unchanged',
    'up',
    'down',
    'down',
    'down',
  ]);
  expect([0, 2.5, -1].map(change => getChangeDirection(change, true))).toEqual([
    'unchanged',
    'down',
    'up',
  ]);
  expect(['Wrong', true, undefined, '', false, null].map(getInputState)).toEqual([
    'Error',
    'Error',
    'Success',
    'Default',
    'Default',
    'Default',
  ]);
});
