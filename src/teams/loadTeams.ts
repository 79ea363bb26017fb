import { TEAMS } from '@/core/api/endpoints';
import { load } from '@/core/api/load';
import { getSubPositions } from '@/core/reference/loadReferenceLists';
import type { AppThunk } from '@/core/store/AppThunk';
import { getLatestSession } from '@/home/latestSession';
import { TEAMS_RECEIVED, TeamsAnswer } from './teamsSlice';

export const getTeams = () => load(TEAMS, TeamsAnswer, TEAMS_RECEIVED);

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
