import { waitFor } from '@testing-library/react-native';
import fastify, { type FastifyInstance, type FastifyReply } from 'fastify';
import { createAppStore } from '@/app/createAppStore';
import { GET_PROFILE, LEADERBOARD_PRIVACY, LEADERBOARDS } from '@/core/api/endpoints';
import { INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { AppEventBus } from '@/core/events/AppEventBus';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import type { AppStore } from '@/core/store/appStore';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { PROFILE_RECEIVED } from '@/profile/profileSlice';
import { passTime, useTestClock } from '../../scripts/jest/passTime';
import { refreshOnServerChanges } from '../../scripts/jest/refreshOnServerChanges';
import { beginLeaderboardsPoll, recheckLeaderboards, refreshChangedLeaderboards } from './leaderboardsPoll';
import { updateLeaderboardsPrivacy } from './leaderboardsPrivacy';
import {
  LEADERBOARDS_UPDATE_SELECTED,
  selectIsFilterApplied,
  selectMonthly,
  selectShownLeaderboard,
  selectShowsLeaderboards,
  selectYearly,
} from './leaderboardsSlice';
import { forceRefreshLeaderboards, loadLeaderboard, tryRefreshLeaderboards } from './loadLeaderboards';
import { needsMoreSessions } from './views/ranks';

const TOMORROW = Date.now() / 1000 + 86_400;

const leaderboard = (leaderboardID: number, timeRange: string, type: string) => ({
  leaderboardID,
  timeRange,
  type,
  timestampLastRun: TOMORROW - 86_400,
  timestampNextRun: TOMORROW,
  rankings: {
    distance: [{ playerID: '7', position: 1, value: 9.5, isCurrentPlayer: 1 }, { position: 2 }],
    // The player has too few sessions for a place.
    topSpeed: [{ playerID: '7', position: null, value: null, isCurrentPlayer: 1, sessionCount: 4 }],
  },
});

let server: FastifyInstance;
let store: AppStore;
let answer: (reply: FastifyReply) => unknown;
let privacyStatus = 200;
/** 1 if the profile hides the player from others. While undefined, requests for the profile fail. */
let profileIsPrivate: number | undefined;
const requestedUrls: string[] = [];

beforeEach(async () => {
  requestedUrls.length = 0;
  answer = () => [
    leaderboard(1, 'year', 'personal'),
    leaderboard(2, 'month', 'global'),
    leaderboard(3, 'month', 'personal'),
  ];
  server = fastify({ forceCloseConnections: true });
  server.addHook('onRequest', async ({ url }) => {
    requestedUrls.push(url);
  });
  server.get(`/${LEADERBOARDS.pattern}`, (_request, reply) => answer(reply));
  server.get('/leaderboards/:id/around/10/10', ({ params }) =>
    leaderboard(Number((params as { id: string }).id), 'month', 'global'),
  );
  server.get('/leaderboards/:id/top', () => ({ distance: [{ playerID: 1, position: 1, value: '12' }] }));
  server.get(`/${GET_PROFILE.pattern}`, (_request, reply) =>
    profileIsPrivate === undefined ? reply.status(500).send({}) : { isPrivate: profileIsPrivate },
  );
  server.put(`/${LEADERBOARD_PRIVACY}`, ({ body }, reply) => reply.status(privacyStatus).send(body));
  setApiBaseUrl(await server.listen({ port: 0, host: '127.0.0.1' }));
  store = createAppStore();
  store.dispatch(SET_USER_DATA({ playerId: 7 }));
  store.dispatch(PROFILE_RECEIVED({ isPrivate: false }));
});

afterEach(() => server.close());

const state = () => store.getState();

const waitUntilShown = (leaderboardId: number) =>
  waitFor(() => expect(selectMonthly(state())?.leaderboardID).toBe(leaderboardId));

const changeSession = (token: string | null) =>
  store.dispatch((_dispatch, _getState, services) => services.changeSession(token));

test("the card shows the month's leaderboard of the player's category, and reloads it only when a newer ranking is due", async () => {
  expect(await store.dispatch(tryRefreshLeaderboards())).toBe(true);
  expect(selectMonthly(state())?.leaderboardID).toBe(3);
  expect(selectYearly(state())).toBeUndefined();
  expect(selectMonthly(state())?.rankings?.distance).toEqual([
    { playerID: 7, position: 1, value: '9.5', isCurrentPlayer: true },
  ]);
  expect(needsMoreSessions(selectMonthly(state())?.rankings, 'topSpeed')).toBe(true);
  await store.dispatch(tryRefreshLeaderboards());
  expect(requestedUrls).toHaveLength(1);

  const year = leaderboard(1, 'year', 'personal');
  for (const month of [[], [{ ...leaderboard(3, 'month', 'personal'), rankings: { distance: [] } }]]) {
    answer = () => [year, ...month];
    await store.dispatch(forceRefreshLeaderboards());
    expect(selectYearly(state())?.leaderboardID).toBe(1);
    store.dispatch(LEADERBOARDS_UPDATE_SELECTED(1));
    expect(selectIsFilterApplied(state())).toBe(false);
  }
});

test('a chosen leaderboard is shown with its podium, even when another one is loaded after it', async () => {
  await store.dispatch(forceRefreshLeaderboards());
  store.dispatch(LEADERBOARDS_UPDATE_SELECTED(3));
  expect(selectIsFilterApplied(state())).toBe(false);
  store.dispatch(LEADERBOARDS_UPDATE_SELECTED(9));
  expect(await store.dispatch(loadLeaderboard(9))).toBe(true);
  await store.dispatch(loadLeaderboard(8));
  expect(selectShownLeaderboard(state())?.leaderboardID).toBe(9);
  expect(state().leaderboards.topRanks[9]?.distance).toHaveLength(1);
  expect(selectIsFilterApplied(state())).toBe(true);
});

test("the player's own leaderboard gives way to that of their new category, but a filtered one stays", async () => {
  await store.dispatch(forceRefreshLeaderboards());
  store.dispatch(LEADERBOARDS_UPDATE_SELECTED(3));
  answer = () => [leaderboard(4, 'month', 'personal')];
  await store.dispatch(forceRefreshLeaderboards());
  expect(selectShownLeaderboard(state())?.leaderboardID).toBe(4);

  await store.dispatch(loadLeaderboard(9));
  store.dispatch(LEADERBOARDS_UPDATE_SELECTED(9));
  answer = () => [leaderboard(5, 'month', 'personal')];
  await store.dispatch(forceRefreshLeaderboards());
  expect(selectShownLeaderboard(state())?.leaderboardID).toBe(9);
});

test.each([
  { status: 423, reason: 'leaderboards are switched off', shows: false, keeps: true },
  { status: 403, reason: 'the player is hidden', isPrivate: 1, shows: false, keeps: true },
  { status: 403, reason: 'the player is not hidden', isPrivate: 0, shows: true, keeps: true },
  { status: 403, reason: 'the profile does not load', shows: true, keeps: true },
  { status: 400, reason: 'any other refusal', shows: true, keeps: false },
  { status: 503, reason: 'the server is broken', shows: true, keeps: true },
])(
  'after an answer with status $status ($reason), leaderboards are shown: $shows, and kept: $keeps',
  async ({ status, isPrivate, shows, keeps }) => {
    profileIsPrivate = isPrivate;
    await store.dispatch(forceRefreshLeaderboards());
    answer = (reply) => reply.status(status).send({});
    expect(await store.dispatch(forceRefreshLeaderboards())).toBe(false);
    expect(selectShowsLeaderboards(state())).toBe(shows);
    expect(selectMonthly(state()) !== undefined).toBe(keeps);
    expect(state().leaderboards.loaded).toBe(true);
  },
);

test('only one poll runs at a time, and it ends with the session even during a request', async () => {
  changeSession('7:first');
  const hasAsked = new Promise<void>((resolve) => {
    answer = () => {
      resolve();
      return new Promise(() => {});
    };
  });
  const poll = store.dispatch(beginLeaderboardsPoll());
  await hasAsked;
  await store.dispatch(beginLeaderboardsPoll());
  expect(requestedUrls).toHaveLength(1);
  changeSession('8:second');
  await poll;
  expect(state().leaderboards.loaded).toBe(false);
});

test('after a change the old leaderboards stay on screen, and new ones are loaded once the network is back', async () => {
  changeSession('7:first');
  store.dispatch(beginLeaderboardsPoll());
  await waitUntilShown(3);
  answer = (reply) => reply.status(503).send({});
  store.dispatch(refreshChangedLeaderboards({ subject: 'profile' }));
  expect(await store.dispatch(forceRefreshLeaderboards())).toBe(false);
  expect(selectMonthly(state())?.leaderboardID).toBe(3);

  answer = () => [leaderboard(4, 'month', 'personal')];
  AppEventBus.emit(INTERNET_AVAILABLE_BROADCAST);
  await waitUntilShown(4);
  changeSession(null);
});

test('when the reload after a change fails, the app tries again before the next ranking is due', async () => {
  changeSession('7:first');
  useTestClock();
  const passTimeUntil = async (isReached: () => boolean) => {
    while (!isReached()) await passTime(250);
  };
  store.dispatch(beginLeaderboardsPoll());
  await passTimeUntil(() => selectMonthly(state())?.leaderboardID === 3);
  jest.advanceTimersByTime(3 * MILLIS_IN_MINUTE);
  await passTime(500);
  answer = (reply) => reply.status(503).send({});
  requestedUrls.length = 0;
  store.dispatch(refreshChangedLeaderboards({ subject: 'units' }));
  await passTimeUntil(() => requestedUrls.length > 0);
  answer = () => [leaderboard(4, 'month', 'personal')];
  // A busy machine may need more than one try.
  for (let tries = 0; tries < 20 && selectMonthly(state())?.leaderboardID !== 4; tries++) {
    jest.advanceTimersByTime(3 * MILLIS_IN_MINUTE);
    await passTime(5000);
  }
  jest.useRealTimers();
  changeSession(null);
  expect(selectMonthly(state())?.leaderboardID).toBe(4);
});

test.each([
  ['after a new ranking', recheckLeaderboards()],
  ['after a change of sport', refreshChangedLeaderboards({ subject: 'profile' })],
])('a player in no leaderboard loads them again only %s', async (_how, refetch) => {
  changeSession('7:first');
  answer = () => [];
  await store.dispatch(beginLeaderboardsPoll());
  await store.dispatch(beginLeaderboardsPoll());
  expect(requestedUrls).toHaveLength(1);
  // From then on, the poll also loads the rankings that follow.
  const rankings = [{ ...leaderboard(3, 'month', 'personal'), timestampNextRun: 0 }];
  answer = () => [rankings.shift() ?? leaderboard(4, 'month', 'personal')];
  store.dispatch(refetch);
  await waitUntilShown(4);
  changeSession(null);
});

test('a player is hidden only when the server agrees, and then loads no leaderboards until they are visible again', async () => {
  changeSession('7:first');
  refreshOnServerChanges(store);
  await store.dispatch(forceRefreshLeaderboards());
  privacyStatus = 500;
  expect(await store.dispatch(updateLeaderboardsPrivacy(false))).toBe(false);
  expect(selectShowsLeaderboards(state())).toBe(true);

  privacyStatus = 200;
  expect(await store.dispatch(updateLeaderboardsPrivacy(false))).toBe(true);
  expect(selectShowsLeaderboards(state())).toBe(false);
  requestedUrls.length = 0;
  await store.dispatch(beginLeaderboardsPoll());
  expect(requestedUrls).toEqual([]);

  // Showing the player again reloads the leaderboards, as their category may have changed meanwhile.
  answer = () => [leaderboard(4, 'month', 'personal')];
  expect(await store.dispatch(updateLeaderboardsPrivacy(true))).toBe(true);
  await waitUntilShown(4);
  expect(selectShowsLeaderboards(state())).toBe(true);
  changeSession(null);
});
