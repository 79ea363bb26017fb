import * as v from 'valibot';
import { load } from '@/core/api/answers/load';
import { loadDeletable } from '@/core/api/answers/loadDeletable';
import { GAMEFORMATS_SPORT, PITCH, SESSION_DETAILS } from '@/core/api/endpoints';
import { listOf, numeric } from '@/core/data/schemas';
import { getSubPositionsForSport } from '@/core/reference/loadReferenceLists';
import { isSoccerFromSportId, SportIds } from '@/core/reference/sports';
import type { AppThunk } from '@/core/store/AppThunk';
import { PitchDetails } from './PitchDetails';
import { SetupRecord } from './SetupRecord';
import {
  SESSION_SETUP_DETAILS_RECEIVED,
  SESSION_SETUP_GAME_FORMATS_RECEIVED,
  SESSION_SETUP_PITCH_DETAILS_RECEIVED,
} from './sessionSetupSlice';

const GameFormat = v.object({ gameFormatId: numeric, name: v.string(), shortName: v.string() });

/** An empty list counts as a failed load, since the player could not complete the step without a format. */
const GameFormats = v.pipe(
  listOf(GameFormat),
  v.check((formats) => formats.length > 0),
);

/** Checks the id, so that the data of another session is never saved in this one. */
export const getSessionDetails = (sessionId: number) =>
  loadDeletable(
    SESSION_DETAILS({ sessionId }),
    v.pipe(
      SetupRecord,
      v.check((session) => session.sessionId === sessionId),
    ),
    SESSION_SETUP_DETAILS_RECEIVED,
    { subject: 'sessions', sessionId },
  );

export const getPitchDetails = (sessionId: number, pitchId: number) =>
  load(PITCH({ pitchId }), PitchDetails, (pitchDetails) =>
    SESSION_SETUP_PITCH_DETAILS_RECEIVED({ sessionId, pitchId, pitchDetails }),
  );

const loadGameFormats = () =>
  load(GAMEFORMATS_SPORT({ sportId: SportIds.soccer }), GameFormats, SESSION_SETUP_GAME_FORMATS_RECEIVED);

/** Loads soccer's game formats, once. In other sports, players are not asked for a format. */
export const getGameFormats = (): AppThunk<Promise<boolean>> => async (dispatch, getState) =>
  getState().sessionSetup.gameFormats.length > 0 || dispatch(loadGameFormats());

/**
 * Loads the lists that the steps need, if they are missing: the positions of a sport, and soccer's game formats.
 */
export const getChoicesOfSport =
  (sportId: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const arrivals = await Promise.all([
      dispatch(getSubPositionsForSport(sportId)),
      isSoccerFromSportId(sportId) ? dispatch(getGameFormats()) : true,
    ]);
    return arrivals.every(Boolean);
  };
