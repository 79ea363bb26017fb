import { simulatedPods } from '@/platform/memory/podModule';
import { RawPodMode } from '@/platform/pod/simulator/SimulatedPods';
import { PodMode } from '@/pod/PodMode';
import { searchAndPair } from '@/pod/pairing/pairing';
import { unpairPod } from '@/pod/pairing/unpairPod';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';

let podTest: PodTest;
let commands: string[];

beforeEach(async () => {
  podTest = await startPodTest();
  await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));
  commands = [];
  simulatedPods.onCommand = (name) => commands.push(name);
});

afterEach(() => podTest.end());

test('a recording pod is asked only for its mode, and its sessions stay offered', async () => {
  const offered = podTest.podState().snapshots;
  podTest.pod.mode = RawPodMode.Active;
  for (const work of [podTest.startSync, podTest.startReading]) {
    await podTest.runTimersUntil(work());
    expect(podTest.podState()).toMatchObject({
      podMode: PodMode.Active,
      snapshots: offered,
      syncedSuccessfully: null,
      batteryLevel: 84,
      isBusy: false,
    });
  }
  expect(commands).toEqual(['getPodState', 'getPodState']);
});

test('a sync ends when the player starts to play, and the next one uploads the rest', async () => {
  podTest.syncedSessions.onArrival = () => {
    podTest.pod.mode = RawPodMode.Active;
  };
  await podTest.runTimersUntil(podTest.startSync());
  expect(podTest.podState()).toMatchObject({ podMode: PodMode.Active, syncedSuccessfully: null });
  expect(podTest.syncedSessions.all).toHaveLength(1);
  expect(commands.filter((name) => name === 'getSession')).toHaveLength(1);

  podTest.pod.mode = RawPodMode.Charging;
  podTest.syncedSessions.onArrival = () => {};
  await podTest.runTimersUntil(podTest.startSync());
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, completedSessions: { length: 3 } });
  expect(podTest.syncedSessions.all.map(({ uploadCount }) => uploadCount)).toEqual([1, 1, 1]);
});

test('a pod is not reset if it has begun to record when its last session arrives on the server', async () => {
  let arrivals = 0;
  podTest.syncedSessions.onArrival = () => {
    arrivals += 1;
    if (arrivals === 3) {
      podTest.pod.mode = RawPodMode.Active;
      commands.length = 0;
    }
  };
  await podTest.runTimersUntil(podTest.startSync());
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, completedSessions: { length: 3 } });
  // Apart from the reading, the pod only gets the command that resets its transfer lights.
  expect(commands).toEqual(['getPodState', 'setLedState']);
});

test('a recording pod can be paired', async () => {
  await podTest.runTimersUntil(podTest.store.dispatch(unpairPod(podTest.pod.uuid)));
  podTest.pod.mode = RawPodMode.Active;
  expect(await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()))).toBe(true);
  expect(podTest.podState()).toMatchObject({ podMode: PodMode.Active, podPairedSuccessfully: true });
});
