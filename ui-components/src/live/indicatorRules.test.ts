import { batteryIcon, seenStatus, signalIcon } from './indicatorRules';

test.each([
  [29, 'active'],
  [30, 'pending'],
  [60, 'pending'],
  [61, 'inactive'],
  [undefined, 'pending'],
  [Number.NaN, 'pending'],
])('a device last seen %s seconds ago is %s', (seconds, status) => {
  expect(seenStatus(seconds)).toBe(status);
});

test.each([
  [76, 'battery-full'],
  [75, 'battery-quarter-full'],
  [26, 'battery-half'],
  [6, 'battery-quarter-empty'],
  [5, 'battery-empty'],
  [undefined, 'battery-empty'],
])('a battery at %s percent shows as %s', (level, icon) => {
  expect(batteryIcon(level)).toBe(icon);
});

test.each([
  [-29, 0, 'signal-full'],
  [-30, 0, 'signal-high'],
  [-67, 0, 'signal-medium'],
  [-70, undefined, 'signal-low'],
  [-80, 0, 'signal-none'],
  [-29, 60, 'signal-full'],
  [-29, 61, 'signal-none'],
])('a signal of %s dBm from %s seconds ago shows as %s', (strength, seconds, icon) => {
  expect(signalIcon(strength, seconds)).toBe(icon);
});
