import { earlierBrandPod } from '@/platform/pod/simulator/examplePods';
import { PodMode } from '@/pod/PodMode';
import { searchAndPair } from '@/pod/pairing/pairing';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';

let podTest: PodTest;

afterEach(() => podTest.end());

const pair = () => podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));

test('the values of an own-brand pod are read one by one', async () => {
  podTest = await startPodTest();
  expect(await pair()).toBe(true);
  expect(podTest.podState()).toMatchObject({
    podMode: PodMode.Charging,
    batteryLevel: 84,
    firmwareVersion: 'X1.23 build 7',
    activeFolderNumber: 11,
  });
});

test('a pod of the earlier brand is shown in standby with a full battery', async () => {
  podTest = await startPodTest(earlierBrandPod(Date.now()));
  expect(await pair()).toBe(true);
  expect(podTest.podState()).toMatchObject({
    podMode: PodMode.Standby,
    batteryLevel: 100,
    firmwareVersion: 'strv',
  });
});
