import type { PayloadAction } from '@reduxjs/toolkit';
import {
  GET_POSITIONS,
  GET_SPORTS,
  GET_SUBPOSITIONS,
  GET_SUBPOSITIONS_FORMATION,
  GET_SUBPOSITIONS_SPORT,
} from '@/core/api/endpoints';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import { type AppThunk, ofNobody } from '@/core/store/AppThunk';
import {
  RECEIVED_POSITIONS,
  RECEIVED_SPORTS,
  RECEIVED_SUBPOSITIONS,
  RECEIVED_SUBPOSITIONS_FORMATION,
  RECEIVED_SUBPOSITIONS_SPORT,
  type Sport,
  type SubPosition,
} from './positionSlice';

type Check<Entry> = (entry: unknown) => entry is Entry;

const isSport = (entry: unknown): entry is Sport =>
  isRecord(entry) && typeof entry.sportId === 'number' && typeof entry.name === 'string';

const isSubPosition = (entry: unknown): entry is SubPosition =>
  isRecord(entry) && typeof entry.subPositionId === 'number';

/** Everybody's lists: they stay whoever signs in or out meanwhile. A failure leaves the last list. */
const loadList = <Entry>(
  path: string,
  isEntry: Check<Entry>,
  received: (list: Entry[]) => PayloadAction<Entry[]>,
): AppThunk<Promise<void>> =>
  ofNobody(async (dispatch, _getState, { api }) => {
    try {
      const { data } = await api.get(path);
      if (Array.isArray(data)) {
        dispatch(received(data.filter(isEntry)));
      }
    } catch (error) {
      logError(error);
    }
  });

export const getPositions = () => loadList(GET_POSITIONS, isRecord, RECEIVED_POSITIONS);
export const getSports = () => loadList(GET_SPORTS, isSport, RECEIVED_SPORTS);
export const getSubPositions = () => loadList(GET_SUBPOSITIONS, isSubPosition, RECEIVED_SUBPOSITIONS);
export const getSubPositionsForFormation = () =>
  loadList(GET_SUBPOSITIONS_FORMATION, isSubPosition, RECEIVED_SUBPOSITIONS_FORMATION);
export const getSubPositionsForSport = (sportId: number) =>
  loadList(GET_SUBPOSITIONS_SPORT({ sportId }), isSubPosition, RECEIVED_SUBPOSITIONS_SPORT);
