import type { RootState } from '@/app/rootReducer';
import { hasTick, typesBySquadOn } from '@/calendar/calendarSlice';
import { SessionTypes } from '@/calendar/SessionTypes';
import { hasAnySession } from '@/calendar/typesBySquad';
import { type SessionMark, sessionMark } from './sessionMark';

/** The state that a day's cell depends on. */
interface DayCellState {
  mark: SessionMark | undefined;
  isSelected: boolean;
  /** Whether a session is planned. If a squad is selected, it must have a session on this day too. */
  isPlanned: boolean;
  isSyncing: boolean;
  hasTick: boolean;
}

/** Returns only plain values, so that a cell redraws only when its look changes. */
export const selectDayCellState =
  (day: number) =>
  ({ calendar }: RootState): DayCellState => {
    const { selectedDayKey, selectedSquadId, sessionDays, trainingPlanWorkoutDays } = calendar;
    const squads = typesBySquadOn(calendar, day);
    const { isSyncing = false } = sessionDays[day] ?? {};
    const isOfSquad = selectedSquadId === null || Boolean(squads[selectedSquadId]?.length);
    return {
      mark: sessionMark(squads, selectedSquadId, trainingPlanWorkoutDays[day] ?? false),
      isSelected: selectedDayKey === day,
      isPlanned:
        isOfSquad &&
        (hasAnySession(squads, SessionTypes.plannedGame) ||
          hasAnySession(squads, SessionTypes.plannedTraining)),
      isSyncing,
      hasTick: hasTick(sessionDays[day]),
    };
  };
