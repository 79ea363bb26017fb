import { createAction, createReducer } from '@reduxjs/toolkit';
import type { InfoSection } from './InfoSection';

export const GET_MESSAGES = createAction<{ infoGroupKey: string; infoSections: InfoSection[] }>(
  'GET_INFO_MESSAGES',
);

/** The texts that the info layer shows. */
export interface UserHelpState {
  /** The sections of each group, in the server's order. */
  infoSections: Readonly<Record<string, InfoSection[]>>;
}

const initialState: UserHelpState = { infoSections: {} };

export const userHelpReducer = createReducer(initialState, (builder) => {
  builder.addCase(GET_MESSAGES, (state, { payload: { infoGroupKey, infoSections } }) => {
    state.infoSections[infoGroupKey] = infoSections;
  });
});
