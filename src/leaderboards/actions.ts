import { createAction } from '@reduxjs/toolkit';

export type FeatureFlag = 'showLeaderboards' | 'leaderboardsEnabled';

export const SET_FEATURE_FLAG = createAction<{ flag: FeatureFlag; isEnabled: boolean }>('SET_FEATURE_FLAG');
