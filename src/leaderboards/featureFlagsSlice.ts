import { createAction, createReducer } from '@reduxjs/toolkit';

export type FeatureFlag = 'showLeaderboards' | 'leaderboardsEnabled';

export const SET_FEATURE_FLAG = createAction<{ flag: FeatureFlag; isEnabled: boolean }>('SET_FEATURE_FLAG');

/** What the profile may show, and what the server offers. */
const initialState: Record<FeatureFlag, boolean> = { showLeaderboards: false, leaderboardsEnabled: true };

export const featureFlagsReducer = createReducer(initialState, (builder) => {
  builder.addCase(SET_FEATURE_FLAG, (state, { payload: { flag, isEnabled } }) => {
    if (Object.hasOwn(state, flag) && typeof isEnabled === 'boolean') {
      state[flag] = isEnabled;
    }
  });
});
