import { PodMode } from '@/pod/PodMode';
import { resetHindrance } from './resetHindrance';

const { Charging, Unknown } = PodMode;

test.each([
  ['a pod that did not answer', Unknown, 100, false, 'notOnDock'],
  ['too little battery', Charging, 19, true, 'notCharged'],
  ['an unknown battery', Charging, null, false, 'notCharged'],
  ['a session that only the pod may have', Charging, 20, true, 'unsyncedSessions'],
  ['nothing', Charging, 20, false, null],
])('%s speaks against a reset', (_case, podMode, batteryLevel, mayHoldMore, hindrance) => {
  expect(resetHindrance({ podMode, batteryLevel, mayHoldMore, trouble: null })).toBe(hindrance);
});
