import { createAction, createReducer } from '@reduxjs/toolkit';
import { SessionTypes } from '@/calendar/SessionTypes';
import type { GameFormat } from '@/core/reference/gameFormats';
import type { PitchDetails } from './PitchDetails';
import type { SetupRecord } from './SetupRecord';
import type { SessionSetupProps } from './sessionSetupScene';

/** Where the player has placed the pitch. */
export interface PitchPositionResult {
  /** The pitch's length and width, in metres. */
  length: number;
  width: number;
  /** The pitch's middle, in metres east and south of a fixed point on the ground. */
  x: number;
  y: number;
  /** The direction of the pitch's upper end, in degrees clockwise from north. */
  turn: number;
  /** The direction of play in the first half: 1 is up, 0 is down. */
  isDirectionPlayUp: number;
}

/** The id of a pitch that does not exist yet. */
export const NO_PITCH = -1;

/** A match, a training, or a training that is a benchmark test. */
export interface ChosenType {
  /** Null until the player has chosen. */
  sessionType: typeof SessionTypes.training | typeof SessionTypes.game | null;
  isBenchmark: boolean;
}

interface PitchOfSession {
  sessionId: number;
  pitchId: number;
  pitchDetails: PitchDetails;
}

/** Clears the data of the session that was set up before. */
export const SESSION_SETUP_OPENED = createAction<SessionSetupProps>('sessionSetupOpened');
export const SESSION_SETUP_DETAILS_RECEIVED = createAction<SetupRecord>('sessionSetupDetailsReceived');
export const SESSION_SETUP_TYPE_CHOSEN = createAction<ChosenType>('sessionSetupTypeChosen');
export const SESSION_SETUP_PITCH_DETAILS_RECEIVED = createAction<PitchOfSession>(
  'sessionSetupPitchDetailsReceived',
);
/** The pitch was saved. If it was moved, it is a new pitch with another id. */
export const SESSION_SETUP_PITCH_SAVED = createAction<PitchOfSession>('sessionSetupPitchSaved');
export const SESSION_SETUP_GAME_FORMATS_RECEIVED = createAction<GameFormat[]>(
  'sessionSetupGameFormatsReceived',
);

/** The data that the steps of the set-up share, apart from the form with the player's entries. */
export interface SessionSetupState extends ChosenType {
  /** The properties with which the set-up was last opened. */
  setupProps: SessionSetupProps | null;
  sessionDetails: SetupRecord | null;
  pitchId: number;
  pitchDetails: PitchDetails | null;
  /** Soccer's game formats. Other sports have only one. */
  gameFormats: GameFormat[];
}

const nothingChosen: ChosenType = { sessionType: null, isBenchmark: false };

const initialState: SessionSetupState = {
  ...nothingChosen,
  setupProps: null,
  sessionDetails: null,
  pitchId: NO_PITCH,
  pitchDetails: null,
  gameFormats: [],
};

const toChosenType = (sessionType: number | undefined, isBenchmark = false): ChosenType =>
  sessionType === SessionTypes.game || sessionType === SessionTypes.training
    ? { sessionType, isBenchmark }
    : nothingChosen;

/** The type that is selected at first: the saved type, or the type from the player's watch or plan. */
const initialType = (session: SetupRecord, setupProps: SessionSetupProps | null): ChosenType => {
  if (setupProps?.isEditExisting) {
    return toChosenType(session.sessionType, session.isBenchmark);
  }
  return toChosenType(session.isWatchSession ? session.sessionType : session.plannedSession?.sessionType);
};

export const sessionSetupReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(SESSION_SETUP_OPENED, ({ gameFormats }, { payload }) => ({
      ...initialState,
      gameFormats,
      setupProps: payload,
    }))
    .addCase(SESSION_SETUP_DETAILS_RECEIVED, (state, { payload }) => {
      const { setupProps, sessionDetails: before } = state;
      // Drops a late answer for a session that is no longer open.
      if (payload.sessionId !== setupProps?.sessionId) {
        return;
      }
      state.sessionDetails = payload;
      // The record is loaded again when the network returns. The player's choices must stay as they are then.
      if (!before || before.isDamaged) {
        Object.assign(state, initialType(payload, setupProps), { pitchId: payload.pitchId ?? NO_PITCH });
      }
    })
    .addCase(SESSION_SETUP_TYPE_CHOSEN, (state, { payload }) => {
      Object.assign(state, payload);
    })
    .addCase(SESSION_SETUP_PITCH_DETAILS_RECEIVED, (state, { payload }) => {
      if (payload.sessionId === state.setupProps?.sessionId && payload.pitchId === state.pitchId) {
        state.pitchDetails = payload.pitchDetails;
      }
    })
    .addCase(SESSION_SETUP_PITCH_SAVED, (state, { payload }) => {
      if (payload.sessionId === state.setupProps?.sessionId) {
        state.pitchId = payload.pitchId;
        state.pitchDetails = payload.pitchDetails;
      }
    })
    .addCase(SESSION_SETUP_GAME_FORMATS_RECEIVED, (state, { payload }) => {
      state.gameFormats = payload;
    });
});
