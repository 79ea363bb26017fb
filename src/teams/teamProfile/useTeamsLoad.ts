import { useEffect } from 'react';
import type { RootState } from '@/app/rootReducer';
import { useLoad } from '@/common/loading/useLoad';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getTeams } from '@/teams/loadTeams';
import { selectActiveSquad } from '@/teams/teamsSlice';

/** The id of a new squad that is selected but missing, because reloading the teams has failed. */
const selectMissingSquadId = (state: RootState) =>
  selectActiveSquad(state) ? null : state.teams.selectedSquadId;

/** The argument is unused, but `useLoad` loads the teams again when it changes. */
const loadTeams = (_missingSquadId: number | null) => getTeams();

/** Loads the user's teams at each visit of the profile tab. Returns the state of the first load. */
export const useTeamsLoad = (visits: number) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (visits > 1) {
      dispatch(getTeams());
    }
  }, [dispatch, visits]);
  return useLoad(loadTeams, useAppSelector(selectMissingSquadId));
};
