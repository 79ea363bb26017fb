import { loadStoreLink, loadSystemSettings } from '@/core/appSettings/loadAppSettings';
import { ConnectivityManager, INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import {
  APP_INTO_BACKGROUND,
  APP_INTO_FOREGROUND,
  AppEventBus,
  USER_AUTHENTICATED,
} from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import type { AppDispatch } from '@/core/store/AppThunk';
import { pollForNotifications } from '@/home/notifications/notificationPolling';
import { PushNotificationService } from '@/home/notifications/PushNotificationService';
import { receivePush } from '@/home/notifications/receivePush';
import { type AppStateName, listenToAppState } from '@/platform/device/appState';
import { lockToPortrait } from '@/platform/screen/orientation';
import { reloadProfile } from '@/profile/loadProfile';
import { teamChangedRefreshAllData } from '@/teams/loadTeams';

/** A phone that gets no push learns of changes in its teams when it comes back. */
const refreshUnlessSubscribed = async (dispatch: AppDispatch) => {
  const subscription = await PushNotificationService.getSubscriptionState();
  if (!subscription?.isSubscribed) {
    dispatch(teamChangedRefreshAllData());
  }
};

/** Follows the app to the background and back. Coming from "inactive" is no return: nothing was left. */
export const appStateFollower = (dispatch: AppDispatch) => {
  let currentAppState: AppStateName | undefined;
  return (state: AppStateName) => {
    if (currentAppState === 'background' && state === 'active') {
      AppEventBus.emit(APP_INTO_FOREGROUND);
      refreshUnlessSubscribed(dispatch).catch(logError);
    } else if (state === 'inactive') {
      AppEventBus.emit(APP_INTO_BACKGROUND);
    }
    currentAppState = state;
  };
};

const FIRST_FRAME_MS = 50;

/** What runs as long as the app does. Returns how to end it. */
export const startAppWideWork = (dispatch: AppDispatch) => {
  const stopPushes = PushNotificationService.initialize({
    onReceived: (push) => dispatch(receivePush(push, false)),
    onOpened: (push) => dispatch(receivePush(push, true)),
  });
  const signIns = AppEventBus.listen(USER_AUTHENTICATED, () => {
    dispatch(pollForNotifications()).catch(logError);
  });
  const returns = [APP_INTO_FOREGROUND, INTERNET_AVAILABLE_BROADCAST].map((event) =>
    AppEventBus.listen(event, () => dispatch(reloadProfile())),
  );
  lockToPortrait().catch(logError);
  const stopFollowing = listenToAppState(appStateFollower(dispatch));
  ConnectivityManager.getInstance();
  // The first scene is drawn before anything is sent.
  const loading = setTimeout(() => {
    dispatch(loadStoreLink());
    dispatch(loadSystemSettings());
  }, FIRST_FRAME_MS);
  return () => {
    for (const record of [signIns, ...returns]) {
      AppEventBus.removeListenerFromAll(record);
    }
    stopPushes();
    stopFollowing();
    clearTimeout(loading);
  };
};
