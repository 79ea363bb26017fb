import { PodMode } from '@/pod/PodMode';
import { resetHindrance } from './resetHindrance';

const { Charging, Unknown } = PodMode;

test.each([
  ['a pod that did not answer', Unknown, 100, 'notOnDock'],
  ['too little battery', Charging, 19, 'notCharged'],
  ['an unknown battery', Charging, null, 'notCharged'],
  ['nothing', Charging, 20, null],
])('%s prevents a reset', (_case, podMode, batteryLevel, hindrance) => {
  expect(resetHindrance({ podMode, batteryLevel, trouble: null })).toBe(hindrance);
});
