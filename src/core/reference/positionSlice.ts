import { createAction, createReducer } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/readers';
import { isIphoneXOrLarger } from '@/core/device/screenTests';

export const Sport = v.looseObject({ sportId: numeric, name: v.string() });
export type Sport = v.InferOutput<typeof Sport>;

export const Position = v.looseObject({ positionId: numeric, position: v.string() });
export type Position = v.InferOutput<typeof Position>;

export const SubPosition = v.looseObject({
  subPositionId: numeric,
  /** 1 defence, 2 midfield, 3 attack, 4 goalkeeper. */
  positionId: numeric,
  subPosition: v.string(),
  /** The same text, under the key that pickers read. */
  position: maybe(v.string()),
  /** Where a formation draws it, as a share of the pitch. */
  x: maybe(numeric),
  y: maybe(numeric),
});
export type SubPosition = v.InferOutput<typeof SubPosition>;

export interface PositionState {
  positions: Position[];
  sports: Sport[];
  subPositions: SubPosition[];
  subPositionsFormations: SubPosition[];
  /** Those of the sport that was asked for last. */
  subPositionsForSport: SubPosition[];
}

/** The coach's sub-position in a formation. */
export const COACH_SUB_POSITION = 14;

/** Keeps him clear of a tall iPhone's rounded corner. */
const COACH_X_ON_TALL_IPHONE = 0.84;

export const RECEIVED_POSITIONS = createAction<Position[]>('receivedPositions');
export const RECEIVED_SPORTS = createAction<Sport[]>('receivedSports');
export const RECEIVED_SUBPOSITIONS = createAction<SubPosition[]>('receivedSubPositions');
export const RECEIVED_SUBPOSITIONS_FORMATION = createAction<SubPosition[]>('receivedSubPositionsFormation');
export const RECEIVED_SUBPOSITIONS_SPORT = createAction<SubPosition[]>('receivedSubPositionsSport');

const initialState: PositionState = {
  positions: [],
  sports: [],
  subPositions: [],
  subPositionsFormations: [],
  subPositionsForSport: [],
};

const placeOnScreen = (place: SubPosition): SubPosition =>
  place.subPositionId === COACH_SUB_POSITION && isIphoneXOrLarger()
    ? { ...place, x: COACH_X_ON_TALL_IPHONE }
    : place;

export const positionReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(RECEIVED_POSITIONS, (state, { payload }) => {
      state.positions = payload;
    })
    .addCase(RECEIVED_SPORTS, (state, { payload }) => {
      state.sports = payload;
    })
    .addCase(RECEIVED_SUBPOSITIONS, (state, { payload }) => {
      state.subPositions = payload;
    })
    .addCase(RECEIVED_SUBPOSITIONS_FORMATION, (state, { payload }) => {
      state.subPositionsFormations = payload.map(placeOnScreen);
    })
    .addCase(RECEIVED_SUBPOSITIONS_SPORT, (state, { payload }) => {
      state.subPositionsForSport = payload;
    });
});
