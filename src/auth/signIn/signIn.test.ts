import { waitFor } from '@testing-library/react-native';
import { createAppStore } from '@/app/createAppStore';
import { leaveDemo, switchToDemo } from '@/auth/demo/demoSwitch';
import { requestResetPassword, submitResetPassword } from '@/auth/passwordReset/passwordReset';
import { chooseLanguage, resolveUserLanguage } from '@/auth/session/language';
import { logoutUser } from '@/auth/session/sessionEnd';
import { initOfflineUserSession } from '@/auth/session/sessionStart';
import { registerUser, validateEmail } from '@/auth/signUp/registration';
import { signInMethods } from '@/auth/social/signInMethods';
import { signInWithSocialAccount } from '@/auth/social/signInWithSocialAccount';
import { getTokenKey } from '@/core/api/authToken';
import {
  AUTH_DEMO_USER,
  AUTH_USER,
  REGISTER_USER_WITHOUT_DETAILS,
  REVIEW_PERMISSIONS,
  SSO_SIGNIN,
  VALIDATE_RESET_PASSWORD,
} from '@/core/api/endpoints';
import { AppEventBus, COACH_USER_AUTHENTICATED, USER_AUTHENTICATED } from '@/core/events/AppEventBus';
import { BASE_URL, ORIG_BASE_URL } from '@/core/serverAddress/baseUrl';
import { cancelAll } from '@/core/session/cancellable';
import { changeCurrentSession } from '@/core/session/session';
import {
  clearKeyValueStore,
  PLAYER_AVATAR_KEY,
  retrieveData,
  storeData,
  USER_DATA_KEY,
  USER_LANGUAGE_KEY,
} from '@/core/storage/keyValueStorage';
import { sleep } from '@/core/time/waiting';
import { changeLanguage } from '@/i18n/translate';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { credentialStore } from '@/platform/storage/credentialStore';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { credentialsOf, kioskUser, liveCoach, player } from '../../../local-server/data/accounts';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { getMagicLoginInfo, sendLoginLink } from './magicLink';
import { loginNormalUser } from './signIn';
import { signInErrorText } from './signInErrorText';

type ObservedServer = Awaited<ReturnType<typeof startObservedServer>>;

const credentials = credentialsOf(player);

let server: ObservedServer;
let store: ReturnType<typeof createAppStore>;

beforeEach(async () => {
  server = await startObservedServer();
  store = createAppStore();
});

afterEach(async () => {
  changeCurrentSession(null);
  changeLanguage('en');
  await clearKeyValueStore();
  await keyValueStore.clear();
  await server.close();
});

const userId = () => store.getState().userData.userId;

/** The key in the last mailed link. */
const mailedKey = () => /sso\/([^/]+)/.exec(server.state.mails.at(-1)?.content ?? '')?.[1] ?? '';

const keyFor = async (email: string) => {
  await store.dispatch(sendLoginLink(email, true));
  return mailedKey();
};

describe('a password', () => {
  it('signs in with one request, even if the user taps the button twice', async () => {
    const outcomes = await Promise.all([
      store.dispatch(loginNormalUser(credentials)),
      store.dispatch(loginNormalUser(credentials)),
    ]);

    expect(outcomes).toEqual([true, true]);
    expect(server.requestsTo(AUTH_USER)).toHaveLength(1);
    expect(store.getState().userData).toMatchObject({ userId: player.userId, name: 'Mara Lindqvist' });
    expect(await getTokenKey()).toMatch(new RegExp(`^${player.userId}:`));
  });

  it('that is wrong shows the error text of the server', async () => {
    expect(await store.dispatch(loginNormalUser({ ...credentials, password: 'tennis' }))).toBe(false);

    expect(userId()).toBeNull();
    expect(store.getState().login).toMatchObject({ error: true, errorMessage: 'Wrong email or password' });
  });

  it('lets the app store ask for a rating when the server does not say whether the app should', async () => {
    server.answerNext(REVIEW_PERMISSIONS, 500);
    await store.dispatch(loginNormalUser(credentials));
    await waitFor(() => expect(store.getState().userData.userReviewEnable).toBe(false));
  });

  it('opens the coach part of the app for a live coach', async () => {
    const events: string[] = [];
    const listeners = [USER_AUTHENTICATED, COACH_USER_AUTHENTICATED].map((id) =>
      AppEventBus.listen(id, () => events.push(id)),
    );

    await store.dispatch(loginNormalUser(credentialsOf(liveCoach)));

    expect(events).toEqual([COACH_USER_AUTHENTICATED]);
    for (const listener of listeners) AppEventBus.removeListenerFromAll(listener);
  });
});

