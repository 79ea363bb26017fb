import type { PlannedSession } from './DayCards';

export interface CalendarProps {
  /** Any time on the day to open, in milliseconds. */
  selectedDay?: number;
  /** The session to scroll to. */
  selectedSessionId?: number;
}

export interface ScheduleProps {
  /**
   * The analytics name of the screen that opened the schedule. After saving, the app goes to the home screen
   * if this is 'HomeScreen', and otherwise to the calendar.
   */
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
