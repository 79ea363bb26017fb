import { NOTIFICATION_POLLING_ENABLED, NOTIFICATIONS_RUNVIK_POLLING_INTERVAL } from '@/core/config/AppConfig';
import { PushNotificationService } from '@/core/push/PushNotificationService';
import type { AppThunk } from '@/core/store/AppThunk';
import { timestampToMillis } from '@/core/time/time';
import { getUserNotifications } from './appNotifications';

let polling: ReturnType<typeof setInterval> | undefined;

/** After a sign-in, on a phone that gets no pushes: asks again and again until the session ends. */
export const pollForNotifications =
  (isEnabled = NOTIFICATION_POLLING_ENABLED): AppThunk<Promise<void>> =>
  async (dispatch, getState, { api }) => {
    if (!isEnabled || (await PushNotificationService.getSubscriptionState()).isSubscribed) {
      return;
    }
    const { notificationPollingInterval } = getState().util.systemSettings;
    clearInterval(polling);
    polling = setInterval(
      () => {
        if (api.signal.aborted) {
          clearInterval(polling);
        } else {
          dispatch(getUserNotifications());
        }
      },
      timestampToMillis(notificationPollingInterval || NOTIFICATIONS_RUNVIK_POLLING_INTERVAL),
    );
  };
