import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { selectScheduledSquadId, TOGGLE_SESSION_DAY } from '@/calendar/calendarSlice';
import { useToday } from '@/calendar/day/useToday';
import { MonthlyCalendar } from '@/calendar/month/MonthlyCalendar';
import { PERSONAL_SQUAD_ID, type PlannedType, SessionTypes } from '@/calendar/SessionTypes';
import BodyText from '@/common/components/BodyText';
import { scheduleScreenAnimation } from '@/common/styles/animations';
import appTypography from '@/common/styles/appTypography';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

interface SchedulePickerProps {
  /** What a tap on a day plans. */
  type: PlannedType;
  onToggle?: () => void;
  /** Replaces the line that says how to choose days. */
  note?: string;
}

/** A month in which the user taps the days of their next matches or trainings. */
export const SchedulePicker = ({ type, onToggle, note }: SchedulePickerProps) => {
  const dispatch = useAppDispatch();
  const today = useToday();
  const squadId = useAppSelector(selectScheduledSquadId);
  const squadName = useAppSelector(({ calendar }) => calendar.selectedSquadName);
  const title = translate(type === SessionTypes.plannedGame ? 'common.Add Match' : 'common.Add Training');
  const [titleOpacity] = useState(() => new Animated.Value(0));
  const [monthOpacity] = useState(() => new Animated.Value(0));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the texts and the month fade in for each type.
  useEffect(() => scheduleScreenAnimation(titleOpacity, monthOpacity), [type, titleOpacity, monthOpacity]);

  const toggle = (dayStart: number) => {
    if (dayStart >= today) {
      dispatch(TOGGLE_SESSION_DAY({ dayStart, sessionType: type, squadId }));
      onToggle?.();
    }
  };

  return (
    <>
      <Animated.View style={{ opacity: titleOpacity }}>
        <BodyText style={styles.title} isHeading>
          {squadId === PERSONAL_SQUAD_ID ? title : `${title} - ${squadName}`}
        </BodyText>
        <BodyText style={styles.text}>
          {note ?? translate('scheduleScreen.Tap to select or deselect days')}
        </BodyText>
      </Animated.View>
      <Animated.View style={[styles.month, { opacity: monthOpacity }]}>
        <MonthlyCalendar initialDate={today} onSelectDay={toggle} isScheduler useTodayAsActiveDay />
      </Animated.View>
    </>
  );
};

const styles = StyleSheet.create({
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2,
    paddingHorizontal: scaleModerate(24),
    textAlign: 'center',
  },
  text: { marginTop: scaleModerate(6), paddingHorizontal: scaleModerate(24), textAlign: 'center' },
  month: { flex: 1, marginTop: scaleModerate(16) },
});
