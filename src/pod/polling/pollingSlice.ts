import { createReducer, isAnyOf } from '@reduxjs/toolkit';
import {
  CHECK_FIRMWARE_FAILED,
  CHECKING_POD_FAILED,
  CHECKING_POD_RUNNING,
  CHECKING_POD_SUCCESS,
  NOTIFICATION_CLOSE,
  NOTIFICATION_RECEIVED,
  POLLING_RUNNING,
  POLLING_STOPPED,
  type PodNotice,
} from '@/pod/podActions';

/** The notice of new sessions on the pod, and whether the app is asking the pod for them. */
export interface PollingState {
  notification?: PodNotice;
  isPolling: boolean;
}

const initialState: PollingState = { isPolling: false };

export const pollingReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(NOTIFICATION_RECEIVED, (state, { payload }) => {
      state.notification = payload;
    })
    .addCase(NOTIFICATION_CLOSE, (state) => {
      delete state.notification;
    })
    .addMatcher(isAnyOf(POLLING_RUNNING, CHECKING_POD_RUNNING), (state) => {
      state.isPolling = true;
    })
    .addMatcher(
      isAnyOf(POLLING_STOPPED, CHECKING_POD_SUCCESS, CHECKING_POD_FAILED, CHECK_FIRMWARE_FAILED),
      (state) => {
        state.isPolling = false;
      },
    );
});
