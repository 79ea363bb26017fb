import { createServer } from 'node:http';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { getTokenKey } from '@/core/api/authToken';
import { AUTH_USER } from '@/core/api/endpoints';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { router } from '@/core/router/router';
import { ORIG_BASE_URL, setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { changeCurrentSession } from '@/core/session/session';
import { clearKeyValueStore, storeData, USER_DATA_KEY } from '@/core/storage/keyValueStorage';
import { reportReachability } from '@/platform/memory/reachability';
import { credentialStore } from '@/platform/storage/credentialStore';
import { player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';

type ObservedServer = Awaited<ReturnType<typeof startObservedServer>>;

let server: ObservedServer;

beforeEach(async () => {
  useTestClock();
  server = await startObservedServer();
  ConnectivityManager.getInstance().setHasInternet();
});

afterEach(async () => {
  jest.useRealTimers();
  changeCurrentSession(null);
  await clearKeyValueStore();
  await credentialStore.remove(ORIG_BASE_URL);
  await server.close();
});

const storeToken = async () => {
  const account = server.state.accountOfEmail(player.email);
  const token = account ? server.state.newToken(account) : '';
  await credentialStore.set(ORIG_BASE_URL, token);
  return token;
};

const storeUser = () => storeData(USER_DATA_KEY, { userId: player.userId, playerId: player.playerId });

const open = () =>
  render(
    <Provider store={createAppStore()}>
      <AppRouter />
    </Provider>,
  );

const pass = (ms: number) => act(() => passTime(ms));

it('without a token shows the intro after the splash', async () => {
  open();
  await pass(1500);
  expect(router.currentScene()).toBe('landingScreen');
  await pass(1500);
  expect(router.currentScene()).toBe('introScreen');
  expect(server.askedFor(AUTH_USER)).toEqual([]);
});

it('with a good token leads to the tabs', async () => {
  const token = await storeToken();
  open();
  await pass(2500);
  expect(router.currentScene()).toBe('landingScreen');
  await pass(2000);
  expect(router.currentScene()).toBe('homeScreen');
  expect(server.askedFor(AUTH_USER)).toMatchObject([{ token }]);
});

it('with a refused token forgets it and shows the intro', async () => {
  await storeToken();
  await storeUser();
  server.answerNext(AUTH_USER, 401);
  open();
  await pass(9000);
  expect(router.currentScene()).toBe('introScreen');
  expect(await getTokenKey()).toBeNull();
  expect(server.askedFor(AUTH_USER)).toHaveLength(1);
});

it('tries again while the server is broken, with the same token', async () => {
  const token = await storeToken();
  server.answerNext(AUTH_USER, 503, 503);
  open();
  await pass(9000);
  expect(router.currentScene()).toBe('homeScreen');
  expect(server.askedFor(AUTH_USER)).toMatchObject([{ token }, { token }, { token }]);
});

it.each([
  ['a stored user', true, 'homeScreen'],
  ['nobody stored', false, 'introScreen'],
])('without reception and with %s leads on, and keeps the token', async (_what, hasUser, scene) => {
  const token = await storeToken();
  if (hasUser) {
    await storeUser();
  }
  setApiBaseUrl('http://127.0.0.1:9/api');
  open();
  reportReachability(false);
  await pass(9500);
  expect(router.currentScene()).toBe(scene);
  expect(await getTokenKey()).toBe(token);
});

it('leads on from a network that swallows every request', async () => {
  await storeToken();
  await storeUser();
  const silence = createServer(() => {});
  await new Promise<void>((resolve) => silence.listen(0, '127.0.0.1', resolve));
  const address = silence.address();
  setApiBaseUrl(`http://127.0.0.1:${typeof address === 'object' && address?.port}/api`);
  open();
  await pass(16_000);
  expect(router.currentScene()).toBe('homeScreen');
  silence.closeAllConnections();
  silence.close();
});
