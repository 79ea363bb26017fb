export const MINUTE_MS = 60_000;
export const DAY_MS = 24 * 60 * MINUTE_MS;

/** What a clock on the wall showed at a moment, carried as UTC. The server lives in the zone of its TZ. */
export const wallClock = (moment = Date.now()) => moment - new Date(moment).getTimezoneOffset() * MINUTE_MS;

export const dayStartOf = (ms: number) => Math.floor(ms / DAY_MS) * DAY_MS;

/** Whole years of a life. */
export const yearsSince = (birthday: number, now = wallClock()) => {
  const [born, today] = [new Date(birthday), new Date(now)];
  const hasHadBirthday =
    Date.UTC(today.getUTCFullYear(), born.getUTCMonth(), born.getUTCDate()) <= dayStartOf(now);
  return today.getUTCFullYear() - born.getUTCFullYear() - (hasHadBirthday ? 0 : 1);
};
