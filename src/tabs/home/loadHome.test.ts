import { waitFor } from '@testing-library/react-native';
import { createAppStore } from '@/app/createAppStore';
import { loginNormalUser } from '@/auth/signIn/signIn';
import { REFRESH_LAZY_CALENDARS } from '@/calendar/calendarEvents';
import { selectTrainingDays } from '@/calendar/plannedDays';
import { GET_PROFILE, GET_TEAM_TRENDS, LEADERBOARDS, SESSION_LATEST, TEAMS } from '@/core/api/endpoints';
import { AppEventBus, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { PushNotificationService } from '@/core/push/PushNotificationService';
import { changeCurrentSession } from '@/core/session/session';
import { clearKeyValueStore } from '@/core/storage/keyValueStorage';
import { dayRange, getToday, MILLIS_IN_MINUTE } from '@/core/time/time';
import { credentialsOf, player } from '../../../local-server/data/accounts';
import { PERSONAL_SQUAD_ID, planOf } from '../../../local-server/season/Plan';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';
import { loadHome, refreshChangedParts, refreshHome, reloadMissingParts } from './loadHome';
import { refreshAfterReturn } from './refreshAfterReturn';

it('opens the home screen after seven seconds without an answer, with the stored profile', async () => {
  useTestClock();
  const server = await startObservedServer();
  const signIn = async () => {
    const store = createAppStore();
    await store.dispatch(loginNormalUser(credentialsOf(player)));
    return store;
  };
  const firstTime = await signIn();
  await firstTime.dispatch(refreshHome());
  await passTime(500);

  const store = await signIn();
  const { playerId } = player;
  server.answerNext(GET_PROFILE({ playerId }), 'late');
  server.answerNext(SESSION_LATEST({ playerId }), 'late');
  let isOpen = false;
  const listener = AppEventBus.listen(HOME_SCREEN_MOUNT_EVENT, () => {
    isOpen = true;
  });
  store.dispatch(loadHome(Promise.resolve()));
  await passTime(6000);
  expect(isOpen).toBe(false);
  await passTime(1500);
  expect(isOpen).toBe(true);
  expect(store.getState().profile.profileData).toMatchObject({ isSoccer: true });

  AppEventBus.removeListener(HOME_SCREEN_MOUNT_EVENT, listener);
  jest.useRealTimers();
  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});

it('loads what is missing when the user returns to the home screen', async () => {
  const server = await startObservedServer();
  const store = createAppStore();
  await store.dispatch(loginNormalUser(credentialsOf(player)));
  const path = SESSION_LATEST({ playerId: player.playerId });
  server.answerNext(path, 500);
  await store.dispatch(refreshHome());
  expect(store.getState().home.latestSessionStatus).toBe('failed');

  store.dispatch(reloadMissingParts());
  await waitFor(() => expect(store.getState().home.latestSessionStatus).toBe('arrived'));
  await waitFor(() => expect(store.getState().calendar.areNextPlansLoaded).toBe(true));
  await waitFor(() => expect(store.getState().profile.profileData).not.toBeNull());
  store.dispatch(reloadMissingParts());
  expect(server.requestsTo(path)).toHaveLength(2);

  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});

it("loads the squads' figures again if the teams failed to load after a change", async () => {
  const server = await startObservedServer();
  const store = createAppStore();
  await store.dispatch(loginNormalUser(credentialsOf(player)));
  const requestCounts = () =>
    [GET_TEAM_TRENDS, SESSION_LATEST({ playerId: player.playerId })].map(
      (path) => server.requestsTo(path).length,
    );
  server.answerNext(TEAMS, 500);
  store.dispatch(refreshChangedParts({ subject: 'teams' }));
  await waitFor(() =>
    expect(store.getState().home).toMatchObject({ missingParts: ['teams'], latestSessionStatus: 'arrived' }),
  );
  expect(requestCounts()).toEqual([1, 1]);
  store.dispatch(reloadMissingParts());
  await waitFor(() => expect(requestCounts()).toEqual([2, 2]));

  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});

it("counts today's training while the server lists it: until its session is set up, and again if that is deleted", async () => {
  const server = await startObservedServer();
  const store = createAppStore();
  await store.dispatch(loginNormalUser(credentialsOf(player)));
  const today = getToday();
  for (const isListed of [true, false, true]) {
    const listed = isListed ? [{ day: today, isMatch: false }] : [];
    planOf(server.state, player.playerId).replace(PERSONAL_SQUAD_ID, today, today, listed);
    store.dispatch(refreshChangedParts({ subject: 'sessions', ...dayRange(today) }));
    await waitFor(() => expect(selectTrainingDays(store.getState()).includes(today)).toBe(isListed));
  }

  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});

it('refreshes everything when the user returns after an hour, and before that only what is missing', async () => {
  const server = await startObservedServer();
  const store = createAppStore();
  await store.dispatch(loginNormalUser(credentialsOf(player)));
  server.answerNext(GET_TEAM_TRENDS, 500);
  await store.dispatch(refreshHome());
  await waitFor(() => expect(store.getState().home.missingParts).toContain('teamTrends'));
  const subscription = jest
    .spyOn(PushNotificationService, 'getSubscriptionState')
    .mockResolvedValue({ isSubscribed: true });
  let calendarRefreshes = 0;
  const listener = AppEventBus.listen(REFRESH_LAZY_CALENDARS, () => {
    calendarRefreshes += 1;
  });
  const requestCounts = () =>
    [
      GET_TEAM_TRENDS,
      SESSION_LATEST({ playerId: player.playerId }),
      GET_PROFILE({ playerId: player.playerId }),
    ].map((path) => server.requestsTo(path).length);
  const comeBack = () => store.dispatch(refreshAfterReturn());

  await comeBack();
  await waitFor(() => expect(store.getState().home.missingParts).not.toContain('teamTrends'));
  expect([requestCounts(), calendarRefreshes]).toEqual([[2, 1, 1], 0]);

  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 61 * MILLIS_IN_MINUTE);
  await comeBack();
  await comeBack();
  await waitFor(() => expect(requestCounts()).toEqual([3, 2, 2]));
  expect(calendarRefreshes).toBe(1);

  // The phone's clock was an hour ahead, and is right again.
  clock.mockRestore();
  await comeBack();
  await waitFor(() => expect(requestCounts()).toEqual([4, 3, 3]));

  subscription.mockRestore();
  AppEventBus.removeListener(REFRESH_LAZY_CALENDARS, listener);
  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});

it('shows the leaderboard to a player whom the server has ranked since they looked last', async () => {
  const server = await startObservedServer();
  const store = createAppStore();
  await store.dispatch(loginNormalUser(credentialsOf(player)));
  server.editAnswers(LEADERBOARDS({ paddingUp: 10, paddingDown: 10 }), () => []);
  await store.dispatch(refreshHome());
  await waitFor(() => expect(store.getState().leaderboards.ownIds).toEqual([]));

  server.answerNormally();
  await store.dispatch(refreshHome());
  await waitFor(() => expect(store.getState().leaderboards.ownIds).not.toEqual([]));

  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});
