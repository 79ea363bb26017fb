import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { useToday } from '@/calendar/day/useToday';
import { canReachServer } from '@/common/alerts/canReachServer';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { formatDateFromUnix, isToday } from '@/core/time/time';
import { ChevronLinkButton } from '@/home/cards/ChevronLinkButton';
import { showInCalendar } from '@/home/showInCalendar';
import { translate } from '@/i18n/translate';

const planSessions = () => {
  if (canReachServer()) {
    router.open('scheduler', { openedFromScreen: 'HomeScreen' });
  }
};

const firstFrom = (day: number, planned: readonly number[]) =>
  planned.find((time) => time >= day) ?? Number.POSITIVE_INFINITY;

const dayText = (time: number) =>
  isToday(time) ? translate('monthlyCalendar.Today') : formatDateFromUnix(time, 'dddd D MMMM');

/** What is next, and the way to it; the way to a plan for who has none. */
export const NextSession = () => {
  const dispatch = useAppDispatch();
  const today = useToday();
  const match = useAppSelector(({ calendar }) => firstFrom(today, calendar.nextPlannedMatchDays));
  const training = useAppSelector(({ calendar }) => firstFrom(today, calendar.nextPlannedTrainingDays));
  const opponent = useAppSelector(({ calendar: { nextPlannedMatch } }) =>
    nextPlannedMatch?.time === match ? nextPlannedMatch.opponentName : undefined,
  );

  const next = Math.min(match, training);
  if (next === Number.POSITIVE_INFINITY) {
    return (
      <ChevronLinkButton style={styles.line} onPress={planSessions}>
        {translate('homeScreen.Setup Calendar')}
      </ChevronLinkButton>
    );
  }
  const versus = opponent ? ` ${translate('common.vs')} ${opponent}` : '';
  const what = next === match ? translate('common.Match') + versus : translate('common.Training');
  const line = `${what} · ${dayText(next)}`;
  return (
    <ChevronLinkButton style={styles.line} onPress={() => dispatch(showInCalendar(next))}>
      {line}
    </ChevronLinkButton>
  );
};

const styles = StyleSheet.create({
  line: { alignSelf: 'flex-start', minHeight: scaleModerate(28) },
});