describe('the stored token', () => {
  const signInAgain = async () => {
    await store.dispatch(loginNormalUser(credentials));
    store = createAppStore();
    return getTokenKey();
  };

  it('is kept when the server does not answer', async () => {
    const token = await signInAgain();
    server.answerNext(AUTH_USER, 503, 503);

    const outcomes = [
      await store.dispatch(loginNormalUser()),
      await store.dispatch(loginNormalUser()),
      await store.dispatch(loginNormalUser()),
    ];

    expect(outcomes).toEqual([false, false, true]);
    expect(
      server
        .requestsTo(AUTH_USER)
        .slice(-3)
        .map((request) => request.token),
    ).toEqual([token, token, token]);
    expect(userId()).toBe(player.userId);
  });

  it('is deleted when the server refuses it', async () => {
    await signInAgain();
    server.state.revokeTokens(player.userId);

    expect(await store.dispatch(loginNormalUser())).toBe(false);

    expect(await getTokenKey()).toBeNull();
  });

  it('opens the app offline, but only with the data of its own user', async () => {
    await signInAgain();
    await storeData(USER_DATA_KEY, { userId: liveCoach.userId });
    expect(await store.dispatch(initOfflineUserSession())).toBe(false);

    await storeData(USER_DATA_KEY, { userId: player.userId, language: 'en' });
    expect(await store.dispatch(initOfflineUserSession())).toBe(true);
    expect(userId()).toBe(player.userId);
  });

  it('opens the app offline with the data that an earlier version has stored', async () => {
    await signInAgain();
    await storeData(USER_DATA_KEY, {
      userId: String(player.userId),
      playerId: '7',
      isCoach: 1,
      teamInfo: null,
    });

    expect(await store.dispatch(initOfflineUserSession())).toBe(true);
    expect(store.getState().userData).toMatchObject({ userId: player.userId, playerId: 7, isCoach: true });
  });
});

describe('the phone of a former user', () => {
  const signInAsCoach = () => store.dispatch(loginNormalUser(credentialsOf(liveCoach)));

  it('shows no data of that user, however their session ended', async () => {
    await store.dispatch(loginNormalUser(credentials));
    await storeData(PLAYER_AVATAR_KEY, 'their picture');
    await credentialStore.remove(ORIG_BASE_URL);
    changeCurrentSession(null);
    store = createAppStore();

    await signInAsCoach();

    expect(await retrieveData(PLAYER_AVATAR_KEY)).toBeNull();
  });

  it('shows no data that an earlier version of the app has stored', async () => {
    await storeData(USER_DATA_KEY, { userId: player.userId });
    await storeData(PLAYER_AVATAR_KEY, 'their picture');

    await signInAsCoach();

    expect(await retrieveData(PLAYER_AVATAR_KEY)).toBeNull();
  });
});

describe('an external service', () => {
  const signInWithGoogle = async (choice: string) => {
    const chosen = signInMethods.Google?.();
    answerDialog(choice);
    const account = await chosen;
    return account && typeof account === 'object'
      ? store.dispatch(signInWithSocialAccount(account))
      : account;
  };

  it('signs in only users who have an account', async () => {
    expect(await signInWithGoogle('Cancel')).toBe('cancelled');
    expect(await signInWithGoogle('Noa Ferreira (noa@runvik.example)')).toBe('unknown');
    expect(await signInWithGoogle('Mara Lindqvist (mara@runvik.example)')).toBe('signedIn');
    expect(store.getState().userData).toMatchObject({ userId: player.userId, isSocialSignIn: true });
  });

  it('signs in nobody if the server refuses the new session at once', async () => {
    server.answerNext(AUTH_USER, 200, 403);

    expect(await signInWithGoogle('Mara Lindqvist (mara@runvik.example)')).toBe('failed');

    expect(userId()).toBeNull();
    expect(await getTokenKey()).toBeNull();
  });
});

