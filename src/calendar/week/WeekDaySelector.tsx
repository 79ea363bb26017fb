import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { HalvornText, scaleByHeight } from 'ui-components';
import { CalendarDay } from '@/calendar/day/CalendarDay';
import { weekdayColor } from '@/calendar/day/dateColor';
import { useToday } from '@/calendar/day/useToday';
import { MONTH_TITLE_HEIGHT, MonthTitle } from '@/calendar/header/MonthTitle';
import { LazyCalendar, type LazyCalendarHandle } from '@/calendar/pager/LazyCalendar';
import { titleDayOf } from '@/calendar/pager/useSyncedPagers';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { DAYS_IN_WEEK, MILLIS_IN_DAY } from '@/core/time/time';
import { formatDateFromUnix } from '@/i18n/format';
import { pullSurfaceStyle } from '@/platform/controls/dragging';

interface WeekDaySelectorProps {
  ref?: Ref<LazyCalendarHandle>;
  initialDate: number;
  onSelectDay: (day: number) => void;
  /** Called when the user has swiped to another week. */
  pageChanged?: (weekStart: number) => void;
  onMonthPress?: () => void;
  testID?: string;
}

/** The week strip loads nothing itself: the month grid turns with it and loads whole weeks. */
const loadWithMonth = () => async () => true;

/** The seven days of a week, below the name of their month. A swipe shows another week. */
export const WeekDaySelector = ({
  ref,
  initialDate,
  onSelectDay,
  pageChanged,
  onMonthPress,
  testID = 'weekCalendar',
}: WeekDaySelectorProps) => (
  <LazyCalendar
    ref={ref}
    calendarFormat="week"
    initialDate={initialDate}
    loadPage={loadWithMonth}
    renderPage={(weekStart) => (
      <Week weekStart={weekStart} onSelectDay={onSelectDay} onMonthPress={onMonthPress} testID={testID} />
    )}
    pageChanged={pageChanged}
    style={[pullSurfaceStyle, styles.strip]}
    testID={testID}
  />
);

interface WeekProps {
  weekStart: number;
  onSelectDay: (day: number) => void;
  onMonthPress: (() => void) | undefined;
  testID: string;
}

const Week = ({ weekStart, onSelectDay, onMonthPress, testID }: WeekProps) => {
  const today = useToday();
  const month = useAppSelector(({ calendar }) =>
    formatDateFromUnix(titleDayOf(weekStart, calendar.selectedDayKey), 'MMMM YYYY'),
  );
  return (
    <View style={styles.page}>
      <MonthTitle title={month} direction="down" onPress={onMonthPress} testID={`${testID}Expand`} />
      <View style={styles.days}>
        {Array.from({ length: DAYS_IN_WEEK }, (_, index) => weekStart + index * MILLIS_IN_DAY).map((day) => (
          <CalendarDay
            key={day}
            day={day}
            today={today}
            month={formatDateFromUnix(day, 'MMMM')}
            onSelectDay={onSelectDay}
          >
            <WeekDayName day={day} />
          </CalendarDay>
        ))}
      </View>
    </View>
  );
};

const WeekDayName = ({ day }: { day: number }) => {
  const isSelected = useAppSelector(({ calendar }) => calendar.selectedDayKey === day);
  return (
    <HalvornText style={[styles.name, isSelected && styles.selectedName]}>
      {formatDateFromUnix(day, 'ddd').replace('.', '').toUpperCase()}
    </HalvornText>
  );
};

const ROW_HEIGHT = scaleByHeight(68);

export const WEEK_STRIP_HEIGHT = MONTH_TITLE_HEIGHT + ROW_HEIGHT;

const styles = StyleSheet.create({
  strip: { flexGrow: 0, height: WEEK_STRIP_HEIGHT, backgroundColor: appColors.PRIMARY_HALVORN_BLACK },
  page: { flex: 1 },
  days: { height: ROW_HEIGHT, flexDirection: 'row' },
  name: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_2,
    color: weekdayColor,
  },
  selectedName: { color: appColors.PRIMARY_HALVORN_ORANGE, fontWeight: 'bold' },
});
