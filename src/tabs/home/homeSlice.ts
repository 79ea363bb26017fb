import { createAction, createReducer } from '@reduxjs/toolkit';
import { TREVANI_EDITORIALS_RECEIVED } from '@/core/user/userDataSlice';
import type { LatestSessionInfo } from '@/sessions/latest/LatestSessionInfo';
import { LATEST_SESSION_FAILED, LATEST_SESSION_RECEIVED } from '@/sessions/latest/latestSessionActions';
import type { Editorial } from '@/training/editorials/Editorial';
import { PRODUCT_EDITORIALS_RECEIVED } from '@/training/editorials/editorialActions';

/** Stores whether a part of the home screen's data is missing because it did not load. */
export const SET_HOME_PART_MISSING = createAction<{ part: string; isMissing: boolean }>('HOME_PART_ASKED');
export const HOME_REFRESHED = createAction<{ at: number }>('HOME_REFRESHED');

export interface HomeState {
  /** The parts that the server has not sent. The phone may show stored data in their place. */
  missingParts: string[];
  /** When all parts were last requested, in milliseconds. */
  refreshedAt: number | null;
  latestSession: LatestSessionInfo;
  /** The state of the request for `latestSession`. After `arrived`, a later failure changes nothing. */
  latestSessionStatus: 'awaited' | 'arrived' | 'failed';
  trevaniEditorials: Editorial[];
  productEditorials: Editorial[];
}

const initialState: HomeState = {
  missingParts: [],
  refreshedAt: null,
  // True until the server says no: one failed request must not show an established player the first steps.
  latestSession: { hasUserAnySessions: true, squadDayCards: [] },
  latestSessionStatus: 'awaited',
  trevaniEditorials: [],
  productEditorials: [],
};

export const homeReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(SET_HOME_PART_MISSING, (state, { payload: { part, isMissing } }) => {
      const others = state.missingParts.filter((other) => other !== part);
      state.missingParts = isMissing ? [...others, part] : others;
    })
    .addCase(HOME_REFRESHED, (state, { payload }) => {
      state.refreshedAt = payload.at;
    })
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
