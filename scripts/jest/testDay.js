// What has been played and planned depends on the date: the tests run on one day, whenever they are started.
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

/** Runs in each place that has a clock of its own: a test, a browser's page, a phone's engine. */
exports.MOVE_CLOCK = `(${moveClock})(${process.env.CLOCK_AHEAD_MS})`;
