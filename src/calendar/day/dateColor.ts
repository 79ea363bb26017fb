import appColors from '@/common/styles/appColors';
import legacyColors from '@/common/styles/legacyColors';

interface ShownDate {
  isToday: boolean;
  isPast: boolean;
  /** Whether the day is selected. The schedule has no selected day, and highlights today instead. */
  isActive: boolean;
  isPlanned: boolean;
  isOutsideMonth: boolean;
  isScheduler: boolean;
}

const { ORANGE_TINT_ORANGE_TINT_1, PRIMARY_HALVORN_BLACK, PRIMARY_HALVORN_ORANGE, PRIMARY_HALVORN_WHITE } =
  appColors;

/** The colour of the weekdays' names: the dimmest white that can still be read outdoors in bright light. */
export const weekdayColor = `${PRIMARY_HALVORN_WHITE}73`;

/**
 * The colour of the disc behind today's date. It is white, or dark orange if today is selected: a white number can't
 * be read on bright orange.
 */
export const discColor = ({ isActive, isScheduler }: ShownDate) =>
  isActive && !isScheduler ? ORANGE_TINT_ORANGE_TINT_1 : PRIMARY_HALVORN_WHITE;

const colorInSchedule = ({ isPast, isPlanned, isToday }: ShownDate) => {
  if (isPast) {
    return legacyColors.schedulerDateInPast;
  }
  if (isPlanned) {
    return PRIMARY_HALVORN_ORANGE;
  }
  return isToday ? PRIMARY_HALVORN_BLACK : PRIMARY_HALVORN_WHITE;
};

const colorInCalendar = ({ isToday, isActive, isOutsideMonth }: ShownDate) => {
  if (isToday) {
    return isActive ? PRIMARY_HALVORN_WHITE : PRIMARY_HALVORN_BLACK;
  }
  if (isActive) {
    return PRIMARY_HALVORN_ORANGE;
  }
  return isOutsideMonth ? `${PRIMARY_HALVORN_WHITE}40` : PRIMARY_HALVORN_WHITE;
};

export const dateColor = (date: ShownDate) =>
  date.isScheduler ? colorInSchedule(date) : colorInCalendar(date);
