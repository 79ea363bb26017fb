import { createAction, createReducer } from '@reduxjs/toolkit';

export const HEALTHKIT_STATUS_CHANGE = createAction<Partial<HealthKitStatus>>('HEALTHKIT_STATUS_CHANGE');

interface HealthKitStatus {
  /** Whether the app can still ask the user for access. */
  canEnableHealthKit: boolean;
  isHealthKitAuthorized: boolean;
  /** Whether the user fills in the profile by hand. */
  skipForNow: boolean;
}

const initialState: HealthKitStatus = {
  canEnableHealthKit: false,
  isHealthKitAuthorized: false,
  skipForNow: false,
};

export const healthKitStatusReducer = createReducer(initialState, (builder) => {
  builder.addCase(HEALTHKIT_STATUS_CHANGE, (state, { payload }) => ({ ...state, ...payload }));
});
