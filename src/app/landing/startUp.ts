import { checkAndUpdateHealthKitStatus } from '@/auth/healthKit/healthKit';
import { checkForResetToken } from '@/auth/passwordReset/pendingReset';
import { enterApp } from '@/auth/session/enterApp';
import { speakChosenLanguage } from '@/auth/session/language';
import { initOfflineUserSession } from '@/auth/session/sessionStart';
import { loginWithToken } from '@/auth/signIn/signIn';
import { getCountries } from '@/auth/signUp/countries';
import { restoreAuthToken } from '@/core/api/authToken';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { untilConnected } from '@/core/connectivity/untilConnected';
import { AppEventBus, CLOSE_LOAD_LIGHTBOX } from '@/core/events/AppEventBus';
import { router } from '@/core/router/router';
import { discoverApiEndpoint } from '@/core/serverAddress/serverRouting';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { isIOS } from '@/platform/device/os';

/** How long the logo is shown at least. */
const LOGO_MS = 3000;
const PAUSE_MS = 2000;
const ATTEMPTS = 4;

/** Nobody waits longer for a server that says nothing, since the phone remembers the user and their figures. */
const PATIENCE_MS = 5000;

const isAt = (...scenes: readonly ReturnType<typeof router.currentScene>[]) =>
  scenes.includes(router.currentScene());

/** Leaves users alone who have opened another screen since. */
const enterIfWaiting = (): AppThunk => (dispatch) => {
  if (isAt('landingScreen', 'introScreen')) {
    dispatch(enterApp());
  }
};

/** Tries the stored token until the server decides on it. A late answer still signs the user in. */
const tryToken =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const connectivity = ConnectivityManager.getInstance();
    const isSignedIn = () => getState().userData.userId !== null;
    const isStillWanted = () =>
      isSignedIn() || isAt('landingScreen', 'introScreen', 'magicSigninErrorScreen');
    for (let attempt = 1; attempt <= ATTEMPTS && !connectivity.isOfflineModeOn(); attempt += 1) {
      if (await dispatch(loginWithToken({ isStillWanted }))) {
        return true;
      }
      // A mailed link may have signed them in meanwhile.
      if (isSignedIn() || api.token === null) {
        break;
      }
      await sleep(PAUSE_MS);
    }
    return isSignedIn();
  };

/** Signs in the last user: with their token, or without an answer from the record on the phone. */
const resumeSession =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const patience = sleep(PATIENCE_MS);
    await Promise.race([untilConnected(), sleep(LOGO_MS)]);
    const signIn = dispatch(tryToken());
    const outcome = await Promise.race([signIn, patience]);
    if (outcome || getState().userData.userId !== null) {
      return true;
    }
    // A refused token has been deleted by now, and without one nobody gets in.
    if (api.token !== null && (await dispatch(initOfflineUserSession()))) {
      if (outcome === undefined) {
        // The screens then show what the phone remembers, until the server answers.
        ConnectivityManager.getInstance().setNoInternet();
      }
      return true;
    }
    signIn.then((isSignedIn) => isSignedIn && dispatch(enterIfWaiting()));
    return false;
  };

/** Shows the splash and then the intro, unless another screen has been opened meanwhile. */
const showSignIn = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!isAt('landingScreen')) {
    return;
  }
  await dispatch(speakChosenLanguage());
  if (isIOS()) {
    router.reset('authorization');
  }
  router.open('loadingLightbox');
  await sleep(PAUSE_MS);
  if (isAt('landingScreen')) {
    router.reset('authorization');
  } else if (getState().userData.userId === null) {
    AppEventBus.emit(CLOSE_LOAD_LIGHTBOX);
  }
};

/** Runs while the logo is shown, and opens the first screen. */
export const startUp =
  (): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { changeSession }) => {
    // The vault comes first: on a phone that is still locked it waits for the owner, and the other store with it.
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
