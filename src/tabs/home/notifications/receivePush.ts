import { parseData } from '@/core/data/parseData';
import { anyRecord } from '@/core/data/schemas';
import type { AppThunk } from '@/core/store/AppThunk';
import type { PushMessage } from '@/platform/services/push';
import { APP_NOTIFICATION_RECEIVED } from './appNotificationsSlice';
import { callNotificationHandler } from './notificationHandlers';

/** Runs a push's action and adds it to the user's notifications, as seen if they have opened it. */
export const receivePush =
  ({ title, body, additionalData }: PushMessage, isOpened: boolean): AppThunk =>
  (dispatch, getState) => {
    const data = parseData(anyRecord, additionalData);
    if (!data || (isOpened && !data.notificationType)) {
      return;
    }
    dispatch(callNotificationHandler(data, isOpened ? 'opened' : 'received'));
    // While nobody is signed in, there is no list to add it to; after the sign-in the server's list contains it.
    if (getState().userData.userId !== null) {
      const { notificationToken } = data;
      dispatch(
        APP_NOTIFICATION_RECEIVED({
          notificationrunvikId: undefined,
          notificationToken: typeof notificationToken === 'string' ? notificationToken : undefined,
          title,
          description: body,
          hasBeenSeen: isOpened,
          hasBeenClicked: isOpened,
          dateCreated: Date.now(),
          additionalData: data,
        }),
      );
    }
  };
