import { SWITCH_TO_DEMO } from '@/auth/demo/demoInfoSlice';
import { clearStoredResetToken } from '@/auth/passwordReset/pendingReset';
import type { LoginResponse } from '@/auth/signIn/LoginResponse';
import { getPreDemoAuth, setAuthToken } from '@/core/api/authToken';
import { REVIEW_PERMISSIONS } from '@/core/api/endpoints';
import { AppVersion, OfflineModeEnabled, TargetServer } from '@/core/config/AppConfig';
import { errorReporter } from '@/core/errors/errorReporter';
import { AppEventBus, COACH_USER_AUTHENTICATED, USER_AUTHENTICATED } from '@/core/events/AppEventBus';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import { moveToServer } from '@/core/serverAddress/serverRouting';
import { DEMO_ORIG_AUTH_CACHE, retrieveData, storeData, USER_DATA_KEY } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { isStrvSubAccount } from '@/core/userTypes';
import { PushNotificationService } from '@/home/notifications/PushNotificationService';
import { credentialStore } from '@/platform/storage/credentialStore';
import { BleManager } from '@/pod/link/BleManager';
import type { ActiveUserRecord } from '@/profile/userData/userDataSlice';
import { SET_USER_DATA } from '@/profile/userData/userDataSlice';
import { resolveUserLanguage, setLanguage, speak } from './language';
import { runSteps } from './runSteps';
import { endSession } from './sessionEnd';

/** How the user got in. */
export interface SignInKind {
  isSocialSignIn?: boolean;
  isMagicSignIn?: boolean;
  isNewAccount?: boolean;
}

const activeUserRecord = (
  answer: LoginResponse,
  { isSocialSignIn = false, isMagicSignIn = false }: SignInKind,
  language: string,
): ActiveUserRecord => ({
  userId: answer.userID,
  dataOwnerUserID: answer.dataOwnerUserID,
  userType: answer.userType,
  ownerID: answer.ownerID,
  email: answer.email,
  playerId: answer.playerID,
  name: answer.displayName,
  firstName: answer.firstName,
  isCoach: answer.isCoach,
  betaUserType: answer.runvikBetaUserType,
  userReviewEnable: answer.userReviewEnable,
  isRunvikKiosk: answer.isRunvikKiosk,
  isRunvikDebugEnabled: answer.isRunvikDebugEnabled,
  isRunvikTeamPrivate: answer.isRunvikTeamPrivate,
  isKinetagUser: answer.isKinetagUser,
  runvikFlags: answer.runvikFlags,
  hasHadDeviceConnected: answer.hasHadDeviceConnected,
  isDemo: answer.isDemo,
  isSocialSignIn,
  isMagicSignIn,
  isProfileComplete: answer.isProfileComplete,
  initialDefaultSportSet: answer.initialDefaultSportSet,
  teamInfo: answer.teamInfo,
  region: answer.region,
  pushNotificationRegion: answer.pushNotificationRegion,
  language,
  isLiveAppUser: answer.isLiveAppUser,
});

const storeUser = (user: ActiveUserRecord) => OfflineModeEnabled && storeData(USER_DATA_KEY, user);

const setPushIdentity = ({ pushNotificationRegion, userId, userType, isLiveAppUser }: ActiveUserRecord) => {
  if (!pushNotificationRegion) {
    return;
  }
  const pushId = `${pushNotificationRegion}${userId}`;
  // Tags belong to the user who is named at that time.
  PushNotificationService.addExternalUserId(pushId);
  PushNotificationService.addDeviceTags({
    user_id: pushId,
    'Halvorn One for Individuals Athlete': !isStrvSubAccount(userType) && !isLiveAppUser,
    'App Version': AppVersion,
  });
};

/** For what no one has to wait for. */
const inBackground = (step: () => unknown) => () => {
  Promise.resolve().then(step).catch(logError);
};

/** Nobody waits for this on the way into the app: the home screen asks for a rating much later. */
const loadReviewPermission =
  (user: ActiveUserRecord): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { data } = await api.get(REVIEW_PERMISSIONS);
      const userReviewEnable = isRecord(data) && Boolean(data.userReviewEnable);
      dispatch(SET_USER_DATA({ userReviewEnable }));
      storeUser({ ...user, userReviewEnable });
    } catch (error) {
      logError(error);
    }
  };

/** The own account waits only while its owner looks at the demo. */
const settleOwnAccount =
  (isDemo: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (isDemo) {
      dispatch(SWITCH_TO_DEMO((await getPreDemoAuth()) !== null));
    } else {
      credentialStore.remove(DEMO_ORIG_AUTH_CACHE).catch(logError);
    }
  };

const announce = ({ isLiveAppUser }: Pick<ActiveUserRecord, 'isLiveAppUser'>) =>
  AppEventBus.emit(isLiveAppUser ? COACH_USER_AUTHENTICATED : USER_AUTHENTICATED);

/**
 * The one start of every session, once `server` has agreed to it. It ends the session of whoever else is
 * signed in, and never fails: what cannot be done now leaves the user signed in all the same.
 */
export const startSession =
  (answer: LoginResponse, server: string, kind: SignInKind = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api, changeSession }) => {
    const formerUser = getState().userData.userId;
    if (formerUser !== null && formerUser !== answer.userID) {
      await dispatch(endSession({ opensSignIn: false, keepsStore: answer.isDemo }));
    }
    await moveToServer(server);
    await setAuthToken(answer.sessionToken, changeSession);

    const language = await resolveUserLanguage(answer.localeIso);
    const asksForReview = !answer.isLiveAppUser && !kind.isNewAccount;
    const user = activeUserRecord(answer, kind, language);
    if (asksForReview) {
      user.userReviewEnable = false;
    }

    const { signal } = api;
    const unlessOver = (step: () => unknown) => () => signal.aborted || step();
    await runSteps(
      [
        () => dispatch(setLanguage(language, false, answer.userID)),
        () => dispatch(settleOwnAccount(user.isDemo)),
        () => dispatch(SET_USER_DATA(user)),
        inBackground(() => storeUser(user)),
        () => errorReporter.setPerson(`${TargetServer}${answer.region}-${answer.userID}`),
        () => setPushIdentity(user),
        inBackground(() => BleManager.initBleModule()),
        inBackground(clearStoredResetToken),
        () => announce(kind.isNewAccount ? { isLiveAppUser: false } : user),
        inBackground(() => asksForReview && dispatch(loadReviewPermission(user))),
      ].map(unlessOver),
    );
  };

const isActiveUser = (value: unknown): value is ActiveUserRecord =>
  isRecord(value) && typeof value.userId === 'number';

/** Lets the user of the last run in without a server. Answers whether there is one. */
export const initOfflineUserSession = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const user = await retrieveData(USER_DATA_KEY);
  if (!isActiveUser(user)) {
    return false;
  }
  await runSteps([
    () => user.language && dispatch(speak(user.language)),
    () => dispatch(SET_USER_DATA(user)),
    inBackground(() => BleManager.initBleModule()),
    () => announce(user),
  ]);
  return true;
};
