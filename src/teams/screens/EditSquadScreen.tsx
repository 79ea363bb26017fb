import { showAlert } from '@/common/alerts/alertUtil';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { DeleteLink } from '@/teams/components/DeleteLink';
import { ExistingTeam } from '@/teams/components/ExistingTeam';
import { NamePage } from '@/teams/components/NamePage';
import { PictureHeading } from '@/teams/components/PictureHeading';
import { squadNameRules } from '@/teams/nameRules';
import { updateSquad } from '@/teams/squads/saveSquad';
import type { Squad, Team } from '@/teams/Team';
import { useTeamChange } from '@/teams/useTeamChange';

interface EditSquadScreenProps {
  team: Team;
  squad: Squad;
  /** False for a team's only squad, because its name is never shown and it can't be deleted. */
  canEditTitle: boolean;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    editSquadScreen: EditSquadScreenProps;
  }
}

const EditSquad = ({ team, squad, canEditTitle }: EditSquadScreenProps) => {
  const { isSaving, save } = useTeamChange();

  const saveEdits = async (name: string) => {
    const { squadId, squadName } = squad;
    if (name === squadName || (await save(updateSquad(team.runvikTeamId, squad, name), { squadId }))) {
      router.pop();
    }
  };
  const openDeletion = () => {
    if (!ensureOnline()) {
      return;
    }
    if (squad.isDefaultSquad) {
      showAlert(
        translate('common.Delete Squad'),
        translate('editSquadScreen.You cannot remove this squad as this is a default created squad'),
      );
    } else {
      router.open('deleteSquadConfirmScreen', { team, squad });
    }
  };

  return (
    <NamePage
      scene="editSquadScreen"
      title={translate('editSquadScreen.Edit squad details')}
      formName="editSquadForm"
      initialName={squad.squadName}
      destroyOnUnmount
      rules={squadNameRules}
      label={translate('editSquadScreen.Squad name')}
      placeholder={translate('common.What is your squad name?')}
      isReadOnly={!canEditTitle || squad.isDefaultSquad}
      isSaving={isSaving}
      onSubmit={saveEdits}
      picture={<PictureHeading pictureUrl={team.badgeUrl} name={team.teamName} />}
    >
      {canEditTitle && <DeleteLink text={translate('common.Delete Squad')} onPress={openDeletion} />}
    </NamePage>
  );
};

/** Lets the user rename or delete a squad. */
export const EditSquadScreen = (props: EditSquadScreenProps) => (
  <ExistingTeam
    scene="editSquadScreen"
    title={translate('editSquadScreen.Edit squad details')}
    teamId={props.team.runvikTeamId}
    squadId={props.squad.squadId}
  >
    {() => <EditSquad {...props} />}
  </ExistingTeam>
);
