import type { PlannedSession } from '@/calendar/DayCards';
import { GameFormatTypes } from '@/core/reference/gameFormats';
import { convertTimeStringToUnix, MILLIS_IN_SECOND } from '@/core/time/time';
import { timeOfDay } from '@/i18n/format';

export const PLANNED_SESSION_SETUP_FORM = 'plannedSessionSetupForm';

export interface PlannedMatchValues {
  gameFormatId: number;
  opponentName: string;
  /** A time such as "18:30". */
  kickOffTime: string;
}

declare module '@/common/forms/Forms' {
  interface Forms {
    [PLANNED_SESSION_SETUP_FORM]: PlannedMatchValues;
  }
}

export const initialValuesOf = (
  { gameFormatId, opponentName, kickOffTime }: PlannedSession,
  asksForFormat: boolean,
): Partial<PlannedMatchValues> => ({
  gameFormatId: asksForFormat ? gameFormatId : GameFormatTypes.ELEVEN_A_SIDE,
  opponentName,
  kickOffTime: kickOffTime === undefined ? undefined : timeOfDay(kickOffTime),
});

/** The form's values for the server, which wants the kick-off in Unix seconds, on the planned day. */
export const matchDetailsOf = (day: number, values: Partial<PlannedMatchValues>) => ({
  ...values,
  kickOffTime: convertTimeStringToUnix(day, values.kickOffTime ?? '') / MILLIS_IN_SECOND,
});
