import { createAction, createReducer } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/readers';

export const InfoSection = v.object({
  /** Its place in the group, by which it is known. */
  orderIndex: numeric,
  heading: maybe(v.string()),
  body: maybe(v.string()),
  /** Addresses of pictures above and below the text. */
  headerImage: maybe(v.string()),
  footerImage: maybe(v.string()),
});
export type InfoSection = v.InferOutput<typeof InfoSection>;

export const GET_MESSAGES = createAction<{ infoGroupKey: string; infoSections: InfoSection[] }>(
  'GET_INFO_MESSAGES',
);

/** What the info layer explains. */
export interface UserHelpState {
  /** By group, in the server's order. */
  infoSections: Readonly<Record<string, InfoSection[]>>;
}

const initialState: UserHelpState = { infoSections: {} };

export const userHelpReducer = createReducer(initialState, (builder) => {
  builder.addCase(GET_MESSAGES, (state, { payload: { infoGroupKey, infoSections } }) => {
    state.infoSections[infoGroupKey] = infoSections;
  });
});
