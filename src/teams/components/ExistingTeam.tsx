import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { Team } from '@/teams/Team';
import { selectIsSquadGone } from '@/teams/teamsSlice';
import { TeamPage } from './TeamPage';
import { TeamsLoad } from './TeamsLoad';

interface ExistingTeamProps {
  scene: SceneKey;
  title: string;
  /** Defaults to the team that is selected when the screen opens. */
  teamId?: number;
  /** The squad that the screen is about. */
  squadId?: number;
  children: (team: Team) => ReactNode;
}

/**
 * For a screen about one of the user's teams. The screen keeps this team even if another one is selected later.
 * If the team or the squad was deleted on another phone, a message takes the place of the children.
 */
export const ExistingTeam = ({ scene, title, teamId, squadId, children }: ExistingTeamProps) => {
  const selectedTeamId = useAppSelector(({ teams }) => teams.selectedTeamId);
  const [initialTeamId] = useState(teamId ?? selectedTeamId);
  // If the screen opened before the teams were loaded, no team was selected yet.
  const shownTeamId = initialTeamId ?? selectedTeamId;
  const team = useAppSelector(({ teams }) =>
    teams.teams.find(({ runvikTeamId }) => runvikTeamId === shownTeamId),
  );
  const areTeamsComplete = useAppSelector(({ teams }) => teams.areTeamsComplete);
  const isSquadGone = useAppSelector((state) => squadId !== undefined && selectIsSquadGone(squadId)(state));
  if (team && !isSquadGone) {
    return children(team);
  }
  const goneNotice = (
    <BodyText style={styles.gone}>
      {translate(
        team ? 'common.This squad is no longer available' : 'common.This team is no longer available',
      )}
    </BodyText>
  );
  // A team that was just created is selected even if it could not be loaded yet.
  const mayBeNew = initialTeamId === selectedTeamId;
  const mayStillArrive = !team && (!areTeamsComplete || mayBeNew);
  return (
    <TeamPage scene={scene} title={title}>
      {mayStillArrive ? <TeamsLoad>{goneNotice}</TeamsLoad> : goneNotice}
      {team && (
        <View style={styles.footer}>
          <MainButton primary onPress={() => router.replace('profileSquadSelectScreen')}>
            {translate('common.Select Squad')}
          </MainButton>
        </View>
      )}
    </TeamPage>
  );
};

const styles = StyleSheet.create({
  gone: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
    marginVertical: 'auto',
    padding: scaleModerate(24),
    textAlign: 'center',
  },
  footer: { padding: scaleModerate(24) },
});
