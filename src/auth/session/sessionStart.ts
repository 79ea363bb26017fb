import * as v from 'valibot';
import { SWITCH_TO_DEMO } from '@/auth/demo/demoInfoSlice';
import { clearStoredResetToken } from '@/auth/passwordReset/pendingReset';
import type { LoginResponse } from '@/auth/signIn/LoginResponse';
import { load } from '@/core/api/answers/load';
import { getPreDemoAuth, getStoredDataOwner, setAuthToken } from '@/core/api/authToken';
import { REVIEW_PERMISSIONS } from '@/core/api/endpoints';
import { AppVersion, TargetServer } from '@/core/config/AppConfig';
import { flag } from '@/core/data/schemas';
import { errorReporter } from '@/core/errors/errorReporter';
import { AppEventBus, COACH_USER_AUTHENTICATED, USER_AUTHENTICATED } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import { PushNotificationService } from '@/core/push/PushNotificationService';
import { moveToServer } from '@/core/serverAddress/serverRouting';
import { userIdOf } from '@/core/session/session';
import { DEMO_ORIG_AUTH_CACHE } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import type { ActiveUserRecord } from '@/core/user/ActiveUserRecord';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { isStrvSubAccount } from '@/core/userTypes';
import { credentialStore } from '@/platform/storage/credentialStore';
import { BleManager } from '@/pod/link/BleManager';
import { resolveUserLanguage, setLanguage, switchLanguage } from './language';
import { runSteps } from './runSteps';
import { endSession } from './sessionEnd';
import { storedUserOf } from './storedUser';

/** How the user signed in. */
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
  playerId: answer.playerID ?? null,
  name: answer.displayName ?? null,
  firstName: answer.firstName ?? null,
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
  teamInfo: answer.teamInfo ?? null,
  region: answer.region,
  pushNotificationRegion: answer.pushNotificationRegion,
  language,
  isLiveAppUser: answer.isLiveAppUser,
});

const setPushIdentity = ({ pushNotificationRegion, userId, userType, isLiveAppUser }: ActiveUserRecord) => {
  if (!pushNotificationRegion) {
    return;
  }
  const pushId = `${pushNotificationRegion}${userId}`;
  // The id has to be set first, since tags are added to the user who is set at that time.
  PushNotificationService.addExternalUserId(pushId);
  PushNotificationService.addDeviceTags({
    user_id: pushId,
    'Halvorn One for Individuals Athlete': !isStrvSubAccount(userType) && !isLiveAppUser,
    'App Version': AppVersion,
  });
};

/** Starts a step without waiting for its end. */
const inBackground = (step: () => unknown) => () => {
  Promise.resolve().then(step).catch(logError);
};

const ReviewPermission = v.object({ userReviewEnable: flag });

/** Loads whether the app may ask for a rating. The home screen needs this only much later. */
const loadReviewPermission = () =>
  load(REVIEW_PERMISSIONS, ReviewPermission, SET_USER_DATA, {
    // A failure counts as false, since the app store's own rating prompt waits until the value is known.
    failureAction: () => SET_USER_DATA({ userReviewEnable: false }),
  });

/**
 * In the demo, finds out whether the user has their own account to return to. Outside the demo, deletes the stored
 * token of that account.
 */
const updatePreDemoAuth =
  (isDemo: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (isDemo) {
      dispatch(SWITCH_TO_DEMO((await getPreDemoAuth()) !== null));
    } else {
      credentialStore.remove(DEMO_ORIG_AUTH_CACHE).catch(logError);
    }
  };

const emitAuthenticated = ({ isLiveAppUser }: Pick<ActiveUserRecord, 'isLiveAppUser'>) =>
  AppEventBus.emit(isLiveAppUser ? COACH_USER_AUTHENTICATED : USER_AUTHENTICATED);

/** Whether the sign-in opens or leaves the demo. The data of the user's own account then stays on the phone. */
const isDemoSwitch = async ({ userID, isDemo }: LoginResponse) =>
  isDemo || userIdOf((await getPreDemoAuth())?.sessionToken ?? '') === String(userID);

/** Clears the former user's data, however that session ended. */
const endFormerSession =
  (answer: LoginResponse): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const keepsStoredData = await isDemoSwitch(answer);
    // After a restart in the demo, the stored data still belongs to the player's own account.
    const formerUser = getState().userData.userId ?? (keepsStoredData ? null : await getStoredDataOwner());
    if (formerUser !== null && String(formerUser) !== String(answer.userID)) {
      await dispatch(endSession({ opensSignIn: false, keepsStoredData }));
    }
  };

/**
 * Starts a session that `server` has granted. Every session starts here. If a step fails, the user is still signed
 * in. Resolves to false only if the session has ended meanwhile.
 */
export const startSession =
  (answer: LoginResponse, server: string, kind: SignInKind = {}): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api, changeSession }) => {
    // Redraws open screens in the new language, but only those of a signed-in user. Sign-in screens close anyway,
    // and the screen of a mailed link would use the link again.
    const forceRender = getState().userData.userId !== null && !kind.isMagicSignIn;
    await dispatch(endFormerSession(answer));
    await moveToServer(server);
    await setAuthToken(answer.sessionToken, changeSession);

    const language = await resolveUserLanguage(answer.localeIso);
    const loadsReviewPermission = !answer.isLiveAppUser && !kind.isNewAccount;
    const user = activeUserRecord(answer, kind, language);
    if (loadsReviewPermission) {
      // Not known yet. The app store's rating prompt waits until it is.
      user.userReviewEnable = undefined;
    }

    // If the session ends while the steps are running, the remaining ones are left out.
    const { signal } = api;
    const unlessAborted = (step: () => unknown) => () => signal.aborted || step();
    await runSteps(
      [
        () => dispatch(setLanguage(language, forceRender, answer.userID)),
        () => dispatch(updatePreDemoAuth(user.isDemo)),
        () => dispatch(SET_USER_DATA(user)),
        () => errorReporter.setPerson(`${TargetServer}${answer.region}-${answer.userID}`),
        () => setPushIdentity(user),
        inBackground(() => BleManager.initBleModule()),
        inBackground(clearStoredResetToken),
        // A registration always opens the players' app, even for a coach of live sessions.
        () => emitAuthenticated(kind.isNewAccount ? { isLiveAppUser: false } : user),
        inBackground(() => loadsReviewPermission && dispatch(loadReviewPermission())),
      ].map(unlessAborted),
    );
    return !signal.aborted;
  };

/** Signs in the owner of the stored token without the server. Resolves to false if the phone lacks their data. */
export const initOfflineUserSession =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const user = await storedUserOf(api.token);
    if (!user) {
      return false;
    }
    await runSteps([
      () => user.language && dispatch(switchLanguage(user.language)),
      () => dispatch(SET_USER_DATA(user)),
      inBackground(() => BleManager.initBleModule()),
      () => emitAuthenticated(user),
    ]);
    return true;
  };
