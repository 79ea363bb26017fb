import { translate } from '@/i18n/translate';
import { ConfirmPage } from '@/teams/components/ConfirmPage';
import { ExistingTeam } from '@/teams/components/ExistingTeam';
import { leaveTeam } from '@/teams/members/leaveTeam';
import { removePlayerFromTeam } from '@/teams/members/moveMembers';
import type { SquadPlayerRef } from '@/teams/members/SquadPlayerRef';
import { deleteSquad } from '@/teams/squads/saveSquad';
import type { Squad, Team } from '@/teams/Team';
import { deleteTeam } from '@/teams/team/saveTeam';

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    removePlayerFromTeamScreen: { player: SquadPlayerRef };
    leaveTeamConfirmScreen: { team: Team };
    deleteTeamConfirmScreen: { team: Team };
    deleteSquadConfirmScreen: { team: Team; squad: Squad };
  }
}

/** The scene's properties contain no team, so the player is removed from the one that is selected. */
export const RemovePlayerFromTeamScreen = ({
  player: { playerId, playerName, avatarUrl },
}: {
  player: SquadPlayerRef;
}) => (
  <ExistingTeam
    scene="removePlayerFromTeamScreen"
    title={translate('removePlayerFromTeamScreen.Remove player')}
  >
    {(team) => (
      <ConfirmPage
        scene="removePlayerFromTeamScreen"
        title={translate('removePlayerFromTeamScreen.Remove player')}
        pictureUrl={avatarUrl}
        isPlayer
        name={playerName}
        question={translate(
          'removePlayerFromTeamScreen.Are you sure you want to remove this player from {{0}}?',
          [team.teamName],
        )}
        confirmText={translate('removePlayerFromTeamScreen.Yes, remove')}
        onConfirm={() => removePlayerFromTeam(team.runvikTeamId, playerId)}
      />
    )}
  </ExistingTeam>
);

export const LeaveTeamConfirmScreen = ({ team }: { team: Team }) => (
  <ConfirmPage
    scene="leaveTeamConfirmScreen"
    title={translate('common.Leave Team')}
    pictureUrl={team.badgeUrl}
    name={team.teamName}
    question={translate('leaveTeamConfirmScreen.Are you sure you want to leave this team?')}
    confirmText={translate('leaveTeamConfirmScreen.Yes, leave')}
    onConfirm={() => leaveTeam(team.runvikTeamId)}
  />
);

export const DeleteTeamConfirmScreen = ({ team }: { team: Team }) => (
  <ConfirmPage
    scene="deleteTeamConfirmScreen"
    title={translate('common.Delete team')}
    pictureUrl={team.badgeUrl}
    name={team.teamName}
    question={translate('createTeamSuccessScreen.Are you sure you want to delete this team?')}
    confirmText={translate('common.Yes, delete')}
    onConfirm={() => deleteTeam(team.runvikTeamId)}
  />
);

export const DeleteSquadConfirmScreen = ({ team, squad }: { team: Team; squad: Squad }) => (
  <ConfirmPage
    scene="deleteSquadConfirmScreen"
    title={translate('common.Delete Squad')}
    pictureUrl={team.badgeUrl}
    name={squad.squadName}
    question={translate('deleteSquadConfirmScreen.Are you sure you want to delete this squad?')}
    note={translate('deleteSquadConfirmScreen.Any players in this squad will be unassigned')}
    confirmText={translate('common.Yes, delete')}
    onConfirm={() => deleteSquad(team.runvikTeamId, squad.squadId)}
  />
);
