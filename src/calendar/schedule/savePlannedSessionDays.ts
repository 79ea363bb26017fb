import {
  type CalendarState,
  SCHEDULE_SAVED,
  selectScheduledSquadId,
  typesBySquadOn,
} from '@/calendar/calendarSlice';
import { loadSessionDaysInTimeFrame } from '@/calendar/days';
import { PERSONAL_SQUAD_ID, SessionTypes } from '@/calendar/SessionTypes';
import type { TypesBySquad } from '@/calendar/typesBySquad';
import type { Api } from '@/core/api/Api';
import { sendChange } from '@/core/api/changes/sendChange';
import { CALENDAR_SCHEDULE_SESSIONS, SQUAD_SCHEDULE_SESSIONS } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { dayRange, getToday, MILLIS_IN_DAY, MILLIS_IN_SECOND } from '@/core/time/time';
import { plansOfSquad } from './plans';

/** One planned session, as the server expects it. */
interface PlannedDayEntry {
  /** The day's key, in milliseconds, although the request's path uses seconds. */
  time: number;
  sessionType: number;
  name: string;
  /** The squads with a session on this day. A squad with two sessions is in the list twice. */
  squadIds: number[];
  squads: TypesBySquad;
}

const { training, game, plannedTraining, plannedGame } = SessionTypes;

/** The keys of the days from today on that are loaded or changed. */
const daysFrom = ({ sessionDays, unsavedPlans }: CalendarState, today: number) =>
  [...new Set([...Object.keys(sessionDays), ...Object.keys(unsavedPlans)].map(Number))].filter(
    (day) => day >= today,
  );

const entriesOf = (day: number, squads: TypesBySquad, squadId: number): PlannedDayEntry[] => {
  const squadIds = Object.entries(squads).flatMap(([id, types]) => types.map(() => Number(id)));
  const planned = squads[squadId] ?? [];
  return [
    ...(planned.includes(plannedTraining) ? [training] : []),
    ...(planned.includes(plannedGame) ? [game] : []),
  ].map((sessionType) => ({ time: day, sessionType, name: '', squadIds, squads }));
};

/**
 * Saves the plan of the selected squad, or the user's own, from today to the last day that is loaded or
 * changed. Resolves to true if the server has saved it. Otherwise the changes stay unsaved.
 */
export const savePlannedSessionDays =
  (playerId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { calendar: editedCalendar } = getState();
    const { selectedSquadName } = editedCalendar;
    const squadId = selectScheduledSquadId(getState());
    const unsavedPlans = plansOfSquad(editedCalendar.unsavedPlans, squadId);
    const today = getToday();
    const knownDays = daysFrom(editedCalendar, today);
    const lastDay = Math.max(0, ...knownDays);

    // The server replaces all plans in the span, so a day that was not loaded before would lose its plan.
    const loadDays = loadSessionDaysInTimeFrame(playerId, today, lastDay + MILLIS_IN_DAY, { needsAll: true });
    if (knownDays.length > 0 && !(await dispatch(loadDays))) {
      return false;
    }

    // Uses the changes from before the load, since the store drops them when the user leaves the screen.
    const calendar = { ...getState().calendar, unsavedPlans };
    const days = daysFrom(calendar, today).filter((day) => day <= lastDay);
    const sessions = days.flatMap((day) => entriesOf(day, typesBySquadOn(calendar, day), squadId));
    const span = {
      startTimestamp: today / MILLIS_IN_SECOND,
      endTimestamp: lastDay / MILLIS_IN_SECOND,
    };
    const send = (api: Api) =>
      squadId === PERSONAL_SQUAD_ID
        ? api.put(CALENDAR_SCHEDULE_SESSIONS(span), sessions)
        : api.put(SQUAD_SCHEDULE_SESSIONS({ squadId, ...span }), { sessions, selectedSquadName });
    return dispatch(
      sendChange(send, SCHEDULE_SAVED(unsavedPlans), { subject: 'schedule', ...dayRange(today, lastDay) }),
    );
  };
