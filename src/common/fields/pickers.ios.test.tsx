import { Picker } from '@react-native-picker/picker';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { HalvornOnePicker } from 'ui-components';
import { showField } from '@/common/forms/testing/showField';
import SettingsPicker from '@/common/settingsList/SettingsPicker';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { reportedEvents } from '@/platform/memory/analyticsClient';
import { dismissDialog, shownDialog } from '@/platform/memory/systemDialog';
import DatePickerField from './DatePickerField';

const turnTo = (value: string | number) =>
  fireEvent(screen.UNSAFE_getByType(Picker), 'valueChange', value, 0);

const units = ['km', 'miles'].map((unit) => ({ key: unit, value: unit, label: unit }));

/** A settings row that goes back to "km" whenever its wheel closes. */
const Distance = ({ onModalClose }: { onModalClose: (closed: object) => void }) => {
  const [unit, setUnit] = useState('km');
  return (
    <SafeAreaProvider
      initialMetrics={{
        frame: { x: 0, y: 0, width: 390, height: 844 },
        insets: { top: 0, bottom: 0, left: 0, right: 0 },
      }}
    >
      <SettingsPicker
        heading="Distance"
        value={unit}
        metricType="distance"
        settings
        onValueChange={setUnit}
        onModalClose={(closed) => {
          onModalClose(closed);
          setUnit('km');
        }}
      >
        {units}
      </SettingsPicker>
    </SafeAreaProvider>
  );
};

test('a settings row reports the value chosen since its wheel was last opened, not an earlier one', () => {
  const onModalClose = jest.fn();
  render(<Distance onModalClose={onModalClose} />);
  fireEvent.press(screen.getByText('Distance'));
  turnTo('miles');
  fireEvent.press(screen.getByText('Done'));
  fireEvent.press(screen.getByText('Distance'));
  fireEvent.press(screen.getByText('Done'));
  expect(onModalClose.mock.calls).toEqual([
    [{ metricType: 'distance', newValue: 'miles' }],
    [{ metricType: 'distance', newValue: 'km' }],
  ]);
  expect(reportedEvents.map(({ title }) => title)).toEqual([
    'SettingsPicker: OpenModal: Distance',
    'SettingsPicker: CloseModal: Distance',
    'SettingsPicker: OpenModal: Distance',
    'SettingsPicker: CloseModal: Distance',
  ]);
});

test('offline, a settings row shows a warning and no wheel', () => {
  jest.spyOn(ConnectivityManager.getInstance(), 'isOfflineModeOn').mockReturnValue(true);
  reportedEvents.length = 0;
  render(<Distance onModalClose={jest.fn()} />);
  fireEvent.press(screen.getByText('Distance'));
  expect(shownDialog()?.title).toBe('Offline Mode');
  expect(screen.queryByText('Done')).toBeNull();
  expect(reportedEvents).toEqual([]);
  act(dismissDialog);
});

test('a picker box reports its choice when the wheel closes', () => {
  const onValueChange = jest.fn();
  const value = showField((field) => (
    <HalvornOnePicker
      {...field}
      list={[{ name: 'Ireland', value: 7 }]}
      placeholder="Country"
      onValueChange={onValueChange}
    />
  ));
  fireEvent.press(screen.getByRole('button'));
  turnTo(7);
  expect(screen.getByText('Ireland')).toBeTruthy();
  expect(onValueChange).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Done'));
  expect(onValueChange).toHaveBeenCalledWith(7);
  expect(value()).toBe(7);
});

test('the picked date is the day that the wheel shows', () => {
  const onClose = jest.fn();
  const value = showField((field) => (
    <DatePickerField
      {...field}
      input={{ ...field.input, value: String(field.input.value) }}
      heading="Date of birth"
      accessibilityLabel="born"
      placeholder="Choose"
      dateFormat="Do MMMM YYYY"
      onClose={onClose}
    />
  ));
  fireEvent.press(screen.getByText('Choose'));
  const wheel = screen.getByLabelText('Date of birth');
  expect(new Date(wheel.props.date).getHours()).toBe(12);
  const lateOnMayDay = new Date(2001, 4, 1, 23, 30);
  fireEvent(wheel, 'change', {
    nativeEvent: { timestamp: lateOnMayDay.getTime(), utcOffset: 0 },
  });
  expect(value()).toBeUndefined();
  fireEvent.press(screen.getByText('Confirm'));
  expect(value()).toBe('1st May 2001');
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Date of birth')).toBeTruthy();
});
