import { useEffect } from 'react';
import type { RootState } from '@/app/rootReducer';
import { useLoad } from '@/common/loading/useLoad';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getTeams } from '@/teams/loadTeams';
import { selectActiveSquad } from '@/teams/teamsSlice';

/** A squad that was just created, while its team's reload has failed. */
const selectMissingSquadId = (state: RootState) =>
  selectActiveSquad(state) ? null : state.teams.selectedSquadId;

/** The missing squad is only a reason to load once more. */
const loadTeams = (_missingSquadId: number | null) => getTeams();

/** Loads the user's teams at each visit of the profile tab. Its status is that of the first, while there are none. */
export const useTeamsLoad = (visits: number) => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (visits > 1) {
      dispatch(getTeams());
    }
  }, [dispatch, visits]);
  return useLoad(loadTeams, useAppSelector(selectMissingSquadId));
};
