import { getLocalTime, MILLIS_IN_DAY } from '@/core/time/time';

const BANDS = [
  { days: 7, name: 'within a week' },
  { days: 14, name: 'within two weeks' },
  { days: 30, name: 'within a month' },
] as const;

/** Returns a session's age in days, and in words for analytics. `startTime` is in milliseconds. */
export const sessionAge = (startTime: number) => {
  const days = Math.floor((getLocalTime() - startTime) / MILLIS_IN_DAY);
  return { days, band: BANDS.find((band) => days <= band.days)?.name ?? 'more than a month ago' };
};
