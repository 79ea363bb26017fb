import { createAction, createReducer } from '@reduxjs/toolkit';
import { type PitchPositionResult, SESSION_SETUP_OPENED } from '@/sessions/setup/sessionSetupSlice';
import type { Recording } from './Recording';

export const RECORDING_RECEIVED = createAction<{ sessionId: number; recording: Recording }>(
  'recordingReceived',
);
/**
 * Carries the properties of the pitch that the player has changed. Null moves the pitch back to its first place.
 */
export const PITCH_PLACED = createAction<Partial<PitchPositionResult> | null>('pitchPlaced');

/** The data for placing the pitch below the session's track. */
export interface PitchPlacingState {
  sessionId: number | null;
  recording: Recording | null;
  /**
   * The properties of the pitch that the player has changed. They are kept when the player goes back to earlier
   * steps.
   */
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
