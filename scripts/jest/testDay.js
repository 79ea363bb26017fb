// The local server's sessions and plans depend on the date, so all tests run on the same day.
const TEST_DAY = Date.parse('2026-12-26T10:00Z');
process.env.TZ = 'UTC';
process.env.CLOCK_AHEAD_MS ??= String(TEST_DAY - Date.now());

const moveClock = (ms) => {
  const { now } = Date;
  Date.now = () => now() + ms;
  globalThis.Date = new Proxy(Date, {
    construct: (date, values, target) =>
      Reflect.construct(date, values.length ? values : [date.now()], target),
  });
};

exports.TEST_DAY = TEST_DAY;

/**
 * Code that sets the clock. Every test, browser page and phone bundle has its own clock, so each of them has to run
 * it.
 */
exports.MOVE_CLOCK = `(${moveClock})(${process.env.CLOCK_AHEAD_MS})`;
