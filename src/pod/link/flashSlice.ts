import { createAction, createReducer } from '@reduxjs/toolkit';

export const FLASH_PROGRESS = createAction<number>('flashProgress');
export const FLASH_SILENT = createAction('flashSilent');
export const FLASH_STUCK = createAction('flashStuck');
export const FLASH_ENDED = createAction('flashEnded');

/** The progress of a firmware update. It goes on after a sign-out, since nothing may interrupt it. */
export interface FlashState {
  /** In percent; null while no pod is being updated. */
  progress: number | null;
  /** Whether there has been no progress for so long that the update may have failed. */
  isSilent: boolean;
  /** Whether there has been no progress for so long that the user should stop waiting. */
  isStuck: boolean;
}

const initialState: FlashState = { progress: null, isSilent: false, isStuck: false };

export const flashReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(FLASH_PROGRESS, (_state, { payload }) => ({ ...initialState, progress: payload }))
    .addCase(FLASH_SILENT, (state) => {
      state.isSilent = true;
    })
    .addCase(FLASH_STUCK, (state) => {
      state.isStuck = true;
    })
    .addCase(FLASH_ENDED, () => initialState);
});
