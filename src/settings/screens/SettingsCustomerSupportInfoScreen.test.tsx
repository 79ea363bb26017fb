import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { SettingsCustomerSupportInfoScreen } from './SettingsCustomerSupportInfoScreen';

test('the links open the page with answers and a mail to support', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(true);
  render(<SettingsCustomerSupportInfoScreen />);
  for (const text of ['help.runvik.example', 'help@runvik.example']) {
    await act(async () => fireEvent.press(screen.getByText(text)));
  }
  expect(open.mock.calls).toEqual([
    ['https://help.runvik.example/questions'],
    ['mailto:help@runvik.example'],
  ]);
  jest.restoreAllMocks();
});
