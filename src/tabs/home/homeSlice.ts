import { createAction, createReducer } from '@reduxjs/toolkit';
import type { LatestSessionInfo } from '@/sessions/latest/LatestSessionInfo';
import type { Editorial } from '@/training/editorials/Editorial';

/** What the server calls the two lists of editorials. */
export const EditorialType = { coaching: 1, product: 2 } as const;

export const LATEST_SESSION_RECEIVED = createAction<LatestSessionInfo>('LATEST_SESSION_RECEIVED');
export const LATEST_SESSION_FAILED = createAction('LATEST_SESSION_FAILED');
export const TREVANI_EDITORIALS_RECEIVED = createAction<Editorial[]>('TREVANI_EDITORIALS_RECEIVED');
export const PRODUCT_EDITORIALS_RECEIVED = createAction<Editorial[]>('PRODUCT_EDITORIALS_RECEIVED');
export const SET_EDITORIAL_SUCCESS = createAction('SET_EDITORIAL_SUCCESS');
export const USER_HAS_REVIEWED_APP = createAction('USER_HAS_REVIEWED_APP');
export const USER_WONT_REVIEW_APP = createAction('USER_WONT_REVIEW_APP');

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
