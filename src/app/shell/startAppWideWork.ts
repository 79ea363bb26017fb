import { loadStoreLink, loadSystemSettings } from '@/core/appSettings/loadAppSettings';
import { ConnectivityManager, INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import {
  APP_INTO_BACKGROUND,
  APP_INTO_FOREGROUND,
  AppEventBus,
  PUSH_NOTIFICATION_RECEIVED,
} from '@/core/events/AppEventBus';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import type { AppDispatch } from '@/core/store/AppThunk';
import type { AppNotification } from '@/home/notifications/appNotificationsSlice';
import { APP_NOTIFICATION_RECEIVED } from '@/home/notifications/appNotificationsSlice';
import { PushNotificationService } from '@/home/notifications/PushNotificationService';
import { type AppStateName, listenToAppState } from '@/platform/device/appState';
import { lockToPortrait } from '@/platform/device/orientation';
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

const isNotification = (value: unknown): value is AppNotification => isRecord(value);

/** What runs as long as the app does. Returns how to end it. */
export const startAppWideWork = (dispatch: AppDispatch) => {
  const pushes = AppEventBus.listen(PUSH_NOTIFICATION_RECEIVED, (notification) => {
    if (isNotification(notification)) {
      dispatch(APP_NOTIFICATION_RECEIVED(notification));
    }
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
    for (const record of [pushes, ...returns]) {
      AppEventBus.removeListenerFromAll(record);
    }
    stopFollowing();
    clearTimeout(loading);
  };
};
