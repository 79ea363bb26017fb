import { NOTIFICATION_POLLING_ENABLED, NOTIFICATIONS_RUNVIK_POLLING_INTERVAL } from '@/core/config/AppConfig';
import { PushNotificationService } from '@/core/push/PushNotificationService';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_SECOND } from '@/core/time/time';
import { getUserNotifications } from './appNotifications';

let polling: ReturnType<typeof setInterval> | undefined;

/** On a phone that gets no pushes, loads the notifications at regular intervals until the sign-out. */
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
      (notificationPollingInterval || NOTIFICATIONS_RUNVIK_POLLING_INTERVAL) * MILLIS_IN_SECOND,
    );
  };
