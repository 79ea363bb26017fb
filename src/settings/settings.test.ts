import { waitFor } from '@testing-library/react-native';
import { createAppStore } from '@/app/createAppStore';
import { leaveDemo, switchToDemo } from '@/auth/demo/demoSwitch';
import { getMagicLoginInfo, sendLoginLink } from '@/auth/signIn/magicLink';
import { loginNormalUser } from '@/auth/signIn/signIn';
import {
  CHANGE_EMAIL,
  CHANGE_PASSWORD,
  GET_PROFILE,
  SEND_SUPPORT,
  UPDATE_USER_METRICS,
  USER_INACTIVE,
} from '@/core/api/endpoints';
import { AppEventBus, SHOW_DELETE_ACCOUNT_CONFIRMATION } from '@/core/events/AppEventBus';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { documentsFolder, rawFile } from '@/platform/files/rawFile';
import { getProfile } from '@/profile/loadProfile';
import { loadUnits } from '@/profile/units/metricUnits';
import { player } from '../../local-server/data/accounts';
import { startObservedServer } from '../../local-server/startObservedServer';
import { refreshOnServerChanges } from '../../scripts/jest/refreshOnServerChanges';
import { submitChangeEmail, submitChangePassword, submitCreatePassword } from './account/accountCalls';
import { deleteAccount } from './deleteAccount/deleteAccount';
import { updateUserMetrics, updateUserWeightType } from './units/saveUnits';

let server: Awaited<ReturnType<typeof startObservedServer>>;
let store: ReturnType<typeof createAppStore>;

const account = () => server.state.accounts.find(({ userId }) => userId === player.userId);

