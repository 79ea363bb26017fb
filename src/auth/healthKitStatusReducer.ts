import { createReducer } from '@reduxjs/toolkit';
import { HEALTHKIT_STATUS_CHANGE, logoutUserSuccess } from './actions';

export interface HealthKitStatus {
  /** The user can still be asked for access. */
  canEnableHealthKit: boolean;
  isHealthKitAuthorized: boolean;
  /** The user fills in the profile by hand. */
  skipForNow: boolean;
}

const initialState: HealthKitStatus = {
  canEnableHealthKit: false,
  isHealthKitAuthorized: false,
  skipForNow: false,
};

export const healthKitStatusReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(HEALTHKIT_STATUS_CHANGE, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(logoutUserSuccess, () => initialState);
});
