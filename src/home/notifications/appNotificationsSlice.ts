import { createAction, createReducer } from '@reduxjs/toolkit';

export const APP_NOTIFICATION_RECEIVED = createAction<AppNotification>('APP_NOTIFICATION_RECEIVED');

export interface AppNotification {
  title?: string;
  body?: string;
  /** What a push says beside its text: its type, its token, the scene that it opens. */
  additionalData?: Readonly<Record<string, unknown>>;
}

export interface AppNotificationsState {
  /** Newest first. */
  notifications: AppNotification[];
}

const initialState: AppNotificationsState = { notifications: [] };

export const appNotificationsReducer = createReducer(initialState, (builder) => {
  builder.addCase(APP_NOTIFICATION_RECEIVED, (state, { payload }) => {
    state.notifications.unshift(payload);
  });
});
