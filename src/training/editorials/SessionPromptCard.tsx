import { Image, StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import logo from 'ui-components/images/halvorn-one-logo.png';
import { useToday } from '@/calendar/day/useToday';
import { calcDaysUntilMatch } from '@/calendar/daysUntilMatch';
import { selectMatchDays, selectTrainingDays } from '@/calendar/plannedDays';
import { openScheduler } from '@/calendar/schedule/openScheduler';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { selectFirstName } from '@/core/user/userDataSlice';
import { translate } from '@/i18n/translate';
import { getTodayTrevaniMessage, UNKNOWN_DAYS } from './getTodayTrevaniMessage';

/** The days from today to the first of the planned ones, however far away it is. Null if none is planned. */
const daysUntil = (plannedDays: readonly number[], today: number) =>
  calcDaysUntilMatch(today, plannedDays, { unlimited: true }) ?? null;

/** Names today's match or training, or counts down to the next match. */
const getCountdown = (isTrainingDay: boolean, daysToMatch: number | null) => {
  if (daysToMatch === 0) {
    return translate('common.Match Day');
  }
  if (isTrainingDay) {
    return translate('common.Training Day');
  }
  if (daysToMatch === 1) {
    return translate('sessionPromptCard.1 day until match day');
  }
  return daysToMatch !== null && daysToMatch > 1
    ? `${daysToMatch} ${translate('sessionPromptCard.days until match day')}`
    : undefined;
};

const SetupButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable style={styles.setup} onPress={onPress} testID="setupCalendarButton">
    <Icon name="icon24PxCalendarSetup" size={scaleModerate(20)} color={appColors.PRIMARY_HALVORN_ORANGE} />
    <BodyText style={styles.countdown}>{translate('homeScreen.Setup Calendar').toUpperCase()}</BodyText>
  </Touchable>
);

/** Shows the coach's line of the day, and how many days are left until the next match. */
export const SessionPromptCardContainer = () => {
  const dispatch = useAppDispatch();
  const today = useToday();
  const playerName = useAppSelector(selectFirstName);
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const hasFailed = useAppSelector(({ home }) => home.missingParts.includes('nextPlans'));
  const arePlansLoaded = useAppSelector(({ calendar }) => calendar.areNextPlansLoaded);
  const matchDays = useAppSelector(selectMatchDays);
  const trainingDays = useAppSelector(selectTrainingDays);
  const syncedToday = useAppSelector(({ calendar }) => (calendar.dayCards[today]?.cards.length ?? 0) > 0);

  const daysToMatch = daysUntil(matchDays, today);
  const isTrainingDay = daysUntil(trainingDays, today) === 0;
  const countdown = getCountdown(isTrainingDay, daysToMatch);
  // Offline, the planned days may still be known from the calendar's stored answers.
  const arePlansKnown = arePlansLoaded || countdown !== undefined;
  const hasNoMatch = arePlansKnown && daysToMatch === null;

  const setUpSchedule = () => {
    if (ensureOnline()) {
      dispatch(openScheduler('HomeScreen'));
    }
  };

  // In the demo, the header already shows the logo.
  const brand = !isDemo && <Image source={logo} style={styles.logo} accessibilityLabel="Halvorn One" />;
  const arePlansLoading = !arePlansKnown && !hasFailed;
  if (arePlansLoading) {
    return <View style={styles.card}>{brand}</View>;
  }
  const message = getTodayTrevaniMessage(
    playerName ?? '',
    // The server stops sending a planned training once its session is set up, so a sync today also counts.
    isTrainingDay || syncedToday,
    arePlansKnown ? daysToMatch : UNKNOWN_DAYS,
    syncedToday,
    today,
  );
  return (
    <View style={styles.card} testID="sessionPromptCard">
      {hasNoMatch ? (
        <Touchable
          style={styles.calendar}
          onPress={setUpSchedule}
          accessibilityLabel={translate('homeScreen.Setup Calendar')}
        >
          <Icon name="calendar" size={scaleModerate(28)} />
        </Touchable>
      ) : (
        brand
      )}
      <BodyText style={styles.message}>{message}</BodyText>
      {countdown !== undefined && <BodyText style={styles.countdown}>{countdown.toUpperCase()}</BodyText>}
      {countdown === undefined && arePlansKnown && <SetupButton onPress={setUpSchedule} />}
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: scaleModerate(10),
    marginHorizontal: scaleModerate(24),
    marginBottom: scaleModerate(20),
  },
  logo: { width: scaleModerate(132), height: scaleModerate(22) },
  calendar: { padding: scaleModerate(8) },
  message: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  setup: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(8),
    minHeight: scaleModerate(44),
    paddingHorizontal: scaleModerate(12),
  },
  countdown: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
    color: appColors.PRIMARY_HALVORN_ORANGE,
    letterSpacing: 1,
  },
});
