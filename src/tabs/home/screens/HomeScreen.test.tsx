import '@/app/restOfApp';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { loadRestOfApp } from '@/app/landing/loadRestOfApp';
import { SceneContainer } from '@/app/scenes/SceneContainer';
import { sceneTree } from '@/app/sceneTree';
import { loginNormalUser } from '@/auth/signIn/signIn';
import { deleteSession } from '@/calendar/deleteSession';
import {
  GET_PERSONAL_BEST,
  GET_PROFILE,
  GET_TEAM_TRENDS,
  GET_UNSET_SESSIONS,
  LEADERBOARDS,
  NOTIFICATIONS_WITH_PAGESIZE,
  SESSION_CARDS,
  SESSION_LATEST,
  TEAMS,
} from '@/core/api/endpoints';
import { AppEventBus, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { navigationRef, router, setSceneTree } from '@/core/router/router';
import type { SceneNode } from '@/core/router/SceneNode';
import { changeCurrentSession } from '@/core/session/session';
import { clearKeyValueStore } from '@/core/storage/keyValueStorage';
import { timestampToDayStart } from '@/core/time/time';
import { credentialsOf, newAccount, player } from '../../../../local-server/data/accounts';
import type { Account } from '../../../../local-server/ServerState';
import { sessionsOf } from '../../../../local-server/season/Sessions';
import { startObservedServer } from '../../../../local-server/startObservedServer';
import { passTime, useTestClock } from '../../../../scripts/jest/passTime';

/** The scenes that a signed-in user can open. */
const tree: SceneNode = {
  key: 'root',
  kind: 'stack',
  children: sceneTree.children.filter(({ key }) => key === 'nav_tabs'),
};

let server: Awaited<ReturnType<typeof startObservedServer>>;

beforeAll(loadRestOfApp);

beforeEach(async () => {
  useTestClock();
  server = await startObservedServer();
});

afterEach(async () => {
  jest.useRealTimers();
  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});

const advance = (ms: number) => act(() => passTime(ms));

const openHome = async (account: Account) => {
  const store = createAppStore();
  await store.dispatch(loginNormalUser(credentialsOf(account)));
  setSceneTree(tree);
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <SceneContainer node={tree} />
      </NavigationContainer>
    </Provider>,
  );
  await advance(1000);
  return store;
};

const { playerId } = player;

const CARDS = {
  latestSession: 'VIEW ALL SESSIONS',
  bests: 'Trends & PB',
  squads: 'Squad latest sessions',
  leaderboard: 'VIEW LEADERBOARD',
  benchmarks: 'My Benchmarks',
};

const missingCards = () =>
  Object.entries(CARDS).flatMap(([name, text]) => (screen.queryByText(text) ? [] : [name]));

it.each([
  ['latest session', SESSION_LATEST({ playerId }), 500, ['latestSession', 'squads']],
  ['latest session', SESSION_LATEST({ playerId }), 'late', ['latestSession', 'squads']],
  ['bests', GET_PERSONAL_BEST({ playerId }), 'late', ['bests']],
  ['leaderboards', LEADERBOARDS({ paddingUp: 10, paddingDown: 10 }), 500, ['leaderboard']],
  ['profile', GET_PROFILE({ playerId }), 'late', []],
  ['teams', TEAMS, 500, []],
] as const)('shows all other cards if the %s can not be loaded', async (_what, path, fault, missing) => {
  server.answerNext(path, fault);
  await openHome(player);
  expect(missingCards()).toEqual(missing);
});

it.each([
  ['latest session', SESSION_LATEST({ playerId }), 'VIEW ALL SESSIONS'],
  ['bests', GET_PERSONAL_BEST({ playerId }), 'All Sessions'],
  ['teams', TEAMS, 'VIEW TEAM PROFILE'],
  ["team's trend", GET_TEAM_TRENDS, 'VIEW TEAM PROFILE'],
])('says that the %s did not load, and shows it after another try', async (_what, path, text) => {
  server.answerNext(path, 500);
  await openHome(player);
  // A picker's text is hidden from screen readers, which read its label.
  const shown = () => screen.queryByText(text, { includeHiddenElements: true });
  expect(shown()).toBeNull();
  fireEvent.press(screen.getByText('Try again'));
  await advance(500);
  expect(shown()).not.toBeNull();
  expect(screen.queryByText('Try again')).toBeNull();
});

