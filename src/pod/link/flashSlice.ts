import { createAction, createReducer } from '@reduxjs/toolkit';

export const FLASH_PROGRESS = createAction<number>('flashProgress');
export const FLASH_SILENT = createAction('flashSilent');
export const FLASH_STUCK = createAction('flashStuck');
export const FLASH_ENDED = createAction('flashEnded');

/** The firmware that is being written to a pod. It goes on after a sign-out, since nothing may interrupt it. */
export interface FlashState {
  /** Percent; null while no pod is flashed. */
  progress: number | null;
  /** Whether the pod has not got on for so long that it may have failed. */
  isSilent: boolean;
  /** Whether it has been silent for so long that nobody should wait any more. */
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
