import { checkAndUpdateHealthKitStatus } from '@/auth/healthKit/healthKit';
import { checkForResetToken } from '@/auth/passwordReset/pendingReset';
import { enterApp } from '@/auth/session/enterApp';
import { restoreChosenLanguage } from '@/auth/session/language';
import { runSteps } from '@/auth/session/runSteps';
import { initOfflineUserSession } from '@/auth/session/sessionStart';
import { shareInFlight } from '@/auth/session/shareInFlight';
import { loginWithToken } from '@/auth/signIn/signIn';
import { getCountries } from '@/auth/signUp/countries';
import { restoreAuthToken, restoreOwnAccount } from '@/core/api/authToken';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { untilConnected } from '@/core/connectivity/untilConnected';
import { AppEventBus, CLOSE_LOAD_LIGHTBOX } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import { discoverApiEndpoint } from '@/core/serverAddress/serverRouting';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { isIOS } from '@/platform/device/os';
import { BleManager } from '@/pod/link/BleManager';

/** The logo is shown for at least this long. */
const LOGO_MS = 3000;
const SPLASH_MS = 2000;
/** The pause after a failed sign-in: 2 seconds after each of the first four tries, 4 after the next four, and so on. */
const retryPauseMs = (tries: number) => Math.ceil(tries / 4) * 2000;

/** After waiting this long for an answer, the app opens with the user and the data that are stored on the phone. */
const SIGN_IN_WAIT_MS = 5000;

const isSceneShown = (...scenes: readonly ReturnType<typeof router.currentScene>[]) =>
  scenes.includes(router.currentScene());

/** Opens the app, unless the user has opened another screen meanwhile. */
const enterIfWaiting = (): AppThunk => (dispatch) => {
  if (isSceneShown('landingScreen', 'introScreen')) {
    dispatch(enterApp());
  }
};

/** Tries to sign in with the token until the server accepts or refuses it. The pauses between the tries grow. */
const signInWithRetry =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const { token } = api;
    // Another sign-in or a sign-out also stops the retries.
    const isTokenCurrent = () => api.token === token && !api.signal.aborted;
    const connectivity = ConnectivityManager.getInstance();
    const isStillWanted = () =>
      getState().userData.userId !== null ||
      isSceneShown('landingScreen', 'introScreen', 'magicSigninErrorScreen');
    let tries = 0;
    while (isTokenCurrent()) {
      const canTry = !connectivity.isOfflineModeOn() && isStillWanted();
      if (canTry && (await dispatch(loginWithToken({ isStillWanted })))) {
        return true;
      }
      // While it can't try, the app checks after the shortest pause whether it can again.
      tries = canTry ? tries + 1 : 1;
      if (isTokenCurrent()) {
        await sleep(retryPauseMs(tries));
      }
    }
    // Another sign-in may have replaced the token.
    return getState().userData.userId !== null;
  };

/**
 * Signs in the token's owner. If the token is refused, signs in to the account that was left for a look at the
 * demo. Keeps trying until the servers have decided, even while the app is open.
 */
const signInOwner =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api, changeSession }) =>
    (await dispatch(signInWithRetry())) ||
    (api.token === null && (await restoreOwnAccount(changeSession)) && dispatch(signInWithRetry()));

/** Call this when the session seems to have ended while the app is open. */
export const checkToken = shareInFlight(
  (): AppThunk<Promise<void>> => async (dispatch) => {
    if (await dispatch(signInOwner())) {
      dispatch(enterIfWaiting());
    }
  },
);

/** Signs in the phone's owner: through the server or, if that is too slow, from the record on the phone. */
const resumeSession = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const timeout = sleep(SIGN_IN_WAIT_MS);
  await Promise.race([untilConnected(), sleep(LOGO_MS)]);
  const signIn = dispatch(signInOwner());
  /** Undefined if the servers have not decided in time. */
  const isSignedInByServer = await Promise.race([signIn, timeout]);
  if (isSignedInByServer !== undefined) {
    return isSignedInByServer;
  }
  // The server has accepted the user, and only the rest of the sign-in takes longer.
  if (getState().userData.userId !== null) {
    return true;
  }
  // The sign-in continues in the background. If a sign-in link fails meanwhile, the app shows the logo and
  // runs `startUp` again. A refused token ends that second run too, so the first one opens the next screen.
  signIn.then((isSignedIn) => dispatch(isSignedIn ? enterIfWaiting() : showSignIn()));
  const isRemembered = await dispatch(initOfflineUserSession());
  if (isRemembered) {
    // The screens then show the data stored on the phone until the server answers.
    ConnectivityManager.getInstance().setNoInternet();
  }
  return isRemembered;
};

/** Shows the splash and then the intro, unless another screen has been opened meanwhile. */
const showSignIn = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!isSceneShown('landingScreen')) {
    return;
  }
  await dispatch(restoreChosenLanguage());
  // On iOS, the intro opens below the splash, which then fades out. Elsewhere, it replaces the splash.
  if (isIOS()) {
    router.reset('authorization');
  }
  router.open('loadingLightbox');
  await sleep(SPLASH_MS);
  if (isSceneShown('landingScreen')) {
    router.reset('authorization');
  } else if (getState().userData.userId === null) {
    AppEventBus.emit(CLOSE_LOAD_LIGHTBOX);
  }
};

/** Runs while the logo is shown, and opens the first screen. */
export const startUp =
  (): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { changeSession }) => {
    // This comes first, since the system may ask the user to allow Bluetooth, and the search for the pod needs the
    // answer.
    runSteps([BleManager.initBleModule]);
    // The credential store is read before any other storage. While the phone is locked, it waits until the owner
    // unlocks it, and nothing else can be read until then either.
    const hasToken = await restoreAuthToken(changeSession);
    await discoverApiEndpoint();
    const resuming = hasToken && dispatch(resumeSession());
    await (hasToken ? sleep(LOGO_MS) : dispatch(checkForResetToken()));
    dispatch(getCountries());
    dispatch(checkAndUpdateHealthKitStatus());

    if (await resuming) {
      dispatch(enterIfWaiting());
    } else {
      await dispatch(showSignIn());
    }
  };
