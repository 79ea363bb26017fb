import { render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { coach, player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { TrendScreen } from './TrendScreen';

test("without a pod one's own trends are a locked sample, and a player's are to be seen", async () => {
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
  await screen.findByText(/^All Sessions \([1-9]\d*\)$/i);
  expect(screen.queryByText(/Only available to/)).toBeNull();
  expect(screen.getAllByRole('tab').length).toBeGreaterThan(0);
  screen.unmount();
  changeCurrentSession(null);
  await server.close();
});
