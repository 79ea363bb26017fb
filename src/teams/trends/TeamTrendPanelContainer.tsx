import type { RootState } from '@/app/rootReducer';
import { useReloadAfter } from '@/common/loading/useReloadAfter';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getTeams, getTeamTrends } from '@/teams/loadTeams';
import { TeamTrendPanel } from './TeamTrendPanel';

const selectHasTeam = ({ teams }: RootState) => teams.selectedTeamId !== null;

/** A trend needs at least two sessions. */
const selectHasTrend = ({ teamTrends }: RootState) => (teamTrends.trends?.sessionCount ?? 0) >= 2;

/** The trend of the user's squads, once there is one. */
export const TeamTrendPanelContainer = () => {
  const dispatch = useAppDispatch();
  const hasTeam = useAppSelector(selectHasTeam);
  const hasTrend = useAppSelector(selectHasTrend);
  const reload = () => {
    if (hasTeam) {
      dispatch(getTeams());
      dispatch(getTeamTrends());
    }
  };
  useReloadAfter(['sessions'], { tryAgain: reload });
  return hasTeam && hasTrend && <TeamTrendPanel />;
};
