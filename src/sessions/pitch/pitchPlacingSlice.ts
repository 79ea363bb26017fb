import { createAction, createReducer } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { numeric } from '@/core/data/readers';
import { type PitchPositionResult, SESSION_SETUP_OPENED } from '@/sessions/setup/sessionSetupSlice';

/** Where a player was all through a session. */
export const Recording = v.object({
  /** Milliseconds, a wall-clock time carried as UTC. */
  startedAt: numeric,
  secondsBetween: numeric,
  /** Metres east and south of a point that is fixed to the ground. */
  places: v.custom<[east: number, south: number][]>((value) => Array.isArray(value)),
});
export type Recording = v.InferOutput<typeof Recording>;

export const RECORDING_RECEIVED = createAction<{ sessionId: number; recording: Recording }>(
  'recordingReceived',
);
/** Null: back to where it lay at first. */
export const PITCH_PLACED = createAction<PitchPositionResult | null>('pitchPlaced');

/** What the set-up needs to place the pitch below the session's track. */
export interface PitchPlacingState {
  sessionId: number | null;
  recording: Recording | null;
  /** As the player has moved it, which outlasts a look at the earlier steps. */
  placed: PitchPositionResult | null;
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
      state.placed = payload;
    });
});
