import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { getTeamBySquadId, squadNameOf } from '@/teams/squadsOfTeam';
import { HomeSquadSessionCard } from './HomeSquadSessionCard';

/** Shows the latest day of each of the user's squads. Draws nothing for users without a team. */
export const SquadLatestSessionsCard = () => {
  const teams = useAppSelector((state) => state.teams.teams);
  const days = useAppSelector(({ home }) => home.latestSession.squadDayCards);
  if (teams.length === 0 || days.length === 0) {
    return null;
  }
  return (
    <>
      <BodyText style={styles.heading} isHeading>
        {translate('homeScreen.Squad latest sessions')}
      </BodyText>
      {days.map((day) => (
        <HomeSquadSessionCard
          key={`${day.sessionId}-${day.squadId}`}
          squadCard={{ ...day, squadName: squadNameOf(getTeamBySquadId(teams, day.squadId), day) }}
        />
      ))}
    </>
  );
};

const styles = StyleSheet.create({
  heading: {
    marginHorizontal: scaleModerate(16),
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    textAlign: 'center',
    marginTop: scaleModerate(16),
    marginBottom: scaleModerate(20),
  },
});
