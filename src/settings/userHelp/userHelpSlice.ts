import { createReducer } from '@reduxjs/toolkit';

/** What the info layer explains. */
export interface UserHelpState {
  infoSections: unknown[];
}

const initialState: UserHelpState = { infoSections: [] };

export const userHelpReducer = createReducer(initialState, () => {});
