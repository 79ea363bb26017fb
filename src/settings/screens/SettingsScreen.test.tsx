import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { KioskPassword } from '@/core/config/AppConfig';
import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { isUserKiosk, setUserKiosk } from '@/core/kiosk';
import { SET_USER_DATA } from '@/profile/userData/userDataSlice';
import { SettingsScreen } from './SettingsScreen';

it("lets a kiosk's user out with the code alone", async () => {
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: 7, isRunvikKiosk: true }));
  setUserKiosk(true);
  const toasts: unknown[] = [];
  AppEventBus.listen(TOAST, (toast) => toasts.push(toast));
  render(
    <Provider store={store}>
      <SettingsScreen />
    </Provider>,
  );
  const entry = screen.getByTestId('kioskExitCode');

  fireEvent.press(screen.getByTestId('settingScreenSignOut'));
  fireEvent.changeText(entry, '12345');
  fireEvent(entry, 'blur');
  expect(toasts).toHaveLength(1);
  expect(entry.props.value).toBe('');
  expect(store.getState().userData.userId).toBe(7);

  fireEvent.changeText(entry, KioskPassword);
  expect(isUserKiosk(true)).toBe(false);
  await waitFor(() => expect(store.getState().userData.userId).toBeNull());
});
