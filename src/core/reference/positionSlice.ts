import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@/app/rootReducer';
import { isIphoneXOrLarger } from '@/core/device/deviceChecks';
import type { Position, SubPosition } from './Position';
import type { Sport } from './Sport';

export interface PositionState {
  positions: Position[];
  sports: Sport[];
  subPositions: SubPosition[];
  subPositionsFormations: SubPosition[];
  /** The sub-positions by the sport's id. Some sports have none. */
  subPositionsForSport: Record<number, SubPosition[]>;
}

/** The coach's sub-position in a formation. */
export const COACH_SUB_POSITION = 14;

/** Keeps the coach clear of a tall iPhone's rounded corner. */
const COACH_X_ON_TALL_IPHONE = 0.84;

export const RECEIVED_POSITIONS = createAction<Position[]>('receivedPositions');
export const RECEIVED_SPORTS = createAction<Sport[]>('receivedSports');
export const RECEIVED_SUBPOSITIONS = createAction<SubPosition[]>('receivedSubPositions');
export const RECEIVED_SUBPOSITIONS_FORMATION = createAction<SubPosition[]>('receivedSubPositionsFormation');
export const RECEIVED_SUBPOSITIONS_SPORT = createAction<{ sportId: number; subPositions: SubPosition[] }>(
  'receivedSubPositionsSport',
);

const initialState: PositionState = {
  positions: [],
  sports: [],
  subPositions: [],
  subPositionsFormations: [],
  subPositionsForSport: {},
};

const keepCoachInView = (place: SubPosition): SubPosition =>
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
      state.subPositionsFormations = payload.map(keepCoachInView);
    })
    .addCase(RECEIVED_SUBPOSITIONS_SPORT, (state, { payload }) => {
      state.subPositionsForSport[payload.sportId] = payload.subPositions;
    });
});

/** The sport's sub-positions, or undefined until they have loaded. */
export const selectSubPositionsOf =
  (sportId: number) =>
  ({ position }: Pick<RootState, 'position'>): readonly SubPosition[] | undefined =>
    position.subPositionsForSport[sportId];
