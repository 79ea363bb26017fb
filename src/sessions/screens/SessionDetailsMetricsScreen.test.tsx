import '@/app/restOfApp';
import { act, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { router } from '@/core/router/router';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import type { SessionDetailsProps } from '@/sessions/details/sessionDetailsScene';
import { player } from '../../../local-server/data/accounts';
import { sessionsOf } from '../../../local-server/season/Sessions';
import { startObservedServer } from '../../../local-server/startObservedServer';

const { userId, playerId } = player;
const mate = { playerId: 5202, playerName: 'Aoife Byrne', sessionTitle: 'vs. Rovers', extraDetail: '7 - 0' };

test.each<[string, Partial<SessionDetailsProps>, string[], string]>([
  ["the user's session is the opponent and the score", {}, ['Port Vaska', '3-1'], 'DISTANCE'],
  [
    "a team mate's session is their name",
    { ...mate, selectedMetric: 'topSpeed' },
    ['Aoife Byrne', '7-0'],
    'TOP SPEED',
  ],
])('the heading of %s, and the requested metric is selected', async (_whose, props, texts, metric) => {
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  const match = sessionsOf(server.state)
    .ofPlayer(props.playerId ?? playerId)
    .findLast(({ setUp }) => setUp.isMatch);
  if (!match) throw new Error('The season has no match');
  Object.assign(match.setUp, { opponentName: 'Port Vaska', ourGoals: 3, theirGoals: 1 });
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  render(
    <Provider store={store}>
      <AppRouter />
    </Provider>,
  );
  act(() => router.reset('nav_tabs'));
  act(() => router.open('sessionDetails', { sessionId: match.sessionId, ...props }));
  const details = within(await screen.findByTestId('sessionDetailsMetrics'));
  for (const text of texts) {
    await details.findByText(text);
  }
  details.getByRole('tab', { name: metric, selected: true });
  screen.unmount();
  changeCurrentSession(null);
  await server.close();
});
