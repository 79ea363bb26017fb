import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import type { Team } from '@/teams/Team';
import { TeamPage } from './TeamPage';

interface OwnTeamProps {
  scene: SceneKey;
  title: string;
  /** The team that is shown when the screen opens, unless given. */
  teamId?: number;
  children: (team: Team) => ReactNode;
}

/**
 * A screen about one of the user's teams. It keeps to that team when the teams are loaded anew, and says so when
 * it is gone: somebody may have deleted it on another phone.
 */
export const OwnTeam = ({ scene, title, teamId, children }: OwnTeamProps) => {
  const shownTeamId = useAppSelector(({ teams }) => teams.selectedTeamId);
  const [openedFor] = useState(teamId ?? shownTeamId);
  const team = useAppSelector(({ teams }) =>
    teams.teams.find(({ runvikTeamId }) => runvikTeamId === (openedFor ?? shownTeamId)),
  );
  return team ? (
    children(team)
  ) : (
    <TeamPage scene={scene} title={title}>
      <BodyText style={styles.gone}>{translate('common.This team is no longer available')}</BodyText>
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
});