describe('a mailed link', () => {
  it('signs in once, and creates the account if there is none', async () => {
    const key = await keyFor('new.player+1@runvik.example');

    expect(await store.dispatch(getMagicLoginInfo(key))).toBe(true);
    expect(store.getState().userData).toMatchObject({
      email: 'new.player+1@runvik.example',
      isMagicSignIn: true,
    });
    expect(await store.dispatch(getMagicLoginInfo(key))).toBe(false);
    expect(store.getState().login.error).toBe(false);
    expect(server.requestsTo(SSO_SIGNIN({ ssoKey: key }))).toHaveLength(1);
  });

  it.each(['used-up', '..', 'a/../b'])(
    'that is refused changes nothing for a signed-in user: %s',
    async (key) => {
      await store.dispatch(loginNormalUser(credentials));
      const token = await getTokenKey();

      expect(await store.dispatch(getMagicLoginInfo(key))).toBe(false);

      expect(userId()).toBe(player.userId);
      expect(await getTokenKey()).toBe(token);
      expect(server.received.at(-1)?.path).not.toBe('user/b');
    },
  );

  it('is never sent to a server that is not the maker’s', async () => {
    const foreign = await startObservedServer({ isForeign: true });
    await store.dispatch(loginNormalUser(credentials));

    await store.dispatch(getMagicLoginInfo('abc', `${foreign.origin}/api`));
    await foreign.close();

    expect(foreign.received).toEqual([]);
    expect(server.received.at(-1)).toMatchObject({ path: 'user/ssoLogin/abc', token: undefined });
    expect(BASE_URL).toBe(`${server.origin}/api`);
  });

  describe('while the former session is still ending', () => {
    beforeEach(() => {
      const { remove } = credentialStore;
      jest.spyOn(credentialStore, 'remove').mockImplementation(async (name) => {
        await sleep(200);
        return remove(name);
      });
    });

    afterEach(() => jest.restoreAllMocks());

    it.each([
      ['signs in, and the user stays signed in', false, player.userId],
      ['can still be cancelled', true, null],
    ])('%s', async (_what, isCancelled, owner) => {
      await store.dispatch(loginNormalUser(credentials));
      const key = await keyFor(player.email);
      const end = store.dispatch(logoutUser());
      const link = store.dispatch(getMagicLoginInfo(key));
      await sleep(150);
      if (isCancelled) {
        cancelAll();
      }
      expect(await link).toBe(!isCancelled);
      await end;
      expect(userId()).toBe(owner);
      expect((await getTokenKey()) === null).toBe(isCancelled);
    });
  });

  it('of another user ends the current session, and its late answers are ignored', async () => {
    const key = await keyFor(liveCoach.email);
    await store.dispatch(loginNormalUser(credentials));
    const signIn = store.dispatch(getMagicLoginInfo(key));
    const late = store.dispatch(async (dispatch, _getState, { api }) => {
      await signIn;
      dispatch({ type: 'SET_USER_DATA', payload: { name: 'Mara again' } });
      return api.get('system/status');
    });

    await waitFor(() => expect(shownDialog()).toBeDefined());
    expect(userId()).toBe(player.userId);
    answerDialog('OK');

    expect(await signIn).toBe(true);
    expect(await late).toBe(false);
    expect(store.getState().userData).toMatchObject({ userId: liveCoach.userId, name: 'Tomas Okafor' });
  });

  it('of another user has expired once the current user has declined it', async () => {
    const key = await keyFor(liveCoach.email);
    await store.dispatch(loginNormalUser(credentials));
    const signIn = store.dispatch(getMagicLoginInfo(key));
    await waitFor(() => expect(shownDialog()).toBeDefined());
    answerDialog('Cancel');
    expect(await signIn).toBe(false);
    await store.dispatch(getMagicLoginInfo(key));
    expect(store.getState().login.errorMessage).toBe('server.error.token.expired');
  });
});

