import { StyleSheet, View } from 'react-native';
import { HalvornText, scaleByHeight, scaleModerate } from 'ui-components';
import { CALENDAR_CLOSE } from '@/calendar/calendarEvents';
import { CalendarDay } from '@/calendar/day/CalendarDay';
import { weekdayColor } from '@/calendar/day/dateColor';
import { useToday } from '@/calendar/day/useToday';
import { MONTH_TITLE_HEIGHT, MonthTitle } from '@/calendar/header/MonthTitle';
import { calendarFormats } from '@/calendar/pager/calendarFormats';
import appTypography from '@/common/styles/appTypography';
import { AppEventBus } from '@/core/events/AppEventBus';
import { DAYS_IN_WEEK, MILLIS_IN_DAY } from '@/core/time/time';
import { formatDateFromUnix } from '@/i18n/format';
import type { TranslationKey } from '@/i18n/tables/en';
import { translate } from '@/i18n/translate';

interface MonthlyPageProps {
  /** The Monday on or before the first of the month. */
  pageStart: number;
  onSelectDay: (day: number) => void;
  isScheduler: boolean;
  useTodayAsActiveDay: boolean;
}

const WEEKDAYS: readonly TranslationKey[] = [
  'monthlyPage.Mon',
  'monthlyPage.Tue',
  'monthlyPage.Wed',
  'monthlyPage.Thu',
  'monthlyPage.Fri',
  'monthlyPage.Sat',
  'monthlyPage.Sun',
];

const WEEKS = calendarFormats.month.daysPerPage / DAYS_IN_WEEK;

const daysOfWeek = (pageStart: number, week: number) =>
  WEEKDAYS.map((_name, index) => pageStart + (week * DAYS_IN_WEEK + index) * MILLIS_IN_DAY);

export const MonthlyPage = ({
  pageStart,
  onSelectDay,
  isScheduler,
  useTodayAsActiveDay,
}: MonthlyPageProps) => {
  const today = useToday();
  // The page's first week contains the first of the month, so its Sunday is always in this month.
  const firstSunday = pageStart + (DAYS_IN_WEEK - 1) * MILLIS_IN_DAY;
  const title = formatDateFromUnix(firstSunday, 'MMMM YYYY');
  const { pageOf } = calendarFormats.month;

  return (
    <View testID="monthCalendar" style={styles.page}>
      <MonthTitle
        title={title}
        direction={isScheduler ? undefined : 'up'}
        onPress={() => AppEventBus.emit(CALENDAR_CLOSE)}
        testID="MonthCalHeader"
      />
      <View style={styles.week}>
        {WEEKDAYS.map((name) => (
          <HalvornText key={name} style={styles.name}>
            {translate(name).toUpperCase()}
          </HalvornText>
        ))}
      </View>
      {Array.from({ length: WEEKS }, (_, week) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the weeks never change their order.
        <View key={week} style={[styles.week, styles.days]}>
          {daysOfWeek(pageStart, week).map((day) => (
            <CalendarDay
              key={day}
              day={day}
              today={today}
              month={formatDateFromUnix(day, 'MMMM')}
              onSelectDay={onSelectDay}
              isOutsideMonth={pageOf(day) !== pageOf(firstSunday)}
              isScheduler={isScheduler}
              useTodayAsActiveDay={useTodayAsActiveDay}
            />
          ))}
        </View>
      ))}
    </View>
  );
};

const NAMES_HEIGHT = scaleModerate(20);
const WEEK_HEIGHT = scaleByHeight(45);

export const MONTH_PAGE_HEIGHT = MONTH_TITLE_HEIGHT + NAMES_HEIGHT + WEEKS * WEEK_HEIGHT;

const styles = StyleSheet.create({
  page: { flex: 1 },
  week: { flexDirection: 'row' },
  days: { height: WEEK_HEIGHT },
  name: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_2,
    flex: 1,
    height: NAMES_HEIGHT,
    textAlign: 'center',
    color: weekdayColor,
  },
});
