import type { AppThunk } from '@/core/store/AppThunk';
import type { AppNotification } from './AppNotification';
import { setNotificationClicked } from './appNotifications';
import { callNotificationHandler } from './notificationHandlers';

/** Runs a notification's action, and reports its first opening to the server. */
export const openNotification =
  ({ additionalData, notificationToken, hasBeenClicked }: AppNotification): AppThunk =>
  (dispatch) => {
    dispatch(callNotificationHandler(additionalData, 'opened'));
    if (!hasBeenClicked && notificationToken !== undefined) {
      dispatch(setNotificationClicked(notificationToken));
    }
  };
