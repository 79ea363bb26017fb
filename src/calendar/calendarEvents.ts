/** Events between the calendar and the rest of the app. */

/** Close the month grid. */
export const CALENDAR_CLOSE = 'closeCalendar';
/** The user has left a saved schedule: closes the month grid too. */
export const SCHEDULE_COMPLETE = 'scheduleComplete';
/** A session was set up, or is to be shown: carries a moment of its day in milliseconds. */
export const SESSION_SETUP = 'sessionSetup';
/** Ask for all shown pages anew. */
export const REFRESH_LAZY_CALENDARS = 'REFRESH_LAZY_CALENDARS';
