import { TEAMS } from '@/core/api/endpoints';
import { isRecord } from '@/core/isRecord';
import { logError } from '@/core/log';
import { getSubPositions } from '@/core/reference/loadReferenceLists';
import type { AppThunk } from '@/core/store/AppThunk';
import { getLatestSession } from '@/home/latestSession';
import type { TeamsState } from './teamsSlice';
import { TEAMS_RECEIVED } from './teamsSlice';

const isTeamsAnswer = (data: unknown): data is TeamsState => isRecord(data) && Array.isArray(data.teams);

export const getTeams =
  (): AppThunk<Promise<void>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { data } = await api.get(TEAMS);
      if (isTeamsAnswer(data)) {
        dispatch(TEAMS_RECEIVED(data));
      }
    } catch (error) {
      logError(error);
    }
  };

/** Loads anew what a change in a team can have changed, for phones that are told nothing by push. */
export const teamChangedRefreshAllData =
  (skipTeams = false): AppThunk =>
  (dispatch, getState) => {
    const { playerId } = getState().userData;
    if (!playerId) {
      return;
    }
    if (!skipTeams) {
      dispatch(getTeams());
      dispatch(getSubPositions());
    }
    dispatch(getLatestSession(playerId));
  };
