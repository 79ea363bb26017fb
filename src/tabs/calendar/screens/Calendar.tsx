import { startTransition, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { useHeaderTop } from 'ui-components/headers/useHeaderTop';
import { CALENDAR_CLOSE, SCHEDULE_COMPLETE, SESSION_SETUP } from '@/calendar/calendarEvents';
import type { CalendarProps } from '@/calendar/calendarScene';
import { loadCardsOfPage, markDayAsSelected } from '@/calendar/days';
import { PullDownCalendar } from '@/calendar/header/PullDownCalendar';
import { usePullDown } from '@/calendar/header/usePullDown';
import { MONTH_GRID_HEIGHT, MonthlyCalendar } from '@/calendar/month/MonthlyCalendar';
import { LazyCalendar } from '@/calendar/pager/LazyCalendar';
import { useSyncedPagers } from '@/calendar/pager/useSyncedPagers';
import { reloadDays } from '@/calendar/reloadDays';
import { WEEK_STRIP_HEIGHT, WeekDaySelector } from '@/calendar/week/WeekDaySelector';
import Analytics from '@/core/analytics/Analytics';
import { CALENDAR_SELECT_DAY_EVENT, SERVER_CHANGED } from '@/core/events/AppEventBus';
import { useAppEvent } from '@/core/events/useAppEvent';
import { useOnOpening } from '@/core/router/useOnOpening';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getLocalTime } from '@/core/time/time';
import { DayPage } from '@/tabs/calendar/dayPage/DayPage';
import { AppNotificationsButton } from '@/tabs/home/notifications/AppNotificationsButton';
import { useNewDay } from './useNewDay';
import { useNextMatchDays } from './useNextMatchDays';

/** The month is drawn this much later, so that the day's cards can load and appear first. */
const MONTH_PAUSE_MS = 600;

const useIsMonthDrawn = () => {
  const [isDrawn, setIsDrawn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => startTransition(() => setIsDrawn(true)), MONTH_PAUSE_MS);
    return () => clearTimeout(timer);
  }, []);
  return isDrawn;
};

const track = (action: string) => Analytics.trackEvent('CalendarScreen', action);

/** The selected day's cards below its week, which can be pulled down to show its month. */
export const Calendar = ({
  playerId,
  selectedDay: requestedDay,
  selectedSessionId,
}: CalendarProps & { playerId: number }) => {
  const dispatch = useAppDispatch();
  /** Only the status bar needs space above the week. */
  const top = useHeaderTop(0, 0);
  // The kiosk's first day stays in the store after a sign-out, and must not open for other accounts.
  const kioskDay = useAppSelector(({ calendar, userData }) =>
    userData.isRunvikKiosk ? calendar.initialDate : null,
  );
  const selectedDay = useAppSelector(({ calendar }) => calendar.selectedDayKey);
  /** The day with which the calendar began. It stays the same when the user selects others. */
  const [firstDay] = useState(() => requestedDay ?? selectedDay ?? kioskDay ?? getLocalTime());
  const isMonthDrawn = useIsMonthDrawn();
  const { days, weeks, months, turnTo, followWeek, showMonthOfWeek } = useSyncedPagers();
  useNewDay();
  useNextMatchDays(playerId);

  const pullDown = usePullDown({
    travel: MONTH_GRID_HEIGHT - WEEK_STRIP_HEIGHT,
    onOpen: () => track('Opened Calendar'),
    onPulled: () => track('Closed Calendar'),
    onClosed: showMonthOfWeek,
  });

  const selectDay = (day: number) => {
    track('Selected Day');
    dispatch(markDayAsSelected(day));
    turnTo(day);
  };
  const selectWeekDay = (day: number) => {
    track('Selected Week Day');
    selectDay(day);
  };
  const selectMonthDay = (day: number) => {
    track('Selected Month Day');
    pullDown.close();
    selectDay(day);
  };
  const showToday = (today: number) => {
    pullDown.close();
    selectDay(today);
  };

  useOnOpening(() => {
    dispatch(markDayAsSelected(requestedDay ?? selectedDay ?? firstDay));
  });
  useAppEvent(SESSION_SETUP, (day) => {
    if (typeof day === 'number') {
      selectDay(day);
    }
  });
  useAppEvent(SERVER_CHANGED, (change) => dispatch(reloadDays(change)));
  useAppEvent(CALENDAR_SELECT_DAY_EVENT, ({ dayStart }) => selectDay(dayStart ?? requestedDay ?? firstDay));
  useAppEvent(CALENDAR_CLOSE, pullDown.close);
  useAppEvent(SCHEDULE_COMPLETE, pullDown.close);

  return (
    <PullDownCalendar
      pullDown={pullDown}
      closedHeight={top + WEEK_STRIP_HEIGHT}
      openHeight={top + MONTH_GRID_HEIGHT}
      week={
        <WeekDaySelector
          ref={weeks}
          initialDate={firstDay}
          onSelectDay={selectWeekDay}
          pageChanged={followWeek}
          onMonthPress={pullDown.open}
        />
      }
      corner={<AppNotificationsButton style={[styles.notifications, { top }]} />}
      month={
        (isMonthDrawn || pullDown.isOpen) && (
          <MonthlyCalendar
            ref={months}
            initialDate={firstDay}
            onSelectDay={selectMonthDay}
            onTodayPress={showToday}
            isHidden={!pullDown.isOpen}
          />
        )
      }
    >
      <LazyCalendar
        ref={days}
        calendarFormat="day"
        directionPreloadAmount={3}
        initialDate={firstDay}
        loadPage={loadCardsOfPage}
        renderPage={(day, load) => <DayPage day={day} load={load} selectedSessionId={selectedSessionId} />}
        pageChanged={selectDay}
        testID="dayCardsView"
      />
    </PullDownCalendar>
  );
};

const styles = StyleSheet.create({
  /** Places the button beside the month's name. */
  notifications: { position: 'absolute', right: scaleModerate(10), zIndex: 1 },
});
