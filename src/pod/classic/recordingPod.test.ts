import { simulatedPods } from '@/platform/memory/podModule';
import { PodMode } from '@/pod/PodMode';
import { searchAndPair } from '@/pod/pairing/pairing';
import { unpairPod } from '@/pod/pairing/unpairPod';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';

let podTest: PodTest;
let commands: string[];

const IN_VEST = 6;
const ON_DOCK = 1;

beforeEach(async () => {
  podTest = await startPodTest();
  await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));
  commands = [];
  simulatedPods.onCommand = (name) => commands.push(name);
});

afterEach(() => podTest.end());

test('a recording pod is asked only for its mode, and its sessions stay offered', async () => {
  const offered = podTest.podState().snapshots;
  podTest.pod.mode = IN_VEST;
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

test('a sync ends when the player goes on to play, and the next one brings the rest', async () => {
  podTest.sessions.onArrival = () => {
    podTest.pod.mode = IN_VEST;
  };
  await podTest.runTimersUntil(podTest.startSync());
  expect(podTest.podState()).toMatchObject({ podMode: PodMode.Active, syncedSuccessfully: null });
  expect(podTest.sessions.all).toHaveLength(1);
  expect(commands.filter((name) => name === 'getSession')).toHaveLength(1);

  podTest.pod.mode = ON_DOCK;
  podTest.sessions.onArrival = () => {};
  await podTest.runTimersUntil(podTest.startSync());
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, completedSessions: { length: 3 } });
  expect(podTest.sessions.all.map(({ received }) => received)).toEqual([1, 1, 1]);
});

test('a pod that records when its last session has arrived is not reset', async () => {
  let arrivals = 0;
  podTest.sessions.onArrival = () => {
    arrivals += 1;
    if (arrivals === 3) {
      podTest.pod.mode = IN_VEST;
      commands.length = 0;
    }
  };
  await podTest.runTimersUntil(podTest.startSync());
  expect(podTest.podState()).toMatchObject({ syncedSuccessfully: true, completedSessions: { length: 3 } });
  // Apart from the reading, the pod only gets the command that resets its transfer lights.
  expect(commands).toEqual(['getPodState', 'setLedState']);
});

test('a pod in the vest can be paired', async () => {
  await podTest.runTimersUntil(podTest.store.dispatch(unpairPod(podTest.pod.uuid)));
  podTest.pod.mode = IN_VEST;
  expect(await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()))).toBe(true);
  expect(podTest.podState()).toMatchObject({ podMode: PodMode.Active, podPairedSuccessfully: true });
});
