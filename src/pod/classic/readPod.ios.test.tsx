import { earlierBrandPod } from '@/platform/pod/simulator/examplePods';
import { PodMode } from '@/pod/PodMode';
import { searchAndPair } from '@/pod/pairing/pairing';
import { type PodStage, startPodStage } from '@/pod/podTestSetup';

let stage: PodStage;

afterEach(() => stage.end());

const pair = () => stage.runTimersUntil(stage.store.dispatch(searchAndPair()));

test('an own-brand pod is read question by question', async () => {
  stage = await startPodStage();
  expect(await pair()).toBe(true);
  expect(stage.podState()).toMatchObject({
    podMode: PodMode.Charging,
    batteryLevel: 84,
    firmwareVersion: 'X1.23 build 7',
    activeFolderNumber: 11,
  });
});

test('a pod of the earlier brand is shown in standby with a full battery', async () => {
  stage = await startPodStage(earlierBrandPod(Date.now()));
  expect(await pair()).toBe(true);
  expect(stage.podState()).toMatchObject({
    podMode: PodMode.Standby,
    batteryLevel: 100,
    firmwareVersion: 'strv',
  });
});
