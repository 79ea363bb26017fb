import { fireEvent, render, screen } from '@testing-library/react-native';
import CheckBox from './CheckBox';
import { CheckboxListItem } from './CheckboxListItem';

test('a check box starts with its given value, and then only taps change it', () => {
  const onChange = jest.fn();
  const { rerender } = render(<CheckBox checked onChange={onChange} />);
  const box = screen.getByRole('checkbox');
  expect(box).toBeChecked();
  fireEvent.press(box);
  expect(onChange).toHaveBeenLastCalledWith(false);
  rerender(<CheckBox checked onChange={onChange} />);
  expect(box).not.toBeChecked();
});

test('a list item shows the value that it is given, and ignores taps while disabled', () => {
  const onPress = jest.fn();
  const { rerender } = render(<CheckboxListItem itemText="Goalkeeper" onPress={onPress} />);
  const item = screen.getByRole('checkbox', { name: 'Goalkeeper' });
  fireEvent.press(item);
  expect(item).not.toBeChecked();
  rerender(<CheckboxListItem itemText="Goalkeeper" isSelected isDisabled onPress={onPress} />);
  fireEvent.press(item);
  expect(item).toBeChecked();
  expect(onPress).toHaveBeenCalledTimes(1);
});
