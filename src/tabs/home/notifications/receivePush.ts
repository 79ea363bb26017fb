import { parseData } from '@/core/data/parseData';
import { anyRecord } from '@/core/data/schemas';
import type { AppThunk } from '@/core/store/AppThunk';
import type { PushMessage } from '@/platform/services/push';
import { APP_NOTIFICATION_RECEIVED } from './appNotificationsSlice';
import { callNotificationHandler } from './notificationHandlers';

/** Runs a push's action. Lists the push if it has a token, as seen if the user has opened it. */
export const receivePush =
  ({ title, body, additionalData }: PushMessage, isOpened: boolean): AppThunk =>
  (dispatch, getState) => {
    const data = parseData(anyRecord, additionalData);
    // A push without a type has no action. Once opened, it has also been read, so it need not be listed.
    if (!data || (isOpened && !data.notificationType)) {
      return;
    }
    dispatch(callNotificationHandler(data, isOpened ? 'opened' : 'received'));
    // While nobody is signed in, there is no list to add it to. After the sign-in, the server's list has it.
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