beforeEach(async () => {
  server = await startObservedServer();
  store = createAppStore();
  changeCurrentSession(`${server.state.newToken(player)}`);
  const { userId, playerId, email } = player;
  store.dispatch(SET_USER_DATA({ userId, playerId, email }));
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

describe('units', () => {
  const unitOf = (metric: 'distance' | 'topSpeed') =>
    store.getState().settings.userMetrics[metric]?.[0]?.unit;
  const otherUnit = (metric: 'distance' | 'topSpeed') => {
    const { systemMetrics } = store.getState().settings;
    const unit = systemMetrics[metric]?.find((offered) => offered.unit !== unitOf(metric));
    if (!unit) {
      throw new Error('There is nothing to choose');
    }
    return unit;
  };

  beforeEach(() => {
    refreshOnServerChanges(store);
    return store.dispatch(loadUnits());
  });

  test('two quick changes are both saved although an answer gets lost, and the figures come in the new units', async () => {
    const [distance, topSpeed] = [otherUnit('distance'), otherUnit('topSpeed')];
    server.answerNext(UPDATE_USER_METRICS, 'lost');
    const saved = await Promise.all([
      store.dispatch(updateUserMetrics('distance', distance)),
      store.dispatch(updateUserMetrics('topSpeed', topSpeed)),
    ]);
    expect(saved).toEqual([true, true]);
    await waitFor(() =>
      expect(store.getState().profile.personalBest.metrics).toContainEqual(
        expect.objectContaining({ metric: 'distance', unit: distance.unit }),
      ),
    );
    await store.dispatch(loadUnits());
    expect([unitOf('distance'), unitOf('topSpeed')]).toEqual([distance.unit, topSpeed.unit]);
  });

  test.each([[500, 500], [403], ['page', 'page']] as const)(
    'the unit stays the same when the server answers with %s',
    async (...faults) => {
      const before = unitOf('distance');
      server.answerNext(UPDATE_USER_METRICS, ...faults);
      expect(await store.dispatch(updateUserMetrics('distance', otherUnit('distance')))).toBe(false);
      expect(unitOf('distance')).toBe(before);
    },
  );

  test('a new weight unit is in the profile at once', async () => {
    await store.dispatch(getProfile(player.playerId));
    expect(await store.dispatch(updateUserWeightType('2'))).toBe(true);
    expect(store.getState().profile.profileData).toMatchObject({ weightType: '2', isImperialWeight: true });
  });
});

describe('account', () => {
  test('a new email address is shown once the server has accepted it', async () => {
    server.answerNext(CHANGE_EMAIL, 500);
    expect(await store.dispatch(submitChangeEmail({ newEmail: 'new@runvik.example' }))).toBe(false);
    expect(store.getState().userData.email).toBe(player.email);
    server.refuseWith(500);
    expect(await store.dispatch(submitChangeEmail({ newEmail: 'coach@runvik.example' }))).toBe('emailInUse');
    server.answerNormally();

    expect(await store.dispatch(submitChangeEmail({ newEmail: 'new@runvik.example' }))).toBe(true);
    expect(store.getState().userData.email).toBe('new@runvik.example');
    expect(account()?.email).toBe('new@runvik.example');
  });

  test('changing a password needs the old one, creating one does not', async () => {
    const values = { password: 'handball', passwordConfirm: 'handball' };
    expect(await store.dispatch(submitChangePassword({ ...values, currentPassword: 'guess' }))).toBe(false);
    expect(account()?.password).toBe('football');
    expect(await store.dispatch(submitChangePassword({ ...values, currentPassword: 'football' }))).toBe(true);
    expect(account()?.password).toBe('handball');
    expect(
      await store.dispatch(submitCreatePassword({ password: 'volleyball', passwordConfirm: 'volleyball' })),
    ).toBe(true);
    expect(account()?.password).toBe('volleyball');
  });

  test('a change whose answer got lost succeeds at the next try', async () => {
    server.answerNext(CHANGE_EMAIL, 'lost');
    server.answerNext(GET_PROFILE({ playerId: player.playerId }), 500);
    expect(await store.dispatch(submitChangeEmail({ newEmail: 'new@runvik.example' }))).toBe(false);
    expect(await store.dispatch(submitChangeEmail({ newEmail: 'new@runvik.example' }))).toBe(true);
    expect(store.getState().userData.email).toBe('new@runvik.example');

    const values = { currentPassword: 'football', password: 'handball', passwordConfirm: 'handball' };
    server.answerNext(CHANGE_PASSWORD, 'lost', 'lost');
    expect(await store.dispatch(submitChangePassword(values))).toBe(false);
    expect(await store.dispatch(submitChangePassword(values))).toBe(true);
    expect(account()?.password).toBe('handball');

    const wrong = { currentPassword: 'guess', password: 'volleyball', passwordConfirm: 'volleyball' };
    server.answerNext(CHANGE_PASSWORD, 'page');
    expect(await store.dispatch(submitChangePassword(wrong))).toBe(false);
    expect(account()?.password).toBe('handball');
  });

  test('a sign-in by a mailed link is remembered after the demo and a restart, until the user creates a password', async () => {
    const restart = async () => {
      store = createAppStore();
      await store.dispatch(loginNormalUser());
      return store.getState().userData;
    };
    await store.dispatch(sendLoginLink('new@runvik.example', true));
    changeCurrentSession(null);
    store = createAppStore();
    const ssoKey = /sso\/([^/]+)/.exec(server.state.mails.at(-1)?.content ?? '')?.[1] ?? '';
    await store.dispatch(getMagicLoginInfo(ssoKey));
    await store.dispatch(switchToDemo());
    await store.dispatch(leaveDemo());
    expect(await restart()).toMatchObject({ email: 'new@runvik.example', isMagicSignIn: true });

    await store.dispatch(submitCreatePassword({ password: 'handball', passwordConfirm: 'handball' }));
    expect(await restart()).toMatchObject({ email: 'new@runvik.example', isMagicSignIn: false });
  });
});

test('an account is deleted when the server agrees, even if the note to support fails', async () => {
  // A user who signed up through another service may have no email address.
  store.dispatch(SET_USER_DATA({ email: '' }));
  const confirmations = jest.fn();
  const listener = AppEventBus.listen(SHOW_DELETE_ACCOUNT_CONFIRMATION, confirmations);
  // The first request fails, and the repeated one finds the session ended: neither proves that the account is gone.
  server.answerNext(USER_INACTIVE, 503, 401);
  expect(await store.dispatch(deleteAccount('Other'))).toBe(false);
  expect(confirmations).not.toHaveBeenCalled();
  expect(server.state.mails.at(-1)?.content).toMatch(/email: none - userID: 4101 - reason: Other$/);

  const recording = `${documentsFolder()}/1700000000_300.raw`;
  await rawFile.create(recording, new Uint8Array(1));
  server.answerNext(SEND_SUPPORT, 500);
  const first = store.dispatch(deleteAccount('Other'));
  expect(store.getState().deleteAccount.isLoading).toBe(true);
  // The user taps the button a second time.
  expect(await store.dispatch(deleteAccount('Other'))).toBe(false);
  expect(await first).toBe(true);
  expect(confirmations).toHaveBeenCalledTimes(1);
  expect(account()?.isInactive).toBe(true);
  expect(await rawFile.exists(recording)).toBe(false);
  expect(store.getState().deleteAccount.isLoading).toBe(false);
  AppEventBus.removeListener(SHOW_DELETE_ACCOUNT_CONFIRMATION, listener);
});
