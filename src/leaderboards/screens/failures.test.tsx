import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { BENCHMARKS, LEADERBOARDS, NOTABLE_BENCHMARKS } from '@/core/api/endpoints';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import type { BenchmarkRecord } from '@/leaderboards/benchmarks/BenchmarkRecord';
import { refreshBenchmarks } from '@/leaderboards/benchmarks/loadBenchmarks';
import { player } from '../../../local-server/data/accounts';
import { sessionsOf } from '../../../local-server/season/Sessions';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { BenchmarkDetailsScreen } from './BenchmarkDetailsScreen';
import { LeaderboardFilterScreen } from './LeaderboardFilterScreen';

let server: Awaited<ReturnType<typeof startObservedServer>>;
let store: ReturnType<typeof createAppStore>;

beforeEach(async () => {
  server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: player.userId, playerId: player.playerId }));
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

const show = (element: ReactElement) => render(<Provider store={store}>{element}</Provider>);

const tryAgain = async () => fireEvent.press(await screen.findByText('Try again'));

const loadLatestBenchmarkId = async () => {
  await store.dispatch(refreshBenchmarks());
  return store.getState().benchmarks.benchmarks?.[0]?.sessionId ?? 0;
};

test('a benchmark test that arrived damaged shows "Try again", which loads it', async () => {
  const sessionId = await loadLatestBenchmarkId();
  server.editAnswers<BenchmarkRecord[]>(BENCHMARKS, ([_latest, ...others]) => [null, ...others]);
  show(<BenchmarkDetailsScreen sessionId={sessionId} />);
  await screen.findByText('Try again');
  server.answerNormally();
  await tryAgain();
  await screen.findByText('(vs. Initial)');
});

test('a benchmark test whose session was deleted on another phone is no longer available', async () => {
  const sessionId = await loadLatestBenchmarkId();
  const sessions = sessionsOf(server.state);
  const session = sessions.find(sessionId);
  if (session) sessions.delete(session);
  show(<BenchmarkDetailsScreen sessionId={sessionId} />);
  await screen.findByText('This is no longer available.');
});

test('a comparison that could not be loaded shows "Try again" instead of an empty card', async () => {
  const sessionId = await loadLatestBenchmarkId();
  // Unlike the old store, the new one does not have the comparison yet.
  store = createAppStore();
  server.answerNext(NOTABLE_BENCHMARKS, 500);
  show(<BenchmarkDetailsScreen sessionId={sessionId} />);
  await tryAgain();
  await screen.findByText('(vs. Initial)');
});

test("the filters begin with the player's own category, even when it arrives late", async () => {
  server.answerNext(LEADERBOARDS({ paddingUp: 10, paddingDown: 10 }), 500);
  show(<LeaderboardFilterScreen />);
  await tryAgain();
  expect(screen.queryByText('Age')).toBeNull();
  await screen.findByText('21-30', { includeHiddenElements: true });
});
