import { createAction, createReducer } from '@reduxjs/toolkit';

export const CLUB_IMAGES_INFO = createAction<ClubBadge[]>('CLUB_IMAGES_INFO');

export interface ClubBadge {
  badgeID: string | number;
  /** The picture's address. */
  clubIcon: string;
}

const initialState: { badges: ClubBadge[] } = { badges: [] };

/** Club badges are everybody's, so a sign-out keeps them. */
export const introReducer = createReducer(initialState, (builder) => {
  builder.addCase(CLUB_IMAGES_INFO, (state, { payload }) => {
    state.badges = payload;
  });
});
