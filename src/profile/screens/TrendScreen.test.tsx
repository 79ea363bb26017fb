import { Picker } from '@react-native-picker/picker';
import { act, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { changeCurrentSession } from '@/core/session/session';
import { clearKeyValueStore } from '@/core/storage/keyValueStorage';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { coach, player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { TrendScreen } from './TrendScreen';

/** The label of the session type's picker. It contains the number of sessions once the trends are loaded. */
const SESSION_COUNT = /: All Sessions \([1-9]\d*\)$/;

test('a coach without a pod sees a locked sample as their own trends, but the real trends of a player', async () => {
  const server = await startObservedServer();
  const account = server.state.accountOfEmail(coach.email);
  changeCurrentSession(account ? server.state.newToken(account) : null);
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: coach.userId, playerId: coach.playerId, isKinetagUser: false }));
  const open = (playerId: number) =>
    render(
      <Provider store={store}>
        <TrendScreen playerId={playerId} />
      </Provider>,
    );

  const own = open(coach.playerId);
  screen.getByText(/Only available to/);
  expect(screen.queryByRole('tab')).toBeNull();
  own.unmount();

  open(player.playerId);
  await screen.findByLabelText(SESSION_COUNT);
  expect(screen.queryByText(/Only available to/)).toBeNull();
  expect(screen.getAllByRole('tab').length).toBeGreaterThan(0);
  screen.unmount();
  changeCurrentSession(null);
  await server.close();
});

test('trends show the chosen time frame, and can be seen again without a network', async () => {
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  const open = () => {
    const store = createAppStore();
    store.dispatch(SET_USER_DATA({ userId: player.userId, playerId: player.playerId, isKinetagUser: true }));
    return render(
      <Provider store={store}>
        <TrendScreen />
      </Provider>,
    );
  };
  open();
  await screen.findByLabelText(SESSION_COUNT);
  const [timeFramePicker] = screen.UNSAFE_getAllByType(Picker);
  act(() => timeFramePicker?.props.onValueChange(365, 3));
  screen.getByLabelText('Timeframe: Last 365 Days');
  expect(screen.queryByLabelText(SESSION_COUNT)).toBeNull();
  expect(screen.getAllByText('–')).toHaveLength(3);
  await screen.findByLabelText(SESSION_COUNT);
  screen.unmount();

  const network = ConnectivityManager.getInstance();
  network.setNoInternet();
  // The stored trends must also be found later on the same day.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2000);
  open();
  await screen.findByLabelText(SESSION_COUNT);
  screen.unmount();
  clock.mockRestore();
  network.removeConnectivityEventsIfNeeded();
  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});
