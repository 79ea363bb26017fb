import { useState } from 'react';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { ExistingTeam } from '@/teams/components/ExistingTeam';
import { NamePage } from '@/teams/components/NamePage';
import { PictureHeading } from '@/teams/components/PictureHeading';
import { newSquadNameRules } from '@/teams/nameRules';
import { createSquad } from '@/teams/squads/saveSquad';
import type { Team } from '@/teams/Team';
import { useTeamChange } from '@/teams/useTeamChange';

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    createSquadScreen: { teamId: number };
  }
}

const NewSquad = ({ team }: { team: Team }) => {
  const { isSaving, save } = useTeamChange();
  /** The team before the save. With the new squad in it, the form would reject the squad's own name. */
  const [teamBefore, setTeamBefore] = useState<Team>();
  const create = async (name: string) => {
    setTeamBefore(team);
    if (await save(createSquad(team.runvikTeamId, name))) {
      Analytics.trackEvent('TeamInvitationResponseScreen', 'New Squad Created');
      router.replace('createSquadSuccessScreen');
    } else {
      setTeamBefore(undefined);
    }
  };
  return (
    <NamePage
      scene="createSquadScreen"
      title={translate('createSquadScreen.Squad setup')}
      formName="createSquadForm"
      destroyOnUnmount
      rules={newSquadNameRules(teamBefore ?? team)}
      label={translate('createSquadScreen.New squad name?')}
      placeholder={translate('common.What is your squad name?')}
      isSaving={isSaving}
      onSubmit={create}
      picture={<PictureHeading pictureUrl={team.badgeUrl} name={team.teamName} />}
    />
  );
};

/** Lets the user create a squad. */
export const CreateSquadScreen = ({ teamId }: { teamId: number }) => (
  <ExistingTeam scene="createSquadScreen" title={translate('createSquadScreen.Squad setup')} teamId={teamId}>
    {(team) => <NewSquad team={team} />}
  </ExistingTeam>
);
