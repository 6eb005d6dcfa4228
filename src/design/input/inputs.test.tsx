/*
 * Renders a form field with different props and checks its frame and marks at rest, with the focus
 * and after losing it. `look` reduces the drawn tree to a short text such as 'error, error mark',
 * which each row of the table states twice: at rest and focused.
 */
import '../../core/texts';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Icon } from '../icon/Icon';
import { ORIGINAL_THEME_INSTANCE as colors } from '../theme/colors';
import { FormInput, type FormInputProps } from './FormInput';

/**
 * Keyed by the colour's value, not its name. A frame of any other colour yields `undefined`, which
 * `join` writes as nothing, so the comparison fails.
 */
const FRAMES: Record<string, string> = {
  [colors['market-color-open-up']]: 'success',
  [colors['market-color-closed-down']]: 'error',
  [colors['text-primary']]: 'active',
  [colors['shade-active']]: 'at rest',
};
const MARKS: Record<string, string> = {
  faSolidCircleCheck: 'check',
  faSolidCircleExclamation: 'error mark',
  faSolidCircleXmark: 'clear control',
  faRegularEyeSlash: 'eye',
};

/** The colour of the frame and the mark at its right. */
const look = () => {
  // The search can meet one frame in several nodes, so only the first match counts.
  const frame = screen.root
    .findAll(node => StyleSheet.flatten(node.props.style)?.borderWidth === 1)
    .map(node => FRAMES[StyleSheet.flatten(node.props.style).borderColor]);
  const marks = screen.UNSAFE_queryAllByType(Icon).map(({ props }) => MARKS[props.icon]);
  return [frame[0], ...marks].join(', ');
};

// An empty error text differs from no error: the field is neither wrong nor successful. Focus
// hides the error look as well, except for the eye of a password.
it.each<[string, FormInputProps, string, string]>([
  ['no error given', {}, 'success, check', 'active, clear control'],
  ['an error text', { error: 'Wrong' }, 'error, error mark', 'active, clear control'],
  ['an error without text', { error: true }, 'error, error mark', 'active, clear control'],
  ['an empty error', { error: '' }, 'at rest', 'active, clear control'],
  ['a sound password', { type: 'password' }, 'success, check', 'active, eye'],
  [
    'a sound password that keeps its look',
    { type: 'password', showSuccessState: true },
    'success, check',
    'success, check',
  ],
  ['a wrong password', { type: 'password', error: 'Wrong' }, 'error, eye', 'active, eye'],
])('shows the state of a field: %s', (_, props, atRest, focused) => {
  render(<FormInput {...props} label="Name" />);
  const field = screen.getByLabelText('Name');
  expect(look()).toBe(atRest);
  fireEvent(field, 'focus');
  expect(look()).toBe(focused);
  // Looked up while the field has the focus: the error text must stay although the frame has
  // turned active.
  expect(!!screen.queryByText('Wrong')).toBe(props.error === 'Wrong');
  fireEvent(field, 'blur');
  expect(look()).toBe(atRest);
});
