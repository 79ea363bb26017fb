import { StyleSheet, View } from 'react-native';
import { HalvornText } from 'ui-components';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { ADD_SESSION_DAYS_TO_CALENDAR } from '@/calendar/calendarSlice';
import { loadCardsForDay, markDayAsSelected } from '@/calendar/days';
import { MonthlyCalendar } from '@/calendar/month/MonthlyCalendar';
import { LazyCalendar } from '@/calendar/pager/LazyCalendar';
import { useSyncedPagers } from '@/calendar/pager/useSyncedPagers';
import { PERSONAL_SQUAD_ID, SessionTypes } from '@/calendar/SessionTypes';
import { WeekDaySelector } from '@/calendar/week/WeekDaySelector';
import { useOnMount } from '@/common/useOnMount';
import { useAppDispatch } from '@/core/store/hooks';
import { getLocalTime, getToday, MILLIS_IN_DAY } from '@/core/time/time';
import { formatDateFromUnix } from '@/i18n/format';
import { MatchDayIndicator } from '../../src/tabs/calendar/cards/MatchDayIndicator';
import { Example } from '../Example';
import { report } from '../reports';

const { game, training, plannedGame, plannedTraining } = SessionTypes;

/** Sessions for half a year before and after today, with a match each Saturday and two trainings a week. */
const exampleDays = () => {
  const today = getToday();
  return Array.from({ length: 366 }, (_, index) => today + (index - 183) * MILLIS_IN_DAY)
    .filter((day) => [2, 4, 6].includes(new Date(day).getUTCDay()))
    .map((dayStart) => {
      const isMatch = new Date(dayStart).getUTCDay() === 6;
      const type = dayStart < today ? (isMatch ? game : training) : isMatch ? plannedGame : plannedTraining;
      return { dayStart, uploadedSessionTypes: '', squads: { [PERSONAL_SQUAD_ID]: [type] } };
    });
};

const DaysToMatch = () => {
  const today = getToday();
  return (
    <Example name="MatchDayIndicator: two days before a match, one after">
      <MatchDayIndicator
        selectedDay={today}
        nextPlannedMatchDays={[today + 2 * MILLIS_IN_DAY]}
        previousMatchDay={null}
      />
      <MatchDayIndicator
        selectedDay={today}
        nextPlannedMatchDays={[]}
        previousMatchDay={today - MILLIS_IN_DAY}
      />
    </Example>
  );
};

const Pagers = () => {
  const dispatch = useAppDispatch();
  useOnMount(() => {
    dispatch(ADD_SESSION_DAYS_TO_CALENDAR([{ from: 0, to: 0, sessionDays: exampleDays() }]));
    return undefined;
  });
  const { days, weeks, months } = useSyncedPagers();
  const selectDay = (day: number) => {
    report('Selected', formatDateFromUnix(day, 'D MMM YYYY'));
    dispatch(markDayAsSelected(day));
  };
  return (
    <Example name="WeekDaySelector, LazyCalendar and MonthlyCalendar, synced" isWide>
      <WeekDaySelector
        ref={weeks}
        initialDate={getLocalTime()}
        onSelectDay={selectDay}
        pageChanged={(weekStart) => months.current?.changeToPage(weekStart)}
      />
      <LazyCalendar
        ref={days}
        calendarFormat="day"
        directionPreloadAmount={3}
        initialDate={getLocalTime()}
        loadPage={loadCardsForDay}
        renderPage={(day) => (
          <View style={styles.day}>
            <HalvornText style={uiKitTypography.HEADING_1}>{formatDateFromUnix(day, 'D MMMM')}</HalvornText>
          </View>
        )}
        pageChanged={selectDay}
        style={styles.days}
        testID="dayPager"
      />
      <MonthlyCalendar
        ref={months}
        initialDate={getLocalTime()}
        onSelectDay={selectDay}
        onTodayPress={selectDay}
      />
    </Example>
  );
};

export const CalendarSection = () => (
  <>
    <Pagers />
    <DaysToMatch />
  </>
);

const styles = StyleSheet.create({
  days: { flexGrow: 0, height: 120 },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
