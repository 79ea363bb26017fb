import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import appTypography from '@/common/styles/appTypography';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { getTeams } from '@/teams/loadTeams';
import type { Team } from '@/teams/Team';
import { selectIsSquadGone } from '@/teams/teamsSlice';
import { TeamPage } from './TeamPage';

interface OwnTeamProps {
  scene: SceneKey;
  title: string;
  /** The team that is shown when the screen opens, unless given. */
  teamId?: number;
  /** The squad that the screen is about. */
  squadId?: number;
  children: (team: Team) => ReactNode;
}

/** In the place of a team that was just created, and could not be loaded since. */
const TeamsLoad = () => <Loaded load={useLoad(getTeams)}>{() => null}</Loaded>;

/**
 * A screen about one of the user's teams. It keeps to that team when the teams are loaded anew, and says so when it
 * or the squad is gone: somebody may have deleted it on another phone.
 */
export const OwnTeam = ({ scene, title, teamId, squadId, children }: OwnTeamProps) => {
  const shownTeamId = useAppSelector(({ teams }) => teams.selectedTeamId);
  const [openedFor] = useState(teamId ?? shownTeamId);
  const team = useAppSelector(({ teams }) =>
    teams.teams.find(({ runvikTeamId }) => runvikTeamId === (openedFor ?? shownTeamId)),
  );
  const isSquadGone = useAppSelector((state) => squadId !== undefined && selectIsSquadGone(squadId)(state));
  if (team && !isSquadGone) {
    return children(team);
  }
  if (shownTeamId !== null && shownTeamId === openedFor && !team) {
    return (
      <TeamPage scene={scene} title={title}>
        <TeamsLoad />
      </TeamPage>
    );
  }
  return (
    <TeamPage scene={scene} title={title}>
      <BodyText style={styles.gone}>
        {translate(
          team ? 'common.This squad is no longer available' : 'common.This team is no longer available',
        )}
      </BodyText>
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
