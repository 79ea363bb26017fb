import { createAction, createReducer } from '@reduxjs/toolkit';
import type { ClubBadge } from './ClubBadge';

export const CLUB_IMAGES_INFO = createAction<ClubBadge[]>('CLUB_IMAGES_INFO');

const initialState: { badges: ClubBadge[] } = { badges: [] };

export const introReducer = createReducer(initialState, (builder) => {
  builder.addCase(CLUB_IMAGES_INFO, (state, { payload }) => {
    state.badges = payload;
  });
});