it('a visitor cannot leave a kiosk by a link or the demo, and their link stays valid', async () => {
  const key = await keyFor(player.email);
  await store.dispatch(loginNormalUser(credentialsOf(kioskUser)));

  expect(await store.dispatch(getMagicLoginInfo(key))).toBe(false);
  expect(await store.dispatch(switchToDemo())).toBe(false);
  expect(userId()).toBe(kioskUser.userId);
  // The phone has been restarted, and its user is not signed in again yet.
  changeCurrentSession(null);
  store = createAppStore();
  expect(await store.dispatch(getMagicLoginInfo(key))).toBe(false);
  expect(server.received.some(({ path }) => path.includes(key))).toBe(false);
});

describe('the demo', () => {
  beforeEach(() => store.dispatch(loginNormalUser(credentials)));

  it('opens, and gives the user their own account and data back', async () => {
    const token = await getTokenKey();
    const answers = async () => (await keyValueStore.keys()).filter((key) => key.endsWith('teams'));
    const own = { request: { status: 200, data: 'own' }, dateAdded: Date.now() };
    await storeData('teams', own);

    expect(await store.dispatch(switchToDemo())).toBe(true);
    expect(store.getState()).toMatchObject({ userData: { isDemo: true }, demoInfo: { isInDemo: true } });

    await store.dispatch((_dispatch, _getState, { api }) => api.get('teams'));
    expect(await answers()).toHaveLength(2);

    expect(await store.dispatch(leaveDemo())).toBe(true);
    expect(await answers()).toEqual(['teams']);
    expect(await retrieveData('teams')).toEqual(own);
    expect(store.getState()).toMatchObject({
      userData: { isDemo: false, userId: player.userId },
      demoInfo: { isInDemo: false },
    });
    expect(server.received.some((request) => request.path === AUTH_USER && request.token === token)).toBe(
      true,
    );
    expect(await credentialStore.get('DEMO_ORIG_AUTH_CACHE')).toBeNull();
  });

  it('leaves everything as it was when the server is down', async () => {
    const own = await getTokenKey();
    server.answerNext(AUTH_DEMO_USER, 502);

    expect(await store.dispatch(switchToDemo())).toBe(false);
    expect(shownDialog()?.title).toBe('could not continue in demo mode at this time.');
    answerDialog('OK');
    expect(userId()).toBe(player.userId);
    expect(await getTokenKey()).toBe(own);

    await store.dispatch(switchToDemo());
    const demo = await getTokenKey();
    server.answerNext(AUTH_USER, 502);

    expect(await store.dispatch(leaveDemo())).toBe(false);
    answerDialog('OK');
    expect(store.getState().userData.isDemo).toBe(true);
    expect(await getTokenKey()).toBe(demo);
    expect(await store.dispatch(leaveDemo())).toBe(true);
  });
});

it.each([
  { chosen: 'de', account: 'fr', expected: 'de' },
  { chosen: null, account: 'fr-CA', expected: 'fr-CA' },
  { chosen: null, account: 'en-GB', expected: 'en' },
  { chosen: 'pt', account: 'fr', expected: 'en' },
])('the app uses $expected if the user chose $chosen and the account has $account', async (languages) => {
  await storeData(USER_LANGUAGE_KEY, languages.chosen);

  expect(await resolveUserLanguage(languages.account)).toBe(languages.expected);
});

it('a sign-out deletes all data of the user except the language chosen on this phone', async () => {
  store.dispatch(chooseLanguage('de'));
  await store.dispatch(requestResetPassword(player.email));
  await store.dispatch(loginNormalUser(credentials));
  await store.dispatch(switchToDemo());
  const before = createAppStore().getState();

  await store.dispatch(logoutUser());

  expect(await keyValueStore.entries()).toEqual([[USER_LANGUAGE_KEY, '"de"']]);
  expect(await getTokenKey()).toBeNull();
  expect(await credentialStore.get('DEMO_ORIG_AUTH_CACHE')).toBeNull();
  expect(await credentialStore.get('resetPasswordStored')).toBeNull();
  expect(store.getState()).toEqual({ ...before, bleStatus: store.getState().bleStatus });
});

