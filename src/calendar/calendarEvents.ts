/** Events between the calendar and the rest of the app. */

/** Close the month grid. */
export const CALENDAR_CLOSE = 'closeCalendar';
/** The user has saved a schedule and leaves it. This closes the month grid too. */
export const SCHEDULE_COMPLETE = 'scheduleComplete';
/** A session was set up or should be shown. Carries a time on that session's day, in milliseconds. */
export const SESSION_SETUP = 'sessionSetup';
/** Reload the calendar's pages. */
export const REFRESH_LAZY_CALENDARS = 'REFRESH_LAZY_CALENDARS';