it("leaves a deleted session out of the team's trend, once home is seen again", async () => {
  const store = await openHome(player);
  const figures = () => {
    const [panel] = screen.getAllByTestId('teamTrendPanel');
    return (
      panel &&
      within(panel)
        .getAllByText(/^[\d.]+ Km$/)
        .map(({ props }) => props.children[0])
    );
  };
  const latest = sessionsOf(server.state).ofPlayer(playerId).at(-1);
  if (!latest) throw new Error('The player should have sessions.');
  const before = figures();
  act(() => router.open('profile'));
  await act(() => store.dispatch(deleteSession(latest.sessionId, latest.startedAt)));
  await advance(500);
  expect(server.requestsTo(GET_TEAM_TRENDS)).toHaveLength(1);
  act(() => router.open('homeScreen'));
  await advance(500);
  expect(figures()).not.toEqual(before);
});

it.each([
  ['home', () => fireEvent.press(screen.getByTestId('sessionDetailsButton'))],
  [
    'the list of all',
    async () => {
      fireEvent.press(screen.getByText('VIEW ALL SESSIONS'));
      await advance(500);
      fireEvent.press(screen.getAllByTestId('sessionListSessionCard')[0] ?? screen.root);
    },
  ],
])('leads from %s to the latest session in the calendar', async (_where, open) => {
  const { getState } = await openHome(player);
  await open();
  await advance(500);
  const { sessionId, startedAt } = sessionsOf(server.state).ofPlayer(playerId).at(-1) ?? {};
  expect(router.currentScene()).toBe('sessionCards');
  expect(navigationRef.getCurrentRoute()).toMatchObject({ params: { selectedSessionId: sessionId } });
  expect(getState().calendar.selectedDayKey).toBe(timestampToDayStart(startedAt ?? 0));
});

it("opens in time although the phone's clock is set back meanwhile", async () => {
  const opened = jest.fn();
  const listener = AppEventBus.listen(HOME_SCREEN_MOUNT_EVENT, opened);
  server.answerNext(GET_PROFILE({ playerId }), 'late');
  await openHome(player);
  expect(opened).not.toHaveBeenCalled();
  jest.setSystemTime(Date.now() - 3_600_000);
  await advance(8000);
  expect(opened).toHaveBeenCalledTimes(1);
  AppEventBus.removeListener(HOME_SCREEN_MOUNT_EVENT, listener);
});

it('says in the Academy, too, that its articles did not load', async () => {
  // The tests' build has no address for the service that sends the articles.
  await openHome(player);
  act(() => router.open('contentHubScreen'));
  await advance(500);
  screen.getByText('Try again');
});

const newcomer = newAccount(7001, {
  email: 'new@runvik.example',
  password: 'football',
  firstName: 'Robin',
  initialDefaultSportSet: true,
});

it('shows a new player the remaining steps, and says which lists are empty', async () => {
  server.state.addAccount(newcomer);
  await openHome(newcomer);
  // The label of a finished step would also say that it is complete.
  screen.getByLabelText('Connect your device');
  screen.getByText('Take a Benchmark Test');
  for (const [scene, path, text] of [
    ['appNotifications', NOTIFICATIONS_WITH_PAGESIZE({ pageSize: 10 }), 'No notifications found'],
    ['sessionsListScreen', SESSION_CARDS, 'No sessions to show'],
    ['syncedSessionsScreen', GET_UNSET_SESSIONS(newcomer), 'No new sessions found'],
  ] as const) {
    server.answerNext(path, 500);
    act(() => router.open(scene));
    await advance(500);
    expect(screen.queryByText(text)).toBeNull();
    fireEvent.press(screen.getByText('Try again'));
    await advance(500);
    screen.getByText(text);
  }
  act(() => router.open('homeScreen'));
  fireEvent.press(screen.getByText('START'));
  expect(router.currentScene()).toBe('tracker');
});

it('shows a new player the demo, and brings them back', async () => {
  server.state.addAccount(newcomer);
  await openHome(newcomer);
  screen.getByText('CONNECT YOUR DEVICE');
  fireEvent.press(screen.getByText('EXPLORE THE APP'));
  await advance(1000);
  screen.getByText('Hello Alex Demo');
  expect(screen.queryByText('EXPLORE THE APP')).toBeNull();
  fireEvent.press(screen.getByTestId('leaveDemo'));
  await advance(1000);
  expect(router.currentScene()).toBe('tracker');
  act(() => router.open('homeScreen'));
  screen.getByText('Hello Robin');
});
