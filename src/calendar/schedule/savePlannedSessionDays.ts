import { REFRESH_LAZY_CALENDARS } from '@/calendar/calendarEvents';
import { type CalendarState, plannedSquads, SCHEDULE_SAVED } from '@/calendar/calendarSlice';
import { batchLoadCardsForDays, loadSessionDaysInTimeFrame } from '@/calendar/days';
import { refreshCalendar } from '@/calendar/refreshCalendar';
import { PERSONAL_SQUAD_ID, SessionTypes } from '@/calendar/SessionTypes';
import { hasOwn, type Squads } from '@/calendar/squadsOfDay';
import { makeSure } from '@/core/api/changes/makeSure';
import { CALENDAR_SCHEDULE_SESSIONS, DAY_CARDS, SQUAD_SCHEDULE_SESSIONS } from '@/core/api/endpoints';
import { AppEventBus } from '@/core/events/AppEventBus';
import { asyncRemoveAnswers } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { getToday, MILLIS_IN_DAY, MILLIS_IN_SECOND } from '@/core/time/time';
import { areOnDays, plansOfSquad } from './plans';

/** One planned session, as the server takes it. */
interface PlannedDayEntry {
  /** The day's key: milliseconds, though the path counts in seconds. */
  time: number;
  sessionType: number;
  name: string;
  squadIds: number[];
  squads: Squads;
}

const { training, game, plannedTraining, plannedGame } = SessionTypes;

const daysFrom = ({ sessionDays, unsavedPlans }: CalendarState, today: number) =>
  [...new Set([...Object.keys(sessionDays), ...Object.keys(unsavedPlans)].map(Number))].filter(
    (day) => day >= today,
  );

const entriesOf = (day: number, squads: Squads, squadId: number): PlannedDayEntry[] => {
  const squadIds = Object.entries(squads).flatMap(([id, types]) => types.map(() => Number(id)));
  const planned = squads[squadId] ?? [];
  return [
    ...(planned.includes(plannedTraining) ? [training] : []),
    ...(planned.includes(plannedGame) ? [game] : []),
  ].map((sessionType) => ({ time: day, sessionType, name: '', squadIds, squads }));
};

/**
 * Saves the plan of the selected squad, or the user's own, from today to the last known day. Resolves to true
 * when the server has it; until then the choices stay as they are.
 */
export const savePlannedSessionDays =
  (playerId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const { selectedSquadId, selectedSquadName, ...before } = getState().calendar;
    const squadId = selectedSquadId ?? PERSONAL_SQUAD_ID;
    const unsavedPlans = plansOfSquad(before.unsavedPlans, squadId);
    const today = getToday();
    const lastDay = Math.max(0, ...daysFrom(getState().calendar, today));

    // The server replaces the whole span, so that a day which was never loaded would lose its plan.
    const known = loadSessionDaysInTimeFrame(playerId, today, lastDay + MILLIS_IN_DAY, { needsAll: true });
    const isLoaded = lastDay === 0 || (await dispatch(known));
    if (!isLoaded) {
      return false;
    }

    // The screen may have been left meanwhile, and with it the choices in the store.
    const calendar = { ...getState().calendar, unsavedPlans };
    const days = daysFrom(calendar, today).filter((day) => day <= lastDay);
    const sessions = days.flatMap((day) => entriesOf(day, plannedSquads(calendar, day), squadId));
    const span = {
      startTimestamp: today / MILLIS_IN_SECOND,
      endTimestamp: lastDay / MILLIS_IN_SECOND,
    };
    const sending =
      squadId === PERSONAL_SQUAD_ID
        ? api.put(CALENDAR_SCHEDULE_SESSIONS(span), sessions)
        : api.put(SQUAD_SCHEDULE_SESSIONS({ squadId, ...span }), { sessions, selectedSquadName });
    const isSaved = await makeSure(sending, async () =>
      (await dispatch(known)) ? areOnDays(unsavedPlans, getState().calendar.sessionDays) : undefined,
    );
    if (!isSaved) {
      dispatch(refreshCalendar());
      return false;
    }
    dispatch(SCHEDULE_SAVED(unsavedPlans));
    const changed = Object.keys(unsavedPlans).map(Number);
    forgetStoredCards(playerId, changed);
    if (!(await dispatch(reloadPlannedDays(playerId, changed, today)))) {
      // The calendar's days try again by themselves.
      AppEventBus.emit(REFRESH_LAZY_CALENDARS);
    }
    return true;
  };

/** Without a network, the cards from before the change must not come back. */
const forgetStoredCards = (playerId: number, days: readonly number[]) =>
  asyncRemoveAnswers(
    days.map((day) => DAY_CARDS({ playerId, dayStartUnixTimestamp: day / MILLIS_IN_SECOND })),
  );

const reloadPlannedDays =
  (playerId: number, changed: number[], today: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { calendar } = getState();
    const planned = daysFrom(calendar, today).filter((day) => {
      const squads = plannedSquads(calendar, day);
      return hasOwn(squads, plannedGame) || hasOwn(squads, plannedTraining);
    });
    const days = [...new Set([...changed, ...planned])];
    return days.length > 0 ? dispatch(batchLoadCardsForDays(playerId, days)) : true;
  };
