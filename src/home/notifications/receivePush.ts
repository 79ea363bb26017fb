import { check } from '@/core/data/check';
import { anyRecord } from '@/core/data/readers';
import type { AppThunk } from '@/core/store/AppThunk';
import type { PushMessage } from '@/platform/services/push';
import { APP_NOTIFICATION_RECEIVED } from './appNotificationsSlice';
import { callNotificationHandler } from './notificationHandlers';

/** Does what a push is for, and adds it to the user's notifications; one that he opened he has seen. */
export const receivePush =
  ({ title, body, additionalData }: PushMessage, isOpened: boolean): AppThunk =>
  (dispatch, getState) => {
    const data = check(anyRecord, additionalData);
    if (!data || (isOpened && !data.notificationType)) {
      return;
    }
    dispatch(callNotificationHandler(data, isOpened ? 'opened' : 'received'));
    // Before the sign-in there is nobody whose list it could be in; his server has it anyway.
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
