import { createReducer } from '@reduxjs/toolkit';
import { TREVANI_EDITORIALS_RECEIVED } from '@/core/user/userDataSlice';
import type { LatestSessionInfo } from '@/sessions/latest/LatestSessionInfo';
import { LATEST_SESSION_FAILED, LATEST_SESSION_RECEIVED } from '@/sessions/latest/latestSessionActions';
import type { Editorial } from '@/training/editorials/Editorial';
import { PRODUCT_EDITORIALS_RECEIVED } from '@/training/editorials/editorialActions';

export interface HomeState {
  latestSession: LatestSessionInfo;
  /** The state of its request. A session that has arrived stays when a later request fails. */
  latestSessionStatus: 'awaited' | 'arrived' | 'failed';
  trevaniEditorials: Editorial[];
  productEditorials: Editorial[];
}

const initialState: HomeState = {
  // True until the server says no: one failed request must not show an established player the first steps.
  latestSession: { hasUserAnySessions: true, squadDayCards: [] },
  latestSessionStatus: 'awaited',
  trevaniEditorials: [],
  productEditorials: [],
};

export const homeReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(LATEST_SESSION_RECEIVED, (state, { payload }) => {
      state.latestSession = payload;
      state.latestSessionStatus = 'arrived';
    })
    .addCase(LATEST_SESSION_FAILED, (state) => {
      if (state.latestSessionStatus === 'awaited') {
        state.latestSessionStatus = 'failed';
      }
    })
    .addCase(TREVANI_EDITORIALS_RECEIVED, (state, { payload }) => {
      state.trevaniEditorials = payload;
    })
    .addCase(PRODUCT_EDITORIALS_RECEIVED, (state, { payload }) => {
      state.productEditorials = payload;
    });
});
