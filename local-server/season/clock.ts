export const MINUTE_MS = 60_000;
export const HOUR_MS = 60 * MINUTE_MS;
export const DAY_MS = 24 * HOUR_MS;
export const WEEK_MS = 7 * DAY_MS;

/** The local time of a moment in the server's time zone, stored as if it were UTC. */
export const wallClock = (moment = Date.now()) => moment - new Date(moment).getTimezoneOffset() * MINUTE_MS;

export const dayStartOf = (ms: number) => Math.floor(ms / DAY_MS) * DAY_MS;

/** An age in whole years. */
export const yearsSince = (birthday: number, now = wallClock()) => {
  const [born, today] = [new Date(birthday), new Date(now)];
  const hasHadBirthday =
    Date.UTC(today.getUTCFullYear(), born.getUTCMonth(), born.getUTCDate()) <= dayStartOf(now);
  return today.getUTCFullYear() - born.getUTCFullYear() - (hasHadBirthday ? 0 : 1);
};
