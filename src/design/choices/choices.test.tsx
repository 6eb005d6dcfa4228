import '../../core/texts';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SwitchSettingsRow } from '../settings/SwitchSettingsRow';
import { SelectorList } from '../slideUp/SelectorList';
import { Switch } from './Switch';

it('hands out the opposite value, and waits for its owner to move', () => {
  const onChange = jest.fn();
  render(<Switch on={false} onChange={onChange} />);
  fireEvent.press(screen.getByRole('switch'));
  expect(onChange.mock.calls).toEqual([[true]]);
  expect(screen.getByRole('switch')).not.toBeChecked();
  screen.rerender(<Switch loading on={false} onChange={onChange} />);
  fireEvent.press(screen.getByRole('switch'));
  screen.rerender(<Switch disabled on={false} onChange={onChange} />);
  fireEvent.press(screen.getByRole('switch'));
  expect(onChange).toHaveBeenCalledTimes(1);
});

it('lets the row take the press of a switch without a handler', () => {
  const onPress = jest.fn();
  render(<SwitchSettingsRow label="Alerts" on onPress={onPress} />);
  fireEvent.press(screen.getByLabelText('Alerts', { includeHiddenElements: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('switch', { checked: true })).toHaveTextContent('Alerts');
});

it.each([
  ['the first row without an active item', undefined, 'A'],
  ['the active one', { id: 'b', label: '' }, 'B'],
  ['none for an unknown one', { id: 'x', label: '' }, undefined],
])('marks %s', (_, activeItem, expected) => {
  const data = [
    { id: 'a', label: 'A' },
    { id: 'b', label: 'B' },
  ];
  render(<SelectorList activeItem={activeItem} data={data} onSelectItem={() => {}} />);
  const marked = screen.queryAllByRole('radio', { checked: true });
  expect(marked).toHaveLength(expected ? 1 : 0);
  if (expected) expect(marked[0]).toHaveTextContent(expected);
});
