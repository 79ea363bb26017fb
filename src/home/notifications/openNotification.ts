import type { AppThunk } from '@/core/store/AppThunk';
import { setNotificationClicked } from './appNotifications';
import type { AppNotification } from './appNotificationsSlice';
import { callNotificationHandler } from './notificationHandlers';

/** Does what a notification is for; the server is told the first time. */
export const openNotification =
  ({ additionalData, notificationToken, hasBeenClicked }: AppNotification): AppThunk =>
  (dispatch) => {
    dispatch(callNotificationHandler(additionalData, 'opened'));
    if (!hasBeenClicked && notificationToken !== undefined) {
      dispatch(setNotificationClicked(notificationToken));
    }
  };
