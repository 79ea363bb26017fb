import type { RootState } from '@/app/rootReducer';
import { hasTick, plannedSquads } from '@/calendar/calendarSlice';
import { SessionTypes } from '@/calendar/SessionTypes';
import { hasAny } from '@/calendar/squadsOfDay';
import { type SessionMark, sessionMark } from './sessionMark';

/** The state that a day's cell depends on. */
interface DayCellState {
  mark: SessionMark | undefined;
  isSelected: boolean;
  /** Something is planned, for the selected squad if there is one. */
  isPlanned: boolean;
  isSyncing: boolean;
  hasTick: boolean;
}

/** Plain values only, so that a cell redraws only when it looks different. */
export const selectDayCellState =
  (day: number) =>
  ({ calendar }: RootState): DayCellState => {
    const { selectedDayKey, selectedSquadId, sessionDays, trainingPlanWorkoutDays } = calendar;
    const squads = plannedSquads(calendar, day);
    const { isSyncing = false } = sessionDays[day] ?? {};
    const isOfSquad = selectedSquadId === null || Boolean(squads[selectedSquadId]?.length);
    return {
      mark: sessionMark(squads, selectedSquadId, trainingPlanWorkoutDays[day] ?? false),
      isSelected: selectedDayKey === day,
      isPlanned:
        isOfSquad &&
        (hasAny(squads, SessionTypes.plannedGame) || hasAny(squads, SessionTypes.plannedTraining)),
      isSyncing,
      hasTick: hasTick(sessionDays[day]),
    };
  };
