import appColors from '@/common/styles/appColors';
import legacyColors from '@/common/styles/legacyColors';

interface ShownDate {
  isToday: boolean;
  isPast: boolean;
  /** Whether the day is selected or, in the schedule, whether it is today. */
  isActive: boolean;
  isPlanned: boolean;
  isOutsideMonth: boolean;
  isScheduler: boolean;
}

const { ORANGE_TINT_ORANGE_TINT_1, PRIMARY_HALVORN_BLACK, PRIMARY_HALVORN_ORANGE, PRIMARY_HALVORN_WHITE } =
  appColors;

/** The colour of the weekdays' names: the dimmest white that can still be read outdoors in bright light. */
export const weekdayColor = `${PRIMARY_HALVORN_WHITE}73`;

/** Today's disc is white, or dark orange if today is selected: a white number can't be read on bright orange. */
export const discColor = ({ isToday, isActive, isScheduler }: ShownDate) =>
  isToday ? (isActive && !isScheduler ? ORANGE_TINT_ORANGE_TINT_1 : PRIMARY_HALVORN_WHITE) : undefined;

export const dateColor = (date: ShownDate) => {
  const { isToday, isPast, isActive, isPlanned, isOutsideMonth, isScheduler } = date;
  if (isScheduler && isPast) {
    return legacyColors.schedulerDateInPast;
  }
  if (isScheduler && isPlanned && (isActive || !isToday)) {
    return PRIMARY_HALVORN_ORANGE;
  }
  if (isToday) {
    return isActive && !isScheduler ? PRIMARY_HALVORN_WHITE : PRIMARY_HALVORN_BLACK;
  }
  if (isActive) {
    return PRIMARY_HALVORN_ORANGE;
  }
  if (isOutsideMonth && !isScheduler) {
    return `${PRIMARY_HALVORN_WHITE}40`;
  }
  return PRIMARY_HALVORN_WHITE;
};
