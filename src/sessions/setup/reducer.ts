import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess } from '../../auth/actions';

export interface GameFormat {
  gameFormatId: number;
  name: string;
  shortName: string;
}

/** What the set-up of a session works on. */
export interface SessionSetupState {
  /** Those of one sport. */
  gameFormats: GameFormat[];
}

const initialState: SessionSetupState = { gameFormats: [] };

export const sessionSetupReducer = createReducer(initialState, (builder) => {
  builder.addCase(logoutUserSuccess, () => initialState);
});
