import { PodMode } from '@/pod/PodMode';
import { findResetBlocker } from './findResetBlocker';

const { Charging, Unknown } = PodMode;

test.each([
  ['a pod that did not answer', Unknown, 100, 'notOnDock'],
  ['too little battery', Charging, 19, 'notCharged'],
  ['an unknown battery', Charging, null, 'notCharged'],
  ['nothing', Charging, 20, null],
])('%s prevents a reset', (_case, podMode, batteryLevel, blocker) => {
  expect(findResetBlocker({ podMode, batteryLevel, failureReason: null })).toBe(blocker);
});
