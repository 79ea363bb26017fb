import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import type { ReactTestInstance } from 'react-test-renderer';
import { ListSelectItem } from './ListSelectItem';

const genders = [
  { key: 'f', value: 'Women' },
  { key: 'm', value: 'Men' },
];
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 47, bottom: 34, left: 0, right: 0 },
};

const renderRow = (selectValue?: string) => {
  const onValueChange = jest.fn();
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ListSelectItem
        itemText="Gender"
        selectValue={selectValue}
        pickerItems={genders}
        onValueChange={onValueChange}
      />
    </SafeAreaProvider>,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Gender' }));
  return onValueChange;
};
const turnWheel = (value: string) =>
  fireEvent(screen.getAllByLabelText('Gender').at(-1) as ReactTestInstance, 'valueChange', value, 0);
const closeWheel = () => fireEvent.press(screen.getByText('Done'));

test('the wheel reports its last value once, when it closes', () => {
  const onValueChange = renderRow('Women');
  turnWheel('Men');
  turnWheel('Women');
  turnWheel('Men');
  expect(onValueChange).not.toHaveBeenCalled();
  closeWheel();
  expect(onValueChange.mock.calls).toEqual([['Men']]);
  expect(screen.getByText('Women')).toBeTruthy();
});

test.each(['Women', undefined])('a wheel closed on its old value, %s, reports nothing', (value) => {
  const onValueChange = renderRow(value);
  if (value) {
    turnWheel('Men');
    turnWheel(value);
  }
  closeWheel();
  expect(onValueChange).not.toHaveBeenCalled();
});