describe('a new account', () => {
  it('opens at the second try when the first answer was lost, but not with another password', async () => {
    expect(await validateEmail(player.email)).toBe('Email is already in use');
    expect(await validateEmail('noa@runvik.example')).toBeNull();

    const params = { email: 'noa@runvik.example', password: 'football' };
    server.answerNext(REGISTER_USER_WITHOUT_DETAILS, 'lost', 503);
    expect(await store.dispatch(registerUser(params))).toBe(false);
    expect(await store.dispatch(registerUser({ ...params, password: 'a guess' }))).toBe(false);
    expect(server.requestsTo(AUTH_USER)).toEqual([]);
    expect(store.getState()).toMatchObject({
      login: { error: false },
      register: { errorMessage: 'email.in.use', showLoading: false },
      userData: { userId: null },
    });

    expect(await store.dispatch(registerUser(params))).toBe(true);
    expect(server.state.accountOfEmail('noa@runvik.example')).toMatchObject({
      country: null,
      firstName: ' ',
    });
    expect(store.getState().userData.email).toBe('noa@runvik.example');
  });
});

it.each([429, 500])("the server's refusals are recognised under status %s", async (status) => {
  const errorText = () => signInErrorText(store.getState().login.errorMessage);
  for (let attempt = 0; attempt < 5; attempt += 1) {
    await store.dispatch(loginNormalUser({ ...credentials, password: 'tennis' }));
  }
  server.refuseWith(status);
  await store.dispatch(loginNormalUser(credentials));
  expect(errorText()).toBe('Too many failed login attempts, try again later.');

  server.state.addAccount({ ...player, email: 'linked@runvik.example', password: null });
  await store.dispatch(loginNormalUser({ email: 'linked@runvik.example', password: 'tennis' }));
  expect(errorText()).toBe('Sign in the way you signed up');

  await store.dispatch(getMagicLoginInfo('used-up'));
  expect(store.getState().login.errorMessage).toBe('server.error.token.expired');

  expect(await validateEmail(player.email)).toBe('Email is already in use');
  expect(await store.dispatch(registerUser({ email: player.email, password: 'football' }))).toBe(false);
  expect(signInErrorText(store.getState().register.errorMessage)).toBe('Email is already in use');
});

it('five wrong passwords lock an account until a new password is set', async () => {
  for (let attempt = 0; attempt < 5; attempt += 1) {
    await store.dispatch(loginNormalUser({ ...credentials, password: 'tennis' }));
  }
  expect(await store.dispatch(loginNormalUser(credentials))).toBe(false);
  expect(store.getState().login.errorMessage).toBe('server.error.access.denied');

  await store.dispatch(requestResetPassword(player.email));
  const code = server.state.mails.at(-1)?.content;
  await store.dispatch(submitResetPassword({ code, password: 'handball', passwordConfirm: 'handball' }));
  expect(await store.dispatch(loginNormalUser({ ...credentials, password: 'handball' }))).toBe(true);
});

it('a new password needs the mailed code', async () => {
  await store.dispatch(requestResetPassword(player.email));
  const code = server.state.mails.at(-1)?.content;
  const answer = { password: 'handball', passwordConfirm: 'handball' };

  expect(await store.dispatch(submitResetPassword({ ...answer, code: '000' }))).toMatchObject({
    kind: 'refused',
  });
  const emptyAnswer = 204;
  server.answerNext(VALIDATE_RESET_PASSWORD, emptyAnswer, emptyAnswer);
  expect(await store.dispatch(submitResetPassword({ ...answer, code }))).toMatchObject({
    kind: 'unreachable',
  });
  expect(await store.dispatch(submitResetPassword({ ...answer, code }))).toBe(true);
  expect(await store.dispatch(loginNormalUser({ email: player.email, password: 'handball' }))).toBe(true);
});
