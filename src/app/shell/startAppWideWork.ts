import { sceneScreens } from '@/app/sceneScreens';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { listenToSlowRequests } from '@/core/api/slowRequests';
import { loadStoreLink, loadSystemSettings } from '@/core/appSettings/loadAppSettings';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import {
  APP_INTO_BACKGROUND,
  APP_INTO_FOREGROUND,
  AppEventBus,
  HOME_SCREEN_MOUNT_EVENT,
  USER_AUTHENTICATED,
} from '@/core/events/AppEventBus';
import { loadingComplete, loadingStart, NETWORK_LOADING_ID } from '@/core/loading/loadingSlice';
import { logError } from '@/core/log';
import { PushNotificationService } from '@/core/push/PushNotificationService';
import { router } from '@/core/router/router';
import type { AppDispatch } from '@/core/store/AppThunk';
import { type AppStateName, listenToAppState } from '@/platform/device/appState';
import { listenToScreenshots } from '@/platform/device/screenshots';
import { lockToPortrait } from '@/platform/screen/orientation';
import { savePendingPicture } from '@/profile/avatar/pendingPicture';
import { pollForNotifications } from '@/tabs/home/notifications/notificationPolling';
import { receivePush } from '@/tabs/home/notifications/receivePush';

/**
 * Reports when the app returns from the background and, on iOS only, when it leaves the foreground: Android has no
 * "inactive". A change from "inactive" to "active" is no return, since the app was not left.
 */
const createAppStateReporter = () => {
  let currentAppState: AppStateName | undefined;
  return (state: AppStateName) => {
    if (currentAppState === 'background' && state === 'active') {
      AppEventBus.emit(APP_INTO_FOREGROUND);
    } else if (state === 'inactive') {
      AppEventBus.emit(APP_INTO_BACKGROUND);
    }
    currentAppState = state;
  };
};

const FIRST_FRAME_MS = 50;

/** The time that the phone needs to draw the home screen and the calendar behind it. */
const HOME_MS = 1000;

/**
 * Evaluates the code of the session details while the player looks at the home screen, since they often come next.
 */
const prepareDetails = () => setTimeout(() => sceneScreens.sessionDetailsMetrics(), HOME_MS);

const reportScreenshot = () => {
  const scene = router.currentScene();
  const event = new AnalyticsEvent(AnalyticsEventNames.screenShotTaken, { componentScreenShotted: scene });
  Analytics.trackEvent(AnalyticsEventNames.screenShotTaken, `ScreenShot taken on screen ${scene}`, event);
};

/** Starts the tasks that run for as long as the app does. Returns a function that stops them. */
export const startAppWideWork = (dispatch: AppDispatch) => {
  const stopPushes = PushNotificationService.initialize({
    onReceived: (push) => dispatch(receivePush(push, false)),
    onOpened: (push) => dispatch(receivePush(push, true)),
  });
  const signInListener = AppEventBus.listen(USER_AUTHENTICATED, () => {
    dispatch(pollForNotifications()).catch(logError);
    dispatch(savePendingPicture()).catch(logError);
  });
  const homeListener = AppEventBus.listen(HOME_SCREEN_MOUNT_EVENT, prepareDetails);
  lockToPortrait().catch(logError);
  listenToSlowRequests((isAnySlow) => {
    dispatch(isAnySlow ? loadingStart(NETWORK_LOADING_ID) : loadingComplete(NETWORK_LOADING_ID));
  });
  const stopScreenshots = listenToScreenshots(reportScreenshot);
  const stopAppStateReports = listenToAppState(createAppStateReporter());
  ConnectivityManager.getInstance();
  // Wait until the first scene is drawn before sending any request.
  const loading = setTimeout(() => {
    dispatch(loadStoreLink());
    dispatch(loadSystemSettings());
  }, FIRST_FRAME_MS);
  return () => {
    for (const listener of [signInListener, homeListener]) {
      AppEventBus.removeListenerFromAll(listener);
    }
    stopPushes();
    stopScreenshots();
    stopAppStateReports();
    clearTimeout(loading);
  };
};
