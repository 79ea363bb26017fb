import { createAppStore } from '@/app/createAppStore';
import { loginNormalUser } from '@/auth/signIn/signIn';
import { GET_PROFILE, SESSION_LATEST } from '@/core/api/endpoints';
import { AppEventBus, HOME_SCREEN_MOUNT_EVENT } from '@/core/events/AppEventBus';
import { changeCurrentSession } from '@/core/session/session';
import { clearKeyValueStore } from '@/core/storage/keyValueStorage';
import { player } from '../../local-server/data/accounts';
import { startObservedServer } from '../../local-server/startObservedServer';
import { passTime, useTestClock } from '../../scripts/jest/passTime';
import { loadHome, refreshHome } from './loadHome';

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
