/** Browsers follow the system's zone by themselves. */
export const watchTimeZone = () => () => false;

export const restartApp = async () => window.location.reload();
