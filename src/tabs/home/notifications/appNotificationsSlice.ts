import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import type { AppNotification } from './AppNotification';

/** Whether the list is open. While it is, its older pages stay when the first page is loaded again. */
export const APP_NOTIFICATIONS_OPENED = createAction<boolean>('APP_NOTIFICATIONS_OPENED');
/** The first page, newest first. An empty one changes nothing. */
export const APP_NOTIFICATIONS_RECEIVED = createAction<AppNotification[]>('APP_NOTIFICATIONS_RECEIVED');
export const APP_MORE_NOTIFICATIONS_RECEIVED = createAction<AppNotification[]>(
  'APP_MORE_NOTIFICATIONS_RECEIVED',
);
export const APP_NOTIFICATION_RECEIVED = createAction<AppNotification>('APP_NOTIFICATION_RECEIVED');
/** Carries the notification's token. */
export const APP_NOTIFICATION_CLICKED = createAction<string>('APP_NOTIFICATION_CLICKED');
export const APP_NOTIFICATIONS_SEEN = createAction('APP_NOTIFICATIONS_SEEN');
/** The banner has been shown. It appears again only after another notification has arrived. */
export const APP_NOTIFICATION_PREVIEWED = createAction('APP_NOTIFICATION_PREVIEWED');

export interface AppNotificationsState {
  notifications: AppNotification[];
  /** The token of the newest notification when the banner was last shown. */
  newestPreviewed?: string;
  isOpen: boolean;
}

const initialState: AppNotificationsState = { notifications: [], isOpen: false };

const findKnown = (notifications: readonly AppNotification[], { notificationToken }: AppNotification) =>
  notifications.find(
    (known) => notificationToken !== undefined && known.notificationToken === notificationToken,
  );

/** Keeps what this phone has marked as seen or opened: the server may not know of it yet. */
const keepLocalMarks = (notifications: readonly AppNotification[], received: AppNotification) => {
  const known = findKnown(notifications, received);
  return {
    ...received,
    hasBeenSeen: received.hasBeenSeen || known?.hasBeenSeen === true,
    hasBeenClicked: received.hasBeenClicked || known?.hasBeenClicked === true,
  };
};

/**
 * The known notifications that follow a new first page. If the page contains no known one, some may be
 * missing in between, so the older ones are dropped.
 */
const olderThan = (page: readonly AppNotification[], notifications: readonly AppNotification[]) => {
  const isInPage = (known: AppNotification) => findKnown(page, known) !== undefined;
  const last = notifications.findLastIndex(isInPage);
  return last < 0 ? [] : notifications.slice(last + 1);
};

export const appNotificationsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(APP_NOTIFICATIONS_OPENED, (state, { payload }) => {
      state.isOpen = payload;
    })
    .addCase(APP_NOTIFICATIONS_RECEIVED, (state, { payload }) => {
      if (payload.length > 0) {
        const older = state.isOpen ? olderThan(payload, state.notifications) : [];
        const page = payload.map((received) => keepLocalMarks(state.notifications, received));
        state.notifications = [...page, ...older];
      }
    })
    .addCase(APP_MORE_NOTIFICATIONS_RECEIVED, (state, { payload }) => {
      state.notifications.push(...payload.filter((older) => !findKnown(state.notifications, older)));
    })
    .addCase(APP_NOTIFICATION_RECEIVED, (state, { payload }) => {
      const { notificationToken } = payload;
      if (notificationToken !== undefined) {
        const others = state.notifications.filter((known) => known.notificationToken !== notificationToken);
        state.notifications = [payload, ...others];
      }
    })
    .addCase(APP_NOTIFICATION_CLICKED, (state, { payload }) => {
      for (const notification of state.notifications) {
        if (notification.notificationToken === payload) {
          notification.hasBeenClicked = true;
          notification.hasBeenSeen = true;
        }
      }
    })
    .addCase(APP_NOTIFICATIONS_SEEN, (state) => {
      for (const notification of state.notifications) {
        notification.hasBeenSeen = true;
      }
    })
    .addCase(APP_NOTIFICATION_PREVIEWED, (state) => {
      state.newestPreviewed = state.notifications[0]?.notificationToken;
    });
});

export const selectUnseenCount = ({ appNotifications }: RootState) =>
  appNotifications.notifications.filter(({ hasBeenSeen }) => !hasBeenSeen).length;

/** The newest unseen notification, unless none has come since the banner was last shown. */
export const selectPreview = ({ appNotifications }: RootState) => {
  const { notifications, newestPreviewed } = appNotifications;
  const hasNewNotification = notifications[0]?.notificationToken !== newestPreviewed;
  return (hasNewNotification && notifications.find(({ hasBeenSeen }) => !hasBeenSeen)) || null;
};
