import {
  convertTimeStringToUnix,
  formatDuration,
  getDaysBetweenUtcTimestampSeconds,
  getMillisFromMinutes,
  getToday,
  momentOf,
  timestampToWeekStart,
  wallClockOf,
} from './time';

it.each([
  [3725, '1:02:05'],
  [65, '1:05'],
  [5.9, '0:05'],
  [36000, '10:00:00'],
])('writes %s seconds as %s', (seconds, text) => {
  expect(formatDuration(seconds)).toBe(text);
});

it("gives today's key in the user's time zone", () => {
  // Half past one at night on 6 March, two hours ahead of UTC, where it is still the day before.
  jest.useFakeTimers({ now: Date.UTC(2026, 2, 5, 23, 30) });
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-120);
  expect(getToday()).toBe(Date.UTC(2026, 2, 6));
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('converts a local time with the UTC offset of its own day, also right after the clocks change', () => {
  /** Los Angeles left summer time at 09:00 UTC on 2 November 2025. */
  const change = Date.UTC(2025, 10, 2, 9);
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function offset(this: Date) {
    return this.getTime() < change ? 420 : 480;
  });
  expect(momentOf(Date.UTC(2025, 5, 1, 10, 30))).toBe(Date.UTC(2025, 5, 1, 17, 30));
  for (const moment of [change - 7_200_000, change + 3_600_000, change + 36_000_000]) {
    expect(momentOf(wallClockOf(moment))).toBe(moment);
  }
  jest.restoreAllMocks();
});

it('begins weeks on Monday, also before 1970', () => {
  expect(timestampToWeekStart(0)).toBe(-259_200_000);
  expect(timestampToWeekStart(Date.UTC(2026, 11, 27, 23))).toBe(Date.UTC(2026, 11, 21));
});

it('reads times of day and minutes', () => {
  const moment = Date.UTC(2026, 11, 25, 8, 1, 30);
  expect(convertTimeStringToUnix(moment, '19:45')).toBe(Date.UTC(2026, 11, 25, 19, 45, 30));
  expect(getMillisFromMinutes("90'")).toBe(5_400_000);
  expect(getMillisFromMinutes('')).toBeUndefined();
  expect(getDaysBetweenUtcTimestampSeconds(0, 5 * 86_400 + 1)).toBe(-5);
});
