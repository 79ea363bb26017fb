import type { PlannedSession } from './DayCards';

export interface CalendarProps {
  /** Any time on the day to open, in milliseconds. */
  selectedDay?: number;
  /** The session to scroll to. */
  selectedSessionId?: number;
}

export interface ScheduleProps {
  /** The screen that opened it, by its name in analytics. It leads back to home, or else to the calendar. */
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
