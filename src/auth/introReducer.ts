import { createReducer } from '@reduxjs/toolkit';
import { CLUB_IMAGES_INFO } from './actions';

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
