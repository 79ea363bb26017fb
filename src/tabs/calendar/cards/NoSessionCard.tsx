import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import type { RootState } from '@/app/rootReducer';
import { useToday } from '@/calendar/day/useToday';
import { SessionTypes } from '@/calendar/SessionTypes';
import { MainButton } from '@/common/buttons/MainButton';
import CardContainer from '@/common/cards/CardContainer';
import BodyText from '@/common/components/BodyText';
import { EmptyText } from '@/common/loading/EmptyText';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { MILLIS_IN_DAY, timestampToDayStart } from '@/core/time/time';
import { pluralKey, translate } from '@/i18n/translate';
import { selectCanChoosePlan } from '@/training/plans/trainingPlansSlice';
import { MatchMark } from './MatchMark';
import { goToPreMatchSetup } from './planned/plannedSessionActions';
import { selectDaysUntilMatch } from './selectDaysUntilMatch';

/** The user's own match on a day, if the app has loaded it. */
const selectMatchOf =
  (day: number) =>
  ({ calendar: { dayCards, nextPlannedMatch } }: RootState) =>
    [...(dayCards[day]?.plannedSessions ?? []), nextPlannedMatch].find(
      (session) => session?.sessionType === SessionTypes.game && timestampToDayStart(session.time) === day,
    );

/** Tells the player to rest today, and how many days are left until the next match. */
const DaysUntilMatchCard = ({ today, daysUntilMatch }: { today: number; daysUntilMatch: number }) => {
  const match = useAppSelector(selectMatchOf(today + daysUntilMatch * MILLIS_IN_DAY));
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const needsDetails = match && !match.gameDetailsAdded && match.squadId === undefined && !isDemo;
  const heading = [
    daysUntilMatch,
    translate(pluralKey(daysUntilMatch, 'daysUntilMatchCard.day', 'daysUntilMatchCard.days')),
    translate('daysUntilMatchCard.until the big match'),
    ...(needsDetails ? [translate('daysUntilMatchCard.Get your targets')] : []),
  ].join(' ');
  return (
    <CardContainer title={translate('daysUntilMatchCard.Rest Day').toUpperCase()} testID="daysUntilMatchCard">
      <MatchMark />
      <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1} isHeading>
        {heading}
      </BodyText>
      <BodyText style={styles.cardText}>
        {translate(
          needsDetails
            ? 'daysUntilMatchCard.Add more details to get Matchday targets set by Premier League coaches'
            : 'daysUntilMatchCard.Make sure you’re at your best on Match Day, prep and recover efficiently',
        )}
      </BodyText>
      {needsDetails && (
        <MainButton primary icon="icon24PxPlus" onPress={() => goToPreMatchSetup(match)}>
          {translate('common.Add details')}
        </MainButton>
      )}
    </CardContainer>
  );
};

/** Invites the user to plan sessions with the round button that floats over the calendar. */
const AddSessionsPrompt = () => {
  const canChoosePlan = useAppSelector(selectCanChoosePlan);
  return (
    <View style={styles.prompt}>
      <Icon name="icon24PxCalendarSetup" size={scaleModerate(72)} style={styles.picture} />
      <BodyText style={styles.heading} isHeading>
        {translate(canChoosePlan ? 'calendarScreen.add-sessions' : 'calendarScreen.add-sessions-only')}
      </BodyText>
      <BodyText style={styles.text}>{translate('calendarScreen.advice-prompt')}</BodyText>
    </View>
  );
};

/** What the calendar shows on a day without sessions. */
export const NoSessionCard = ({ day }: { day: number }) => {
  const today = useToday();
  const daysUntilMatch = useAppSelector(selectDaysUntilMatch(day));
  if (day < today) {
    return <EmptyText>{translate('sessionsListScreen.No sessions to show')}</EmptyText>;
  }
  if (day === today && daysUntilMatch) {
    return <DaysUntilMatchCard today={today} daysUntilMatch={daysUntilMatch} />;
  }
  return <AddSessionsPrompt />;
};

const styles = StyleSheet.create({
  cardText: { marginVertical: scaleModerate(16) },
  prompt: { padding: scaleModerate(24), gap: scaleModerate(8) },
  picture: { alignSelf: 'center', marginVertical: scaleModerate(16) },
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, textAlign: 'center' },
  text: { ...appTypography.BODY_1, textAlign: 'center' },
});
