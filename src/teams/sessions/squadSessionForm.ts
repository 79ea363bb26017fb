import type { SquadDayCard } from '@/calendar/DayCards';
import { SessionTypes } from '@/calendar/SessionTypes';
import type { FormValues } from '@/common/forms/Forms';
import type { Validator } from '@/common/forms/Validator';
import { HEADING_KEY } from '@/core/reference/pickerItems';
import { convertTimeStringToUnix, MILLIS_IN_SECOND, timestampToMillis } from '@/core/time/time';
import { timeOfDay } from '@/i18n/format';
import { translate } from '@/i18n/translate';

export const SQUAD_SESSION_SETUP_FORM = 'squadSessionSetupForm';

/** A squad's match or training. The coach selects its hours of the day, which the server calls a filter. */
export interface SquadSessionValues {
  /** `HEADING_KEY` until the coach chooses a type. */
  sessionType: number | string;
  opponentName: string;
  ourGoals: string;
  theirGoals: string;
  /** A time of day, such as "18:30". */
  filterStartTime: string;
  filterEndTime: string;
}

declare module '@/common/forms/Forms' {
  interface Forms {
    [SQUAD_SESSION_SETUP_FORM]: SquadSessionValues;
  }
}

export type SquadSessionFormValues = FormValues<typeof SQUAD_SESSION_SETUP_FORM>;

export const FULL_DAY = { filterStartTime: '00:00', filterEndTime: '23:59' } as const;

export const isFullDay = ({ filterStartTime, filterEndTime }: SquadSessionFormValues) =>
  filterStartTime === FULL_DAY.filterStartTime && filterEndTime === FULL_DAY.filterEndTime;

/** The hours of the day that a card's filter selects. Undefined without a filter. */
export const filterHoursOf = ({ filterTimestampStart, filterTimestampEnd }: SquadDayCard) =>
  filterTimestampStart === undefined || filterTimestampEnd === undefined
    ? undefined
    : { filterStartTime: timeOfDay(filterTimestampStart), filterEndTime: timeOfDay(filterTimestampEnd) };

/** The server sends -1 for goals that were not entered. */
const goalsText = (goals = -1) => (goals < 0 ? '' : String(goals));

/** If a filter's hours could not be read, the fields start empty, so that the coach enters the hours again. */
const NO_TIMES = { filterStartTime: '', filterEndTime: '' };

const EMPTY_SESSION = {
  sessionType: HEADING_KEY,
  opponentName: '',
  ourGoals: '',
  theirGoals: '',
  ...FULL_DAY,
};

export const initialValuesOf = (card: SquadDayCard, isEdit: boolean): SquadSessionValues => {
  if (!isEdit && card.coachSessionFilterId) {
    // The card's values belong to the session that is saved already.
    return EMPTY_SESSION;
  }
  const { sessionType, opponentName = '', ourGoals, theirGoals } = card;
  return {
    // A day with a match and a training has no type until the coach chooses one.
    sessionType:
      sessionType === SessionTypes.training || sessionType === SessionTypes.game ? sessionType : HEADING_KEY,
    opponentName,
    ourGoals: goalsText(ourGoals),
    theirGoals: goalsText(theirGoals),
    ...(isEdit ? (filterHoursOf(card) ?? NO_TIMES) : FULL_DAY),
  };
};

const isInOrder = ({ filterStartTime, filterEndTime }: SquadSessionFormValues) =>
  Boolean(filterStartTime && filterEndTime && filterStartTime < filterEndTime);

export const startsBeforeEnd: Validator = (_value, values) =>
  isInOrder(values) ? undefined : 'START TIME MUST BE BEFORE END TIME';
export const endsAfterStart: Validator = (_value, values) =>
  isInOrder(values) ? undefined : 'END TIME MUST BE AFTER START TIME';

/** The start and end of the filter. They are in Unix seconds, like `dayStartTimestamp`. */
export const timestampsOf = (
  dayStartTimestamp: number,
  { filterStartTime = '', filterEndTime = '' }: SquadSessionFormValues,
) => {
  const secondsAt = (time: string) =>
    convertTimeStringToUnix(timestampToMillis(dayStartTimestamp), time) / MILLIS_IN_SECOND;
  return { timestampStart: secondsAt(filterStartTime), timestampEnd: secondsAt(filterEndTime) };
};

/** The coach's filter in the form that the server expects. */
export const coachSessionFilterOf = (dayStartTimestamp: number, values: SquadSessionFormValues) => {
  const { sessionType, opponentName, ourGoals, theirGoals, filterStartTime, filterEndTime } = values;
  const filter = { sessionType, ...timestampsOf(dayStartTimestamp, values) };
  return sessionType === SessionTypes.game
    ? { ...filter, title: `${translate('common.vs')} ${opponentName}`, opponentName, ourGoals, theirGoals }
    : { ...filter, title: `${translate('common.Training')} ${filterStartTime} - ${filterEndTime}` };
};
