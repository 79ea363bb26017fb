import { useState } from 'react';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import appColors from '@/common/styles/appColors';
import { router } from '@/core/router/router';
import { useUnsavedChanges } from '@/core/router/unsaved';
import { translate } from '@/i18n/translate';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { DeleteLink } from '@/teams/components/DeleteLink';
import { ExistingTeam } from '@/teams/components/ExistingTeam';
import { NamePage } from '@/teams/components/NamePage';
import { teamNameRules } from '@/teams/nameRules';
import type { Team } from '@/teams/Team';
import { updateTeam } from '@/teams/team/saveTeam';
import { useTeamChange } from '@/teams/useTeamChange';

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    editTeamScreen: { team: Team };
  }
}

const EditTeam = ({ team }: { team: Team }) => {
  const { isSaving, save } = useTeamChange();
  /** Null when the badge was removed, undefined when it was not changed. */
  const [newBadge, setNewBadge] = useState<string | null>();
  useUnsavedChanges(() => newBadge !== undefined);
  const badge = newBadge === undefined ? team.badgeUrl : newBadge;

  const saveEdits = async (name: string) => {
    const isChanged = name !== team.teamName || newBadge !== undefined;
    if (!isChanged || (await save(updateTeam(team.runvikTeamId, name, newBadge)))) {
      router.pop();
    }
  };
  const openDeletion = () => {
    if (ensureOnline()) {
      router.open('deleteTeamConfirmScreen', { team });
    }
  };

  return (
    <NamePage
      scene="editTeamScreen"
      title={translate('editTeamScreen.Edit team details')}
      formName="editTeamForm"
      initialName={team.teamName}
      destroyOnUnmount
      rules={teamNameRules}
      label={translate('editTeamScreen.Team name')}
      placeholder={translate('common.What is your team name?')}
      isSaving={isSaving}
      onSubmit={saveEdits}
      picture={
        <ProfileImage
          image={badge ? { uri: badge } : null}
          isSquadBadge
          allowEdit
          showPlus
          backgroundColor={appColors.PRIMARY_HALVORN_WHITE}
          onImageChanged={setNewBadge}
        />
      }
    >
      <DeleteLink text={translate('common.Delete team')} onPress={openDeletion} />
    </NamePage>
  );
};

/** Lets the user change a team's name and badge, or delete the team. */
export const EditTeamScreen = ({ team }: { team: Team }) => (
  <ExistingTeam
    scene="editTeamScreen"
    title={translate('editTeamScreen.Edit team details')}
    teamId={team.runvikTeamId}
  >
    {() => <EditTeam team={team} />}
  </ExistingTeam>
);
