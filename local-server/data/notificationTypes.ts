/** A notification of this type opens a screen when the user taps it. */
export const OPEN_SCREEN = 2;
/** A notification of this type makes the app load the user's teams again. */
export const REFRESH_TEAM_DATA = 3;
