import { simulatedPods } from '@/platform/memory/podModule';
import { PodMode } from '@/pod/PodMode';
import { searchAndPair } from '@/pod/pairing/pairing';
import { unpairPod } from '@/pod/pairing/unpairPod';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';

let stage: PodTest;
let commands: string[];

const IN_VEST = 6;
const ON_DOCK = 1;

beforeEach(async () => {
  stage = await startPodTest();
  await stage.runTimersUntil(stage.store.dispatch(searchAndPair()));
  commands = [];
  simulatedPods.onCommand = (name) => commands.push(name);
});

afterEach(() => stage.end());

test('a recording pod is asked only for its mode, and its sessions stay offered', async () => {
  const offered = stage.podState().snapshots;
  stage.pod.mode = IN_VEST;
  for (const work of [stage.startSync, stage.startReading]) {
    await stage.runTimersUntil(work());
    expect(stage.podState()).toMatchObject({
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
  stage.sessions.onArrival = () => {
    stage.pod.mode = IN_VEST;
  };
  await stage.runTimersUntil(stage.startSync());
  expect(stage.podState()).toMatchObject({ podMode: PodMode.Active, syncedSuccessfully: null });
  expect(stage.sessions.all).toHaveLength(1);
  expect(commands.filter((name) => name === 'getSession')).toHaveLength(1);

  stage.pod.mode = ON_DOCK;
  stage.sessions.onArrival = () => {};
  await stage.runTimersUntil(stage.startSync());
  expect(stage.podState()).toMatchObject({ syncedSuccessfully: true, completedSessions: { length: 3 } });
  expect(stage.sessions.all.map(({ received }) => received)).toEqual([1, 1, 1]);
});

test('a pod that records when its last session has arrived is not reset', async () => {
  let arrivals = 0;
  stage.sessions.onArrival = () => {
    arrivals += 1;
    if (arrivals === 3) {
      stage.pod.mode = IN_VEST;
      commands.length = 0;
    }
  };
  await stage.runTimersUntil(stage.startSync());
  expect(stage.podState()).toMatchObject({ syncedSuccessfully: true, completedSessions: { length: 3 } });
  // Apart from the reading, the pod only gets the command that resets its transfer lights.
  expect(commands).toEqual(['getPodState', 'setLedState']);
});

test('a pod in the vest can be paired', async () => {
  await stage.runTimersUntil(stage.store.dispatch(unpairPod(stage.pod.uuid)));
  stage.pod.mode = IN_VEST;
  expect(await stage.runTimersUntil(stage.store.dispatch(searchAndPair()))).toBe(true);
  expect(stage.podState()).toMatchObject({ podMode: PodMode.Active, podPairedSuccessfully: true });
});
