import { recording } from '@/platform/pod/simulator/examplePods';
import { PodMode } from '@/pod/PodMode';
import { resetHindrance } from './resetHindrance';

const { Charging, Unknown } = PodMode;
const session = { ...recording(1, 0, 60), estimatedNumMessages: 1, snapshotBuffer: '', startTime: 0 };

test.each([
  ['a pod that did not answer', Unknown, 100, [], 'notOnDock'],
  ['too little battery', Charging, 19, [session], 'notCharged'],
  ['an unknown battery', Charging, null, [], 'notCharged'],
  ['sessions that only the pod has', Charging, 20, [session], 'unsyncedSessions'],
  ['sessions that the pod did not list', Charging, 20, null, 'unsyncedSessions'],
  ['nothing', Charging, 20, [], null],
])('%s speaks against a reset', (_case, podMode, batteryLevel, snapshots, hindrance) => {
  expect(resetHindrance({ podMode, batteryLevel, snapshots, trouble: null })).toBe(hindrance);
});
