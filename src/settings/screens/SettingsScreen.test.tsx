import { Picker } from '@react-native-picker/picker';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { RequestFailure } from '@/core/api/answers/RequestFailure';
import { UPDATE_USER_METRICS } from '@/core/api/endpoints';
import { KioskPassword } from '@/core/config/AppConfig';
import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { isUserKiosk, setUserKiosk } from '@/core/kiosk';
import { changeCurrentSession } from '@/core/session/session';
import type { ActiveUserRecord } from '@/core/user/ActiveUserRecord';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { UserTypes } from '@/core/userTypes';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { FLASH_PROGRESS, FLASH_SILENT } from '@/pod/link/flashSlice';
import { LOAD_POD_FAIL } from '@/pod/podActions';
import { player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { SettingsScreen } from './SettingsScreen';

const show = (user: Partial<ActiveUserRecord> = {}) => {
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: player.userId, playerId: player.playerId, ...user }));
  setUserKiosk(user.isRunvikKiosk ?? false);
  render(
    <Provider store={store}>
      <SettingsScreen />
    </Provider>,
  );
  return store;
};

afterEach(() => setUserKiosk(false));

it('signs out of a kiosk only with the code', async () => {
  const store = show({ isRunvikKiosk: true });
  const toasts: unknown[] = [];
  AppEventBus.listen(TOAST, (toast) => toasts.push(toast));
  const entry = screen.getByTestId('kioskExitCode');

  fireEvent.press(screen.getByTestId('settingScreenSignOut'));
  fireEvent.changeText(entry, '12345');
  fireEvent(entry, 'blur');
  expect(toasts).toHaveLength(1);
  expect(entry.props.value).toBe('');
  expect(store.getState().userData.userId).toBe(player.userId);

  fireEvent.changeText(entry, KioskPassword);
  expect(isUserKiosk(true)).toBe(false);
  await waitFor(() => expect(store.getState().userData.userId).toBeNull());
});

it('lets nobody sign out while their pod gets new firmware, and says why', async () => {
  const store = show();
  await screen.findByText('Try again');
  const signOut = () => fireEvent.press(screen.getByTestId('settingScreenSignOut'));
  act(() => {
    store.dispatch(FLASH_PROGRESS(35));
  });
  signOut();
  expect(shownDialog()).toMatchObject({ title: 'Update in progress' });
  act(() => answerDialog('OK'));
  expect(store.getState().userData.userId).toBe(player.userId);

  // A pod that may never answer again must not prevent the sign-out.
  act(() => {
    store.dispatch(FLASH_SILENT());
  });
  signOut();
  await waitFor(() => expect(store.getState().userData.userId).toBeNull());
});

const PASSWORD = 'Change Password';
const UNITS = 'Metrics & Units';
const SPORT = 'My Sport';
const DEBUG = 'Debug Screen';
const PRIVACY = 'Data and Privacy';
const MANAGED = 'Your team manages this account.';

it.each<[string, Partial<ActiveUserRecord>, string[]]>([
  ['a player', {}, [PASSWORD, SPORT, UNITS, PRIVACY]],
  ['a user of a social sign-in', { isSocialSignIn: true }, [SPORT, UNITS, PRIVACY]],
  ['a user of the demo', { isDemo: true }, [SPORT, UNITS, PRIVACY]],
  ['a kiosk', { isRunvikKiosk: true }, [SPORT, PRIVACY]],
  [
    'a player managed by a team',
    { userType: UserTypes.STRIVON_TEAMSUB },
    [PASSWORD, UNITS, PRIVACY, MANAGED],
  ],
  ['a tester', { isRunvikDebugEnabled: true }, [PASSWORD, SPORT, UNITS, DEBUG, PRIVACY]],
])('shows %s the settings that they may change', async (_who, user, expected) => {
  show(user);
  const shown = [PASSWORD, SPORT, UNITS, DEBUG, PRIVACY, MANAGED].filter((text) => screen.queryByText(text));
  expect(shown).toEqual(expected);
  // The units cannot load, since this test has no server.
  if (shown.includes(UNITS)) {
    await screen.findByText('Try again');
  }
});

it('does not offer the shop to a user whose pod could not be loaded', () => {
  const store = show();
  expect(screen.getByText('Visit Store')).toBeTruthy();
  act(() => {
    store.dispatch(LOAD_POD_FAIL(new RequestFailure('unreachable')));
  });
  expect(screen.getByText("Couldn't load your pod")).toBeTruthy();
  expect(screen.queryByText('Visit Store')).toBeNull();
});

it('shows the former unit and an alert when a new one could not be saved', async () => {
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  show();
  const distance = () =>
    screen.UNSAFE_getAllByType(Picker).find(({ props }) => props.testID === 'distanceMetricPicker');
  await waitFor(() => expect(distance()?.props.selectedValue).toBe('Km'));

  server.answerNext(UPDATE_USER_METRICS, 500, 500);
  act(() => distance()?.props.onValueChange('mi', 1));
  expect(distance()?.props.selectedValue).toBe('mi');
  await waitFor(() => expect(shownDialog()?.message).toMatch(/could not be saved/));
  act(() => answerDialog('OK'));
  expect(distance()?.props.selectedValue).toBe('Km');

  act(() => distance()?.props.onValueChange('mi', 1));
  await waitFor(() => expect(server.requestsTo(UPDATE_USER_METRICS).length).toBeGreaterThan(2));
  await waitFor(() => expect(distance()?.props.selectedValue).toBe('mi'));
  changeCurrentSession(null);
  await server.close();
});
