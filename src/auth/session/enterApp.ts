import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { loadPod } from '@/pod/pairing/pairing';

/** The splash stays until the first screen has loaded. */
export const goToLoggedInScreen = () => {
  router.open('loadingLightbox');
  router.reset('nav_tabs');
};

export const goToCoachLoggedInScreen = () => {
  router.open('loadingLightbox');
  router.reset('coach_flow');
};

/** Leads whoever is signed in into the app. Answers whether anybody is. */
export const routeToLoggedInScreenAfterLoginSuccess = (): AppThunk<boolean> => (dispatch, getState) => {
  const { userId, isLiveAppUser } = getState().userData;
  if (userId === null) {
    return false;
  }
  if (isLiveAppUser) {
    goToCoachLoggedInScreen();
  } else {
    goToLoggedInScreen();
    dispatch(loadPod());
  }
  return true;
};
