import type { RootState } from '@/app/rootReducer';
import { useAppSelector } from '@/core/store/hooks';
import { TeamTrendPanel } from './TeamTrendPanel';

const selectHasTeam = ({ teams }: RootState) => teams.selectedTeamId !== null;

/** A trend needs at least two sessions. */
const selectHasTrend = ({ teamTrends }: RootState) => (teamTrends.trends?.sessionCount ?? 0) >= 2;

/** The trend of the user's squads, once there is one. */
export const TeamTrendPanelContainer = () => {
  const hasTeam = useAppSelector(selectHasTeam);
  const hasTrend = useAppSelector(selectHasTrend);
  return hasTeam && hasTrend && <TeamTrendPanel />;
};
