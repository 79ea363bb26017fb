import { createAction, createReducer } from '@reduxjs/toolkit';
import { type PitchPositionResult, SESSION_SETUP_OPENED } from '@/sessions/setup/sessionSetupSlice';
import type { Recording } from './Recording';

export const RECORDING_RECEIVED = createAction<{ sessionId: number; recording: Recording }>(
  'recordingReceived',
);
/** Carries what the player has changed of the pitch. Null puts it back to its first place. */
export const PITCH_PLACED = createAction<Partial<PitchPositionResult> | null>('pitchPlaced');

/** What the set-up needs to place the pitch below the session's track. */
export interface PitchPlacingState {
  sessionId: number | null;
  recording: Recording | null;
  /** What the player has changed of the pitch. It is kept while they go back to earlier steps. */
  placed: Partial<PitchPositionResult> | null;
}

const initialState: PitchPlacingState = { sessionId: null, recording: null, placed: null };

export const pitchPlacingReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(SESSION_SETUP_OPENED, (_state, { payload }) => ({
      ...initialState,
      sessionId: payload.sessionId,
    }))
    .addCase(RECORDING_RECEIVED, (state, { payload }) => {
      if (payload.sessionId === state.sessionId) {
        state.recording = payload.recording;
      }
    })
    .addCase(PITCH_PLACED, (state, { payload }) => {
      state.placed = payload && { ...state.placed, ...payload };
    });
});
