import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SquadPlannedSession } from '@/calendar/DayCards';
import { useToday } from '@/calendar/day/useToday';
import { isGame } from '@/calendar/SessionTypes';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { timestampToDayStart } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { SquadHeading } from './SquadHeading';
import { plannedSquadName } from './squadCardTexts';

/** A session that a coach has planned for a squad. It shows only its title, except on the day itself. */
export const SquadPlannedSessionCard = ({ session }: { session: SquadPlannedSession }) => {
  const teams = useAppSelector((state) => state.teams.teams);
  const isToday = timestampToDayStart(session.time) === useToday();
  const isMatch = isGame(session);
  const isCoach = session.userID !== undefined && session.userID === session.squadOwnerUserId;
  const squadName = plannedSquadName(session, teams);
  const dayText = translate(isMatch ? 'common.Match Day' : 'common.Training Day');

  return (
    <CardContainer
      title={isToday ? dayText : `${squadName.toUpperCase()} - ${dayText}`}
      ignoreBody={!isToday}
      cardTitleStyle={!isToday && appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3}
      cardContainerStyle={!isToday && styles.headerOnly}
      testID="squadPlannedSessionCard"
    >
      <SquadHeading badgeUrl={session.badgeUrl} teamName={session.teamName} squadName={squadName} />
      <View style={styles.texts}>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1}>
          {translate(
            isMatch
              ? 'squadPlannedSessionCard.Today is a match day'
              : 'squadPlannedSessionCard.Today is a training day',
          )}
        </BodyText>
        <BodyText>
          {translate(
            isCoach
              ? "squadPlannedSessionCard.After playing, don't forget to remind your squad to sync their session"
              : "squadPlannedSessionCard.Don't forget to sync your session",
          )}
        </BodyText>
      </View>
    </CardContainer>
  );
};

const styles = StyleSheet.create({
  headerOnly: { paddingBottom: scaleModerate(20) },
  texts: { marginTop: scaleModerate(20), gap: scaleModerate(12) },
});
