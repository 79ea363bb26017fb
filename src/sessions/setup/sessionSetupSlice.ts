import { createReducer } from '@reduxjs/toolkit';
import type { GameFormat } from '@/core/reference/gameFormats';

/** What the set-up of a session works on. */
export interface SessionSetupState {
  /** Those of one sport. */
  gameFormats: GameFormat[];
}

const initialState: SessionSetupState = { gameFormats: [] };

export const sessionSetupReducer = createReducer(initialState, () => {});
