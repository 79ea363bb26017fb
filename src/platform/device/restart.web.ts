/** A browser always uses the system's current time zone, so the page needs no restart. */
export const watchTimeZone = () => () => false;

export const restartApp = async () => window.location.reload();
