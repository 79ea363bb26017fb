import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { Loaded } from '@/common/loading/Loaded';
import type { Load } from '@/common/loading/useLoad';
import { useAppSelector } from '@/core/store/hooks';
import { selectActiveSquad, selectActiveTeam } from '@/teams/teamsSlice';
import { CreateTeamPrompt } from './CreateTeamPrompt';
import { ProfileScreenModeSelector } from './ProfileScreenModeSelector';
import { TeamProfile } from './TeamProfile';

/** The content of the profile tab while it shows a team. */
export const MyTeams = ({ load }: { load: Load }) => {
  const team = useAppSelector(selectActiveTeam);
  const squad = useAppSelector(selectActiveSquad);
  return (
    <>
      {team && squad ? (
        <TeamProfile team={team} squad={squad} />
      ) : (
        <>
          <ProfileScreenModeSelector />
          <Loaded load={load}>{() => <CreateTeamPrompt />}</Loaded>
        </>
      )}
      <DemoOverlayView />
    </>
  );
};
