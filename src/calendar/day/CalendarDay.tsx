import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { HalvornText, scaleModerate } from 'ui-components';
import { Touchable } from 'ui-components/buttons/Touchable';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { formatDateFromUnix } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import { dateColor, discColor } from './dateColor';
import { selectDayCellState } from './dayCellState';
import { SessionIndicator } from './SessionIndicator';
import { SyncCompleteIndicator } from './SyncCompleteIndicator';

interface CalendarDayProps {
  /** The day's key. */
  day: number;
  today: number;
  month: string;
  onSelectDay: (day: number) => void;
  /** True for the days of the previous and the next month, which are dim outside the schedule. */
  isOutsideMonth?: boolean;
  /** True in the schedule, where planned days are highlighted and past days are dim. */
  isScheduler?: boolean;
  /** Highlights today instead of the selected day. */
  useTodayAsActiveDay?: boolean;
  /** Shown above the date. */
  children?: ReactNode;
}

/** A button for one day. It shows the date or the state of a sync, and below it a mark for the day's sessions. */
export const CalendarDay = ({
  day,
  today,
  month,
  onSelectDay,
  isOutsideMonth = false,
  isScheduler = false,
  useTodayAsActiveDay = false,
  children,
}: CalendarDayProps) => {
  const { mark, isSelected, isPlanned, isSyncing, hasTick } = useAppSelector(
    selectDayCellState(day),
    shallowEqual,
  );
  const isToday = day === today;
  const isActive = useTodayAsActiveDay ? isToday : isSelected;
  const shown = { isToday, isPast: day < today, isActive, isPlanned, isOutsideMonth, isScheduler };
  const dayOfMonth = String(new Date(day).getUTCDate()).padStart(2, '0');

  const number = (
    <HalvornText style={[styles.number, (isToday || isActive) && styles.strong, { color: dateColor(shown) }]}>
      {dayOfMonth}
    </HalvornText>
  );
  // Only today gets a view for its disc. A month draws 42 days between two swipes, so each view counts.
  const date = isToday ? (
    <View style={[styles.disc, { backgroundColor: discColor(shown) }]}>{number}</View>
  ) : (
    number
  );

  return (
    <Touchable
      accessibilityRole={isScheduler ? 'checkbox' : 'radio'}
      aria-checked={isScheduler ? isPlanned : isSelected}
      accessibilityLabel={[
        formatDateFromUnix(day, 'dddd DD MMMM'),
        mark && translate(`calendarScreen.day-${mark}`),
      ]
        .filter(Boolean)
        .join(', ')}
      testID={`calendar${month}${dayOfMonth}`}
      onPress={() => onSelectDay(day)}
      style={styles.day}
    >
      {children}
      {isSyncing ? (
        <BusyIndicator containerStyle={styles.disc} iconStyle={styles.busy} />
      ) : hasTick ? (
        <SyncCompleteIndicator dayTimestamp={day}>{date}</SyncCompleteIndicator>
      ) : (
        date
      )}
      {mark && <SessionIndicator mark={mark} />}
    </Touchable>
  );
};

const DISC = scaleModerate(24);

const styles = StyleSheet.create({
  // The content starts at the top, so that a mark below the date doesn't move the date.
  day: { flex: 1, alignItems: 'center' },
  disc: { width: DISC, height: DISC, borderRadius: DISC / 2, alignItems: 'center', justifyContent: 'center' },
  busy: { tintColor: `${appColors.PRIMARY_HALVORN_WHITE}66` },
  number: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, lineHeight: DISC },
  strong: { fontFamily: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1_BOLD.fontFamily },
});
