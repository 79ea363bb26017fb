import { waitFor } from '@testing-library/react-native';
import { createAppStore } from '@/app/createAppStore';
import { loginNormalUser } from '@/auth/signIn/signIn';
import { GET_PROFILE, SESSION_LATEST } from '@/core/api/endpoints';
import { AppEventBus, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { changeCurrentSession } from '@/core/session/session';
import { clearKeyValueStore } from '@/core/storage/keyValueStorage';
import { player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';
import { fillHome, loadHome, refreshHome } from './loadHome';

it('lets the user in after eight seconds of silence, with the profile of the last time', async () => {
  useTestClock();
  const server = await startObservedServer();
  const signIn = async () => {
    const store = createAppStore();
    await store.dispatch(loginNormalUser({ email: player.email, password: player.password ?? '' }));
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
  const record = AppEventBus.listen(HOME_SCREEN_MOUNT_EVENT, () => {
    isOpen = true;
  });
  store.dispatch(loadHome(Date.now()));
  await passTime(6000);
  expect(isOpen).toBe(false);
  await passTime(1500);
  expect(isOpen).toBe(true);
  expect(store.getState().profile.profileData).toMatchObject({ isSoccer: true });

  AppEventBus.removeListener(HOME_SCREEN_MOUNT_EVENT, record);
  jest.useRealTimers();
  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});

it('asks again, when the user returns, for what the server failed to tell', async () => {
  const server = await startObservedServer();
  const store = createAppStore();
  await store.dispatch(loginNormalUser({ email: player.email, password: player.password ?? '' }));
  const path = SESSION_LATEST({ playerId: player.playerId });
  server.answerNext(path, 500);
  await store.dispatch(refreshHome());
  expect(store.getState().home.latestSessionStatus).toBe('failed');

  store.dispatch(fillHome());
  await waitFor(() => expect(store.getState().home.latestSessionStatus).toBe('arrived'));
  await waitFor(() => expect(store.getState().calendar.knowsNextPlans).toBe(true));
  await waitFor(() => expect(store.getState().profile.profileData).not.toBeNull());
  store.dispatch(fillHome());
  expect(server.askedFor(path)).toHaveLength(2);

  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});
