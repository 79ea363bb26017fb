import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { loadPod } from '@/pod/pairing/pairing';

/** Shows the splash screen until the first screen has loaded. */
const goTo = (scene: 'nav_tabs' | 'coach_flow') => {
  router.open('loadingLightbox');
  router.reset(scene);
};

/** Opens the app after a registration and for the intro's demo, which have no pod to load. */
export const goToLoggedInScreen = () => goTo('nav_tabs');

/** Opens the app for the signed-in user, after any sign-in except a registration and the intro's demo. */
export const enterApp = (): AppThunk => (dispatch, getState) => {
  const { userId, isLiveAppUser } = getState().userData;
  if (userId === null) {
    return;
  }
  if (isLiveAppUser) {
    goTo('coach_flow');
  } else {
    goToLoggedInScreen();
    dispatch(loadPod());
  }
};
