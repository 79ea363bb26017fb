import { createAction, createReducer } from '@reduxjs/toolkit';

type FeatureFlag = 'leaderboardsEnabled';

export const SET_FEATURE_FLAG = createAction<{ flag: FeatureFlag; isEnabled: boolean }>('SET_FEATURE_FLAG');

/** The features that the server offers to this user. */
const initialState: Record<FeatureFlag, boolean> = { leaderboardsEnabled: true };

export const featureFlagsReducer = createReducer(initialState, (builder) => {
  builder.addCase(SET_FEATURE_FLAG, (state, { payload: { flag, isEnabled } }) => {
    state[flag] = isEnabled;
  });
});
