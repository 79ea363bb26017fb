import type { PlannedSession } from './DayCards';

export interface CalendarProps {
  /** A moment of the day to open on, in milliseconds. */
  selectedDay?: number;
  /** The session to scroll to. */
  selectedSessionId?: number;
}

export interface ScheduleProps {
  /** The screen to return to, by its name in analytics. */
  openedFromScreen?: string;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    sessionCards: CalendarProps | undefined;
    scheduler: ScheduleProps | undefined;
    squadScheduler: ScheduleProps | undefined;
    plannedSessionSetup: { plannedSession: PlannedSession };
  }
}
