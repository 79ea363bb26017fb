/* Events between the calendar and the rest of the app. */

/** Closes the month grid. */
export const CALENDAR_CLOSE = 'closeCalendar';
/** Emitted when the user leaves a schedule that was saved. Closes the month grid too. */
export const SCHEDULE_COMPLETE = 'scheduleComplete';
/** Emitted when a session was set up or should be shown. Carries a time on its day, in milliseconds. */
export const SESSION_SETUP = 'sessionSetup';
/** Reloads the calendar's pages. */
export const REFRESH_LAZY_CALENDARS = 'REFRESH_LAZY_CALENDARS';
