import { Picker } from '@react-native-picker/picker';
import { fireEvent, screen } from '@testing-library/react-native';
import { HalvornOnePicker } from 'ui-components';
import { showField } from '@/common/forms/testing/showField';
import { mustChooseCountry, pickerHeader } from '@/common/forms/validators';
import { HEADING_KEY } from '@/core/reference/pickerItems';
import SetupPicker from './SetupPicker';

const choose = (value: string | number) =>
  fireEvent(screen.UNSAFE_getByType(Picker), 'valueChange', value, 0);

/** Finds the text under the invisible picker. It is hidden from screen readers, which read the picker instead. */
const shown = (text: string) => screen.getByText(text, { includeHiddenElements: true });

test('a picker box reports each choice at once, and warns when it is emptied again', () => {
  const onValueChange = jest.fn();
  const value = showField(
    (field) => (
      <HalvornOnePicker
        {...field}
        list={[{ name: 'Ireland', value: 7 }]}
        placeholder="Country"
        onValueChange={onValueChange}
      />
    ),
    { validate: [mustChooseCountry] },
  );
  choose(7);
  expect(onValueChange).toHaveBeenLastCalledWith(7);
  expect(value()).toBe(7);
  expect(shown('Ireland')).toBeTruthy();
  choose('');
  expect(shown('Country')).toBeTruthy();
  expect(screen.getByText(mustChooseCountry('', {}) ?? '')).toBeTruthy();
});

test('zero counts as a choice only where it is allowed, and the heading never does', () => {
  const sessionTypes = [
    { key: 'heading', value: HEADING_KEY, label: 'Select Session Type' },
    { key: 0, value: 0, label: 'Training' },
    { key: 1, value: 1, label: 'Match' },
  ];
  const show = (allowZeroAsValidValue: boolean) =>
    showField(
      (field) => (
        <SetupPicker
          {...field}
          heading="TYPE"
          textPlaceholder="Choose one"
          showLabelAsDisplayValue
          allowZeroAsValidValue={allowZeroAsValidValue}
        >
          {sessionTypes}
        </SetupPicker>
      ),
      { initial: HEADING_KEY, validate: [pickerHeader] },
    );

  const value = show(true);
  expect(screen.queryByText('This field is required')).toBeNull();
  choose(0);
  expect(value()).toBe(0);
  expect(shown('Training')).toBeTruthy();
  choose(HEADING_KEY);
  expect(shown('Choose one')).toBeTruthy();
  expect(screen.getByText('This field is required')).toBeTruthy();

  screen.unmount();
  show(false);
  choose(0);
  expect(shown('Choose one')).toBeTruthy();
});
