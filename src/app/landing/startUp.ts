import { markLanded } from '@/app/deepLinks/landed';
import { checkAndUpdateHealthKitStatus } from '@/auth/healthKit/healthKit';
import { checkForResetToken } from '@/auth/passwordReset/pendingReset';
import { routeToLoggedInScreenAfterLoginSuccess } from '@/auth/session/enterApp';
import { initOfflineUserSession } from '@/auth/session/sessionStart';
import { RESET_LOGIN_ERRORS } from '@/auth/signIn/loginSlice';
import { loginNormalUser } from '@/auth/signIn/signIn';
import { getCountries } from '@/auth/signUp/countries';
import { restoreAuthToken } from '@/core/api/authToken';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { AppEventBus, CLOSE_LOAD_LIGHTBOX } from '@/core/events/AppEventBus';
import { getSports } from '@/core/reference/loadReferenceLists';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { isIOS } from '@/platform/device/os';

/** Long enough to see whose app this is, and for the phone to say whether it has a network. */
const LOGO_MS = 3000;
const PAUSE_MS = 2000;
const ATTEMPTS = 4;

/** A network can swallow every request, and nobody looks at a logo until the last of them has timed out. */
const PATIENCE_MS = 10_000;

/** Lets the user of the last run in: by his token, or without reception from the record on the phone. */
const resumeSession =
  (): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const connectivity = ConnectivityManager.getInstance();
    for (let attempt = 1; attempt <= ATTEMPTS; attempt += 1) {
      const outcome =
        !connectivity.isOfflineModeOn() &&
        (await Promise.race([dispatch(loginNormalUser()), sleep(PATIENCE_MS)]));
      if (outcome) {
        return true;
      }
      await sleep(PAUSE_MS);
      const isSilent = outcome === undefined;
      if (isSilent || api.token === null || connectivity.isOfflineModeOn()) {
        break;
      }
    }
    // A refused token is gone by now, and the record on the phone lets nobody in without one.
    const isSignedIn = api.token !== null && (await dispatch(initOfflineUserSession()));
    if (!isSignedIn) {
      dispatch(RESET_LOGIN_ERRORS());
    }
    return isSignedIn;
  };

/** Shows the splash and then the intro, unless somebody has got in by a link meanwhile. */
const showSignIn = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  const isStillLanding = () => router.currentScene() === 'landingScreen' && !getState().userData.userId;
  if (!isStillLanding()) {
    return;
  }
  if (isIOS()) {
    router.reset('authorization');
  }
  router.open('loadingLightbox');
  await sleep(PAUSE_MS);
  if (isIOS()) {
    AppEventBus.emit(CLOSE_LOAD_LIGHTBOX);
  } else if (isStillLanding()) {
    router.reset('authorization');
  }
};

/** From the logo to the first scene that the user can touch. */
export const startUp =
  (): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { changeSession }) => {
    const hasToken = await restoreAuthToken(changeSession);
    await (hasToken ? sleep(LOGO_MS) : dispatch(checkForResetToken()));
    dispatch(getCountries());
    dispatch(getSports());
    dispatch(checkAndUpdateHealthKitStatus());

    const isSignedIn = hasToken && (await dispatch(resumeSession()));
    if (isSignedIn) {
      dispatch(routeToLoggedInScreenAfterLoginSuccess());
    } else {
      await dispatch(showSignIn());
    }
    markLanded();
  };
