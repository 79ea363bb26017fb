import { load } from '@/core/api/answers/load';
import {
  GET_POSITIONS,
  GET_SPORTS,
  GET_SUBPOSITIONS,
  GET_SUBPOSITIONS_FORMATION,
  GET_SUBPOSITIONS_SPORT,
} from '@/core/api/endpoints';
import { listOf } from '@/core/data/schemas';
import { withoutSession } from '@/core/store/AppThunk';
import { Position, SubPosition, SubPositionOfSport } from './Position';
import {
  RECEIVED_POSITIONS,
  RECEIVED_SPORTS,
  RECEIVED_SUBPOSITIONS,
  RECEIVED_SUBPOSITIONS_FORMATION,
  RECEIVED_SUBPOSITIONS_SPORT,
  selectSubPositionsOf,
} from './positionSlice';
import { Sport } from './Sport';

// These lists are the same for all users, so a sign-in or sign-out does not cancel their loads.
export const getPositions = () => withoutSession(load(GET_POSITIONS, listOf(Position), RECEIVED_POSITIONS));
export const getSports = () => withoutSession(load(GET_SPORTS, listOf(Sport), RECEIVED_SPORTS));
export const getSubPositions = () =>
  withoutSession(load(GET_SUBPOSITIONS, listOf(SubPosition), RECEIVED_SUBPOSITIONS));
export const getSubPositionsForFormation = () =>
  withoutSession(load(GET_SUBPOSITIONS_FORMATION, listOf(SubPosition), RECEIVED_SUBPOSITIONS_FORMATION));

const loadSubPositionsOf = (sportId: number) =>
  load(GET_SUBPOSITIONS_SPORT({ sportId }), listOf(SubPositionOfSport), (subPositions) =>
    RECEIVED_SUBPOSITIONS_SPORT({ sportId, subPositions }),
  );

/** Loads a sport's sub-positions only if they are not there yet. */
export const getSubPositionsForSport = (sportId: number) =>
  withoutSession<Promise<boolean>>(
    async (dispatch, getState) =>
      selectSubPositionsOf(sportId)(getState()) !== undefined || dispatch(loadSubPositionsOf(sportId)),
  );
