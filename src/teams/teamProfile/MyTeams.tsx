import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { useAppSelector } from '@/core/store/hooks';
import { getTeams } from '@/teams/loadTeams';
import { selectActiveSquad, selectActiveTeam } from '@/teams/teamsSlice';
import { CreateTeamPrompt } from './CreateTeamPrompt';
import { ProfileScreenModeSelector } from './ProfileScreenModeSelector';
import { TeamProfile } from './TeamProfile';

const NoTeam = () => {
  const load = useLoad(getTeams);
  return (
    <>
      <ProfileScreenModeSelector />
      <Loaded load={load}>{() => <CreateTeamPrompt />}</Loaded>
    </>
  );
};

/** The team's side of the profile tab. */
export const MyTeams = () => {
  const team = useAppSelector(selectActiveTeam);
  const squad = useAppSelector(selectActiveSquad);
  const selectedTeamId = useAppSelector(({ teams }) => teams.selectedTeamId);
  return (
    <>
      {team && squad ? (
        <TeamProfile team={team} squad={squad} />
      ) : (
        // A team that was just created may not have been loaded yet: it must not look as if there were none.
        <NoTeam key={selectedTeamId} />
      )}
      <DemoOverlayView />
    </>
  );
};
