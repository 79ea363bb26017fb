import { load } from '@/core/api/answers/load';
import { sendChange } from '@/core/api/changes/sendChange';
import {
  NOTIFICATIONS,
  NOTIFICATIONS_WITH_PAGESIZE,
  SET_NOTIFICATION_CLICKED,
  SET_NOTIFICATIONS_SEEN,
} from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { AppNotifications } from './AppNotification';
import {
  APP_MORE_NOTIFICATIONS_RECEIVED,
  APP_NOTIFICATION_CLICKED,
  APP_NOTIFICATIONS_RECEIVED,
  APP_NOTIFICATIONS_SEEN,
} from './appNotificationsSlice';

export const PAGE_SIZE = 10;

/** Takes the place of a missing number in a request's address. */
const MISSING = 'null';

/** Without `pageSize`, the server decides how many notifications a page has. */
export const getUserNotifications = (pageSize?: number) =>
  load(
    NOTIFICATIONS_WITH_PAGESIZE({ pageSize: pageSize ?? MISSING }),
    AppNotifications,
    APP_NOTIFICATIONS_RECEIVED,
  );

/** Loads the page after the last notification that has an id: those that came as a push have none. */
export const getUserMoreNotifications =
  (pageSize: number): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const last = getState().appNotifications.notifications.findLast(
      ({ notificationrunvikId }) => notificationrunvikId !== undefined,
    );
    return dispatch(
      load(
        NOTIFICATIONS({ pageSize, lastLoadedNotificationRunvikId: last?.notificationrunvikId ?? MISSING }),
        AppNotifications,
        APP_MORE_NOTIFICATIONS_RECEIVED,
      ),
    );
  };

export const setNotificationClicked =
  (notificationToken: string): AppThunk =>
  (dispatch) => {
    dispatch(APP_NOTIFICATION_CLICKED(notificationToken));
    dispatch(sendChange((api) => api.patch(SET_NOTIFICATION_CLICKED({ notificationToken }))));
  };

/** Marks all notifications as seen, on the phone and on the server. */
export const setNotificationsSeen =
  (notificationRunvikTokens: readonly string[]): AppThunk =>
  (dispatch) => {
    dispatch(sendChange((api) => api.patch(SET_NOTIFICATIONS_SEEN, { notificationRunvikTokens })));
    dispatch(APP_NOTIFICATIONS_SEEN());
  };
