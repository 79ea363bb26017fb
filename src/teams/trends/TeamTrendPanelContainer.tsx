import type { RootState } from '@/app/rootReducer';
import { useAppSelector } from '@/core/store/hooks';
import { TeamTrendPanel } from './TeamTrendPanel';

/** One session is no trend. */
const selectHasTrend = ({ teams, teamTrends }: RootState) =>
  teams.selectedTeamId !== null && (teamTrends.trends?.sessionCount ?? 0) >= 2;

/** The trend of the user's squads, once there is one. */
export const TeamTrendPanelContainer = () => useAppSelector(selectHasTrend) && <TeamTrendPanel />;
