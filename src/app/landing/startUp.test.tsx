import { changeLanguage, getCurrentLanguage } from '@/i18n/translate';
import '@/app/restOfApp';
import { act, render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { Provider } from 'react-redux';
import * as v from 'valibot';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { configureDeepLinks, followLink } from '@/app/deepLinks/configureDeepLinks';
import { getStoredInvitation, storeInvitation } from '@/app/deepLinks/storedInvitation';
import { AppShell } from '@/app/shell/AppShell';
import { logoutUser } from '@/auth/session/sessionEnd';
import { sendLoginLink } from '@/auth/signIn/magicLink';
import { load } from '@/core/api/answers/load';
import { getPreDemoAuth, getTokenKey, storePreDemoAuth } from '@/core/api/authToken';
import { AUTH_USER, SSO_SIGNIN, TEAMS } from '@/core/api/endpoints';
import { EnvConfig } from '@/core/config/EnvConfig';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import {
  APP_INTO_FOREGROUND,
  AppEventBus,
  type ListenerRecord,
  LOGOUT_EVENT,
} from '@/core/events/AppEventBus';
import { PushNotificationService } from '@/core/push/PushNotificationService';
import { router } from '@/core/router/router';
import { markStartLinkAnswered } from '@/core/router/usedLinks';
import { BASE_URL, ORIG_BASE_URL, setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { cancelAll } from '@/core/session/cancellable';
import { changeCurrentSession } from '@/core/session/session';
import {
  clearKeyValueStore,
  RUNVIK_API_SERVER_CACHE,
  removeAsyncKey,
  removeUnsentData,
  storeData,
  USER_DATA_KEY,
  USER_LANGUAGE_KEY,
} from '@/core/storage/keyValueStorage';
import type { AppStore } from '@/core/store/appStore';
import { reportReachability } from '@/platform/memory/reachability';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { credentialStore } from '@/platform/storage/credentialStore';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { getTeams } from '@/teams/loadTeams';
import { liveCoach, player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';
import { UNREACHABLE_SERVER } from '../../../scripts/jest/unreachableServer';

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
  const token = server.state.newToken(player);
  await credentialStore.set(ORIG_BASE_URL, token);
  return token;
};

const storeUser = () => storeData(USER_DATA_KEY, { userId: player.userId, playerId: player.playerId });

const open = () => {
  const store = createAppStore();
  render(
    <Provider store={store}>
      <AppRouter />
    </Provider>,
  );
  return store;
};

const pass = (ms: number) => act(() => passTime(ms));

it('shows the intro after the splash if there is no token, in the language chosen on this phone', async () => {
  await storeData(USER_LANGUAGE_KEY, 'de');
  open();
  await pass(1500);
  expect(router.currentScene()).toBe('landingScreen');
  await pass(1500);
  expect(router.currentScene()).toBe('introScreen');
  expect(getCurrentLanguage()).toBe('de');
  expect(server.requestsTo(AUTH_USER)).toEqual([]);
  await removeAsyncKey(USER_LANGUAGE_KEY);
  changeLanguage('en');
});

it('signs in with a valid token while the logo is shown, and opens the tabs', async () => {
  const token = await storeToken();
  open();
  await pass(250);
  reportReachability(true);
  await pass(750);
  expect(server.requestsTo(AUTH_USER)).toMatchObject([{ token }]);
  await pass(1500);
  expect(router.currentScene()).toBe('landingScreen');
  await pass(1500);
  expect(router.currentScene()).toBe('homeScreen');
  expect(server.requestsTo(AUTH_USER)).toHaveLength(1);
});

it('shows the intro if the token is refused, and deletes all data of its owner except unsent changes', async () => {
  await storeToken();
  await storeUser();
  await storeData('teams', { request: { status: 200, data: 'own' }, dateAdded: Date.now() });
  await storeData(`UNSENT_WORKOUTS_${player.userId}`, [1]);
  const removeTag = jest.spyOn(PushNotificationService, 'deleteDeviceTag');
  server.answerNext(AUTH_USER, 401);
  open();
  await pass(9000);
  expect(router.currentScene()).toBe('introScreen');
  expect(await getTokenKey()).toBeNull();
  expect(server.requestsTo(AUTH_USER)).toHaveLength(1);
  expect(await keyValueStore.keys()).toEqual([`UNSENT_WORKOUTS_${player.userId}`]);
  expect(removeTag).toHaveBeenCalledWith('user_id');
  await removeUnsentData(player.userId);
});

describe('a user who has left their own account for a look at the demo', () => {
  let stayOnServer: ListenerRecord;

  beforeEach(async () => {
    const address = `${server.origin}/api`;
    // A sign-out returns to the build's own server, which does not exist in tests.
    stayOnServer = AppEventBus.listen(LOGOUT_EVENT, () => setApiBaseUrl(address));
    await storeData(RUNVIK_API_SERVER_CACHE, address);
    await storeData(USER_DATA_KEY, { userId: player.userId, playerId: player.playerId, isMagicSignIn: true });
    await storePreDemoAuth(await storeToken());
  });

  afterEach(() => AppEventBus.removeListenerFromAll(stayOnServer));

  const visitDemo = async () => {
    const demo = server.state.accounts.find(({ isDemo }) => isDemo);
    await credentialStore.set(ORIG_BASE_URL, demo ? server.state.newToken(demo) : '');
    return demo?.userId ?? 0;
  };

  const expectOwnAccount = async (store: AppStore) => {
    expect(router.currentScene()).toBe('homeScreen');
    expect(store.getState().userData).toMatchObject({ userId: player.userId, isMagicSignIn: true });
    expect(await getPreDemoAuth()).toBeNull();
  };

  it.each([
    ['has ended', async () => server.state.revokeTokens(await visitDemo())],
    ['was just about to begin', () => credentialStore.remove(ORIG_BASE_URL)],
  ])('gets it back when the demo %s', async (_when, prepare) => {
    await prepare();
    const store = open();
    await pass(9000);
    await expectOwnAccount(store);
  });

  it('gets it back when the server refuses the demo only after the app has opened', async () => {
    const demoId = await visitDemo();
    // The demo's data is stored beside the player's own, under keys with this prefix.
    await storeData(`VISIT ${USER_DATA_KEY}`, { userId: demoId, isDemo: true });
    server.state.revokeTokens(demoId);
    server.answerNext(AUTH_USER, 'late');
    const store = open();
    await pass(9000);
    expect(store.getState().userData.isDemo).toBe(true);
    await pass(18_000);
    await expectOwnAccount(store);
  });

  it('is asked to sign in when both sessions have ended', async () => {
    server.state.revokeTokens(await visitDemo());
    server.state.revokeTokens(player.userId);
    open();
    await pass(9000);
    expect(router.currentScene()).toBe('introScreen');
    expect([await getTokenKey(), await getPreDemoAuth()]).toEqual([null, null]);
  });
});

describe('without a network', () => {
  const loseNetwork = () => {
    setApiBaseUrl(UNREACHABLE_SERVER);
    reportReachability(false);
  };

  const findNetwork = () => setApiBaseUrl(`${server.origin}/api`);

  it('shows what the phone remembers, and asks for a sign-in as soon as a server refuses the token', async () => {
    await storeToken();
    await storeUser();
    server.state.revokeTokens(player.userId);
    open();
    loseNetwork();
    await pass(20_000);
    expect(router.currentScene()).toBe('homeScreen');
    findNetwork();
    await pass(9000);
    expect(router.currentScene()).toBe('introScreen');
    expect(await getTokenKey()).toBeNull();
  });

  it('ignores the stored record of another user, and signs in the token’s owner once the network is back', async () => {
    await storeToken();
    await storeData(USER_DATA_KEY, { userId: liveCoach.userId, name: 'Tomas' });
    const store = open();
    loseNetwork();
    await pass(20_000);
    expect(router.currentScene()).toBe('introScreen');
    findNetwork();
    await pass(9000);
    expect(router.currentScene()).toBe('homeScreen');
    expect(store.getState().userData.userId).toBe(player.userId);
  });
});

it('asks for a sign-in if the session ended while the app was away, but not after a single refused request', async () => {
  await storeToken();
  const store = createAppStore();
  render(
    <Provider store={store}>
      <AppShell />
    </Provider>,
  );
  await pass(9000);
  const comeBack = async (loading = getTeams()) => {
    AppEventBus.emit(APP_INTO_FOREGROUND);
    await act(() => store.dispatch(loading));
    await pass(3000);
    return router.currentScene();
  };
  const articles = `${server.origin}/content/spaces/any/environments/master/entries`;
  await comeBack(load(articles, v.unknown(), () => ({ type: 'articles' })));
  expect(server.requestsTo(AUTH_USER)).toHaveLength(1);
  server.answerNext(TEAMS, 401);
  expect(await comeBack()).toBe('homeScreen');
  expect(server.requestsTo(AUTH_USER)).toHaveLength(2);
  server.state.revokeTokens(player.userId);
  expect(await comeBack()).toBe('introScreen');
});

it('tries again while the server is broken, with the same token', async () => {
  const token = await storeToken();
  server.answerNext(AUTH_USER, 503, 503);
  open();
  await pass(9000);
  expect(router.currentScene()).toBe('homeScreen');
  expect(server.requestsTo(AUTH_USER)).toMatchObject([{ token }, { token }, { token }]);
});

it('keeps the token when a load balancer refuses it, and still opens the app for its owner', async () => {
  const token = await storeToken();
  await storeUser();
  server.answerNext(AUTH_USER, 403, 404, 403, 'page');
  open();
  await pass(8000);
  expect(router.currentScene()).toBe('homeScreen');
  expect(await getTokenKey()).toBe(token);
  await pass(6000);
  expect(server.requestsTo(AUTH_USER).map((request) => request.token)).toEqual(Array(5).fill(token));
});

it.each([
  ['a stored user', true, 'homeScreen'],
  ['nobody stored', false, 'introScreen'],
])('leaves the logo even without a network, and keeps the token: %s', async (_what, hasUser, scene) => {
  const token = await storeToken();
  if (hasUser) {
    await storeUser();
  }
  setApiBaseUrl(UNREACHABLE_SERVER);
  open();
  reportReachability(false);
  await pass(9500);
  expect(router.currentScene()).toBe(scene);
  expect(await getTokenKey()).toBe(token);
});

describe('an answer that comes after 20 seconds', () => {
  beforeEach(async () => {
    await storeToken();
    server.answerNext(AUTH_USER, 'late');
  });

  it('does not keep a stored user waiting on the logo, nor the app offline', async () => {
    await storeUser();
    open();
    await pass(10_000);
    expect(router.currentScene()).toBe('homeScreen');
    expect(ConnectivityManager.getInstance().isOfflineModeOn()).toBe(false);
  });

  it('signs in a user who still waits on the intro', async () => {
    open();
    await pass(18_000);
    expect(router.currentScene()).toBe('introScreen');
    await pass(7000);
    expect(router.currentScene()).toBe('homeScreen');
  });

  it('does not sign in a user who has opened another screen', async () => {
    const store = open();
    await pass(18_000);
    act(() => router.open('loginScreen'));
    await pass(7000);
    expect(router.currentScene()).toBe('loginScreen');
    expect(store.getState().userData.userId).toBeNull();
    expect(await getTokenKey()).not.toBeNull();
  });

  it('ends a session that has been refused, also when its user is in the app', async () => {
    server.state.revokeTokens(player.userId);
    await storeUser();
    const store = open();
    await pass(16_000);
    expect(router.currentScene()).toBe('homeScreen');
    await pass(9000);
    expect(router.currentScene()).toBe('introScreen');
    expect(store.getState().userData.userId).toBeNull();
  });
});

it('returns to the server of the last sign-in, even without a network', async () => {
  await storeToken();
  await storeUser();
  await storeData(RUNVIK_API_SERVER_CACHE, 'https://eu.runvik.example/app');
  jest.replaceProperty(EnvConfig, 'TRUSTED_SERVER_HOSTS', ['.runvik.example']);
  ConnectivityManager.getInstance().setNoInternet();
  open();
  await pass(6000);
  expect(router.currentScene()).toBe('homeScreen');
  expect(BASE_URL).toBe('https://eu.runvik.example/app');
  jest.restoreAllMocks();
});

it('opens an invitation that came before the phone closed the app, but only once', async () => {
  createAppStore();
  storeInvitation('runvik://teaminvite/abc');
  await clearKeyValueStore();
  await storeToken();
  open();
  await pass(9000);
  expect(router.currentScene()).toBe('teamInviteScreen');
  expect(await getStoredInvitation()).toBeNull();
});

describe('a mailed link that opens the app', () => {
  const startLink = (link: string | null) => jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);

  afterEach(() => void startLink(null));

  const followLinkOf = async (email: string) => {
    await createAppStore().dispatch(sendLoginLink(email));
    const key = /sso\/([^/]+)/.exec(server.state.mails.at(-1)?.content ?? '')?.[1];
    const store = open();
    act(() => followLink(`runvik://sso/${key}`));
    return store;
  };

  it.each(['nobody', 'a visitor of the demo'])('signs in at once if the last user was %s', async (who) => {
    const demo = server.state.accounts.find(({ isDemo }) => isDemo);
    if (demo && who !== 'nobody') {
      await credentialStore.set(ORIG_BASE_URL, server.state.newToken(demo));
      await storeData(USER_DATA_KEY, { userId: demo.userId, isDemo: true });
    }
    await followLinkOf(player.email);
    await pass(1500);
    expect(router.currentScene()).toBe('homeScreen');
    await pass(6000);
    expect(router.currentScene()).toBe('homeScreen');
  });

  it('is ignored when Android delivers it again, even after a sign-out', async () => {
    await createAppStore().dispatch(sendLoginLink(player.email));
    const key = /sso\/([^/]+)/.exec(server.state.mails.at(-1)?.content ?? '')?.[1];
    startLink(`runvik://sso/${key}`);
    const store = open();
    let stopListening = configureDeepLinks();
    await pass(3000);
    expect(router.currentScene()).toBe('homeScreen');
    act(() => void store.dispatch(logoutUser()));
    await pass(1000);
    stopListening();

    act(() => router.reset('landingScreen'));
    stopListening = configureDeepLinks();
    await pass(1000);
    expect(router.currentScene()).toBe('landingScreen');
    stopListening();
  });

  it('works again if the user cancelled the first try while the server was silent', async () => {
    await createAppStore().dispatch(sendLoginLink(player.email));
    const ssoKey = /sso\/([^/]+)/.exec(server.state.mails.at(-1)?.content ?? '')?.[1] ?? '';
    server.answerNext(SSO_SIGNIN({ ssoKey }), 'late');
    startLink(`runvik://sso/${ssoKey}`);
    open();
    await pass(5000);
    act(cancelAll);
    await pass(500);
    expect(router.currentScene()).toBe('introScreen');
    const stopListening = configureDeepLinks();
    await pass(3000);
    expect(router.currentScene()).toBe('homeScreen');
    stopListening();
  });

  it('opens the same invitation again once the app has been started without it', async () => {
    await storeToken();
    open();
    await pass(6000);
    const startBy = async (link: string | null) => {
      act(() => void router.popTo('homeScreen'));
      startLink(link);
      const stopListening = configureDeepLinks();
      await pass(500);
      stopListening();
      return router.currentScene();
    };
    const invitation = 'runvik://teaminvite/squad';
    expect(await startBy(invitation)).toBe('teamInviteScreen');
    await markStartLinkAnswered('squad');
    expect(await startBy(invitation)).toBe('homeScreen');
    await startBy(null);
    expect(await startBy(invitation)).toBe('teamInviteScreen');
  });

  it.each([
    ['Expired', 'used-up', 200],
    ['Oops, sign-in failed', 'unknown', 'nothing'],
  ] as const)('leads a signed-in user home if it fails, and says once: %s', async (title, ssoKey, answer) => {
    await storeToken();
    server.answerNext(AUTH_USER, 503, 503);
    server.answerNext(SSO_SIGNIN({ ssoKey }), answer);
    startLink(`runvik://sso/${ssoKey}`);
    open();
    await pass(12_000);
    expect(shownDialog()?.title).toBe(title);
    answerDialog('OK');
    expect(router.currentScene()).toBe('homeScreen');

    // Android delivers the link again.
    const stopListening = configureDeepLinks();
    await pass(1000);
    expect(shownDialog()).toBeUndefined();
    stopListening();
  });

  it.each([
    ['OK', liveCoach.userId, 'start_live_session'],
    ['Cancel', player.userId, 'homeScreen'],
  ])('asks before it signs out the current user: %s', async (answer, userId, scene) => {
    await storeToken();
    const store = await followLinkOf(liveCoach.email);
    await pass(5000);
    expect(shownDialog()?.title).toBe('Switch accounts?');
    expect(store.getState().userData.userId).toBe(player.userId);
    answerDialog(answer);
    await pass(3000);
    expect(store.getState().userData.userId).toBe(userId);
    expect(router.currentScene()).toBe(scene);
  });

  it('leads to the intro when a slow server refuses both the link and the session', async () => {
    await storeToken();
    server.state.revokeTokens(player.userId);
    server.answerNext(AUTH_USER, 'late');
    server.answerNext(SSO_SIGNIN({ ssoKey: 'used-up' }), 'late');
    open();
    act(() => followLink('runvik://sso/used-up'));
    while (!shownDialog()) await pass(250);
    answerDialog('OK');
    await pass(9000);
    expect(router.currentScene()).toBe('introScreen');
  });

  it('leads back to the logo while the app is still signing in the last user', async () => {
    await storeToken();
    server.answerNext(AUTH_USER, 503, 503);
    await followLinkOf(liveCoach.email);
    while (!shownDialog()) await pass(250);
    answerDialog('Cancel');
    await pass(250);
    expect(router.currentScene()).toBe('landingScreen');
    await pass(9000);
    expect(router.currentScene()).toBe('homeScreen');
  });
});
