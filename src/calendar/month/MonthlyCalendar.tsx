import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import { loadSessionDaysInTimeFrame } from '@/calendar/days';
import { LazyCalendar, type LazyCalendarHandle } from '@/calendar/pager/LazyCalendar';
import ActionButton from '@/common/buttons/ActionButton';
import { Loaded } from '@/common/loading/Loaded';
import appColors from '@/common/styles/appColors';
import Analytics from '@/core/analytics/Analytics';
import type { Subject } from '@/core/api/changes/change';
import { getToday } from '@/core/time/time';
import { translate } from '@/i18n/translate';
import { pullSurfaceStyle } from '@/platform/controls/dragging';
import { MONTH_PAGE_HEIGHT, MonthlyPage } from './MonthlyPage';

interface MonthlyCalendarProps {
  ref?: Ref<LazyCalendarHandle>;
  initialDate: number;
  onSelectDay: (day: number) => void;
  /** True in the schedule, which has no way back to the week and no "Today" button. */
  isScheduler?: boolean;
  useTodayAsActiveDay?: boolean;
  /** Called after a tap on the "Today" button. */
  onTodayPress?: (today: number) => void;
  /** True while the calendar waits above the screen to be pulled down. */
  isHidden?: boolean;
}

/** The month is loaded again after changes in these subjects, since its marks depend on them. */
const MARKED_SUBJECTS: readonly Subject[] = ['sessions', 'schedule', 'plan'];

export const MonthlyCalendar = ({
  ref,
  initialDate,
  onSelectDay,
  isScheduler = false,
  useTodayAsActiveDay = false,
  onTodayPress,
  isHidden,
}: MonthlyCalendarProps) => {
  const pager = useRef<LazyCalendarHandle>(null);
  useImperativeHandle(ref, () => ({
    changeToPage: (timestamp, options) => pager.current?.changeToPage(timestamp, options),
  }));

  const goToToday = () => {
    Analytics.trackEvent('MonthlyCalendar', 'Today Button Pressed');
    const today = getToday();
    pager.current?.changeToPage(today, { withoutAnimation: true });
    onTodayPress?.(today);
  };

  return (
    <View testID="lazyCalendarPagerView">
      <LazyCalendar
        ref={pager}
        calendarFormat="month"
        initialDate={initialDate}
        loadPage={loadSessionDaysInTimeFrame}
        subjects={MARKED_SUBJECTS}
        renderPage={(pageStart, load) => (
          // A day that hasn't loaded looks free, and planning on it would replace what is already there.
          <Loaded load={load} hasContent={!isScheduler}>
            {() => (
              <MonthlyPage
                pageStart={pageStart}
                onSelectDay={onSelectDay}
                isScheduler={isScheduler}
                useTodayAsActiveDay={useTodayAsActiveDay}
              />
            )}
          </Loaded>
        )}
        isHidden={isHidden}
        style={[!isScheduler && pullSurfaceStyle, styles.pager]}
        testID="lazyCalendarPager"
      />
      {!isScheduler && (
        <View style={styles.footer}>
          <ActionButton secondary noFlex buttonStyle={styles.button} onPress={goToToday}>
            {translate('monthlyCalendar.Today').toUpperCase()}
          </ActionButton>
        </View>
      )}
    </View>
  );
};

const FOOTER_HEIGHT = scaleByHeight(60);

/** The height of a month with the "Today" button below it. */
export const MONTH_GRID_HEIGHT = MONTH_PAGE_HEIGHT + FOOTER_HEIGHT;

const styles = StyleSheet.create({
  pager: { flexGrow: 0, height: MONTH_PAGE_HEIGHT },
  footer: {
    height: FOOTER_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: scaleModerate(16),
    backgroundColor: appColors.PRIMARY_HALVORN_BLACK,
  },
  button: {
    alignSelf: 'flex-start',
    height: scaleModerate(28),
    minWidth: '25%',
    paddingHorizontal: scaleModerate(8),
    borderColor: appColors.PRIMARY_HALVORN_WHITE,
  },
});
