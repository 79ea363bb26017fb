import { createAction, createReducer } from '@reduxjs/toolkit';
import * as v from 'valibot';

export const ClubBadge = v.object({
  badgeID: v.union([v.string(), v.number()]),
  /** The picture's address. */
  clubIcon: v.string(),
});
export type ClubBadge = v.InferOutput<typeof ClubBadge>;

export const CLUB_IMAGES_INFO = createAction<ClubBadge[]>('CLUB_IMAGES_INFO');

const initialState: { badges: ClubBadge[] } = { badges: [] };

export const introReducer = createReducer(initialState, (builder) => {
  builder.addCase(CLUB_IMAGES_INFO, (state, { payload }) => {
    state.badges = payload;
  });
});
