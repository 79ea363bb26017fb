import { createAppStore } from '@/app/createAppStore';
import {
  CLEAR_UPLOADS,
  FIRMWARE_LATEST_VERSION,
  LOG_FACTORY_RESET,
  POD,
  UNPAIR_POD,
  UPDATE_FLIGHT_MODE,
} from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { orbaniApi } from '@/platform/memory/orbaniApi';
import { simulatedPods } from '@/platform/memory/podModule';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { podTimeToMs } from '@/platform/pod/podTime';
import { recording } from '@/platform/pod/simulator/examplePods';
import { newerPod } from '@/platform/pod/simulator/SimulatedNewerPods';
import { updateFlightMode } from '@/pod/classic/podCommands';
import { DeviceType } from '@/pod/PodRecord';
import { loadPod, searchAndPair } from '@/pod/pairing/pairing';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { player } from '../../../../local-server/data/accounts';
import { factoryResetPodPress } from './factoryResetPodPress';
import { handleSetFlightMode } from './handleSetFlightMode';
import { unpairPodPress } from './unpairPodPress';

let stage: PodTest;

beforeEach(async () => {
  stage = await startPodTest();
  await stage.runTimersUntil(stage.store.dispatch(searchAndPair()));
});

afterEach(() => stage.end());

/** Answers the dialogs one after the other, and returns the last one's text. */
const press = async (thunk: AppThunk<Promise<unknown>>, ...answers: string[]) => {
  const work = stage.store.dispatch(thunk);
  let message: string | undefined;
  for (const answer of answers) {
    await stage.waitUntil(() => shownDialog() !== undefined);
    message = shownDialog()?.message;
    answerDialog(answer);
  }
  await stage.runTimersUntil(work);
  return message;
};

const texts = { title: 'Unpair', question: 'Sure?', success: 'Gone', failure: 'Still there' };

test('a pod is unpaired only when the server has let it go', async () => {
  const path = UNPAIR_POD({ mpuId: stage.pod.uuid });
  for (const fault of [500, 404, 'page', 'nothing'] as const) {
    stage.server.answerNext(path, fault);
    expect(await press(unpairPodPress(texts), 'OK', 'OK')).toBe('Still there');
    expect(stage.podState().pairedPod).not.toBeNull();
  }

  stage.server.answerNext(path, 'lost');
  expect(await press(unpairPodPress(texts), 'OK', 'OK')).toBe('Gone');
  expect(stage.podState().pairedPod).toBeNull();
  expect(stage.pods.all).toEqual([]);
});

test('the question whether to unpair says what becomes of the sessions on the pod', async () => {
  expect(await press(unpairPodPress(texts), 'Cancel')).toMatch(
    /^Sure\?\s+Sessions that are still on the pod/,
  );

  await stage.runTimersUntil(stage.startSync());
  expect(await press(unpairPodPress(texts), 'Cancel')).toBe('Sure?');

  stage.pod.recordings.push(recording(11, Date.now() - 7_200_000, 60));
  expect(await press(unpairPodPress(texts), 'Cancel')).toMatch(/still on the pod/);
});

test('airplane mode is shown as on only when the pod has accepted the command', async () => {
  stage.pod.faults.add('outOfRange');
  expect(await press(handleSetFlightMode(), 'OK', 'OK')).toMatch(/^Unable to turn on/);
  expect(stage.podState().pairedPod?.isFlightMode).toBe(false);

  stage.pod.faults.clear();
  expect(await press(handleSetFlightMode(), 'OK', 'OK')).toMatch(/turned on successfully/);
  await stage.waitUntil(() => stage.pods.all[0]?.isFlightMode === true);
  expect(stage.pod.isInFlightMode).toBe(true);
});

test('a pod is shown in airplane mode until it answers, even if the server failed to save the mode', async () => {
  const isInFlightMode = () => stage.podState().pairedPod?.isFlightMode;
  const load = () => stage.runTimersUntil(stage.store.dispatch(loadPod()));
  stage.server.answerNext(UPDATE_FLIGHT_MODE({ mpuId: stage.pod.uuid }), 500, 500);
  expect(await press(handleSetFlightMode(), 'OK', 'OK')).toMatch(/turned on successfully/);

  stage.store = createAppStore();
  await load();
  expect(isInFlightMode()).toBe(true);
  await load();
  await stage.waitUntil(() => stage.pods.all[0]?.isFlightMode === true);

  stage.pod.isInFlightMode = false;
  await stage.runTimersUntil(stage.startReading());
  await stage.waitUntil(() => stage.pods.all[0]?.isFlightMode === false);
  stage.store = createAppStore();
  await load();
  expect(isInFlightMode()).toBe(false);
});

test('a reading that began before airplane mode was turned on does not turn it off again', async () => {
  stage.server.answerNext(FIRMWARE_LATEST_VERSION, 'late');
  const reading = stage.startReading();
  await stage.runTimersUntil(sleep(1000));
  await stage.runTimersUntil(stage.store.dispatch(updateFlightMode(stage.pod)));
  await stage.runTimersUntil(reading);
  expect(stage.podState()).toMatchObject({ pairedPod: { isFlightMode: true }, isBusy: false });
});

test('when the server does not answer, the user is not told to put the pod on its dock', async () => {
  stage.server.answerNext(POD, 500);
  expect(await press(factoryResetPodPress(), 'OK')).toMatch(/problem on our server/);
  expect(stage.pod.recordings).toHaveLength(4);
});

test.each([1, 2, 3, 4])('a reset warns of a match that the pod left out of list %i', async (wrong) => {
  await stage.runTimersUntil(stage.startSync());
  stage.pod.recordings.push(recording(11, Date.now() - 7_200_000, 90));
  let lists = 0;
  const spoiling = jest.spyOn(simulatedPods, 'alterList').mockImplementation((entries) => {
    lists += 1;
    return lists === wrong ? entries.slice(0, -1) : entries;
  });
  expect(await press(factoryResetPodPress(), 'Cancel')).toMatch(/lose all unsynced sessions/);
  spoiling.mockRestore();
});

test('a match that was played while the last question was open is not deleted', async () => {
  await stage.runTimersUntil(stage.startSync());
  const work = stage.store.dispatch(factoryResetPodPress());
  await stage.waitUntil(() => shownDialog() !== undefined);
  jest.setSystemTime(Date.now() + 7_200_000);
  stage.pod.recordings.push(recording(11, Date.now() - 6_000_000, 90));
  answerDialog('OK');
  await stage.waitUntil(() => shownDialog() !== undefined);
  expect(shownDialog()?.message).toMatch(/lose all unsynced sessions/);
  answerDialog('Cancel');
  await stage.runTimersUntil(work);
  expect(stage.pod.recordings).toHaveLength(5);
});

test('nobody is asked about a reset after the sign-out of the user who began it', async () => {
  await stage.runTimersUntil(stage.startSync());
  let lists = 0;
  const listing = jest.spyOn(simulatedPods, 'alterList').mockImplementation((entries) => {
    lists += 1;
    // The check before this question has already asked the pod for two lists.
    if (lists === 3) {
      stage.signOut();
    }
    return entries;
  });
  stage.store.dispatch(factoryResetPodPress());
  await stage.waitUntil(() => lists === 3);
  await stage.runTimersUntil(sleep(15_000));
  expect(shownDialog()?.message).toBeUndefined();
  listing.mockRestore();
});

test('a newer pod leaves download mode after its user decided against unpairing it', async () => {
  const newer = newerPod({});
  orbaniApi.pods = [newer];
  stage.pods.all.length = 0;
  const localName = 'ORB-731';
  stage.pods.register({
    uuid: localName,
    localName,
    userId: player.userId,
    bleAddress: '',
    deviceType: DeviceType.K5,
  });
  stage.store = createAppStore();
  await stage.runTimersUntil(stage.store.dispatch(loadPod()));
  await stage.runTimersUntil(stage.startReading());
  expect(await press(unpairPodPress(texts), 'Cancel')).toMatch(/still on the pod/);
  await stage.runTimersUntil(sleep(1000));
  expect(newer.isInDownloadMode).toBe(false);
});

test('the server keeps its upload records of a pod that was not reset', async () => {
  const lose = () => stage.pod.faults.add('outOfRange');
  simulatedPods.onCommand = (name) => name === 'setShippingMode' && lose();
  expect(await press(factoryResetPodPress(), 'OK', 'OK', 'OK')).toMatch(/in range/);
  expect(stage.server.requestsTo(CLEAR_UPLOADS)).toEqual([]);
  expect(stage.pod.recordings).toHaveLength(4);
});

test('sessions recorded after a reset are offered, even when the server learns of the reset late', async () => {
  stage.sessions.addNumber(stage.pod.uuid, 10);
  stage.server.answerNext(CLEAR_UPLOADS, 500, 500);
  await press(factoryResetPodPress(), 'OK');
  expect(stage.pod).toMatchObject({ isOn: false, recordings: [] });
  expect(stage.server.requestsTo(LOG_FACTORY_RESET)).toEqual([]);

  Object.assign(stage.pod, { isOn: true, recordings: [recording(1, Date.now(), 60)] });
  await stage.runTimersUntil(stage.startReading());
  expect(stage.podState().snapshots).toMatchObject([{ sessionNumber: 1 }]);

  await press(factoryResetPodPress(), 'OK', 'OK');
  await stage.waitUntil(() => stage.server.requestsTo(LOG_FACTORY_RESET).length === 1);
});

test('while the server cannot clear its records of an emptied pod, each new session is still sent once', async () => {
  const sync = () => stage.runTimersUntil(stage.startSync());
  const record = (sessionNumber: number) =>
    stage.pod.recordings.push(recording(sessionNumber, Date.now() - 3_600_000, 60));
  const received = () => stage.sessions.all.map((session) => session.received);
  stage.sessions.addNumber(stage.pod.uuid, 10);
  stage.server.answerNext(CLEAR_UPLOADS, ...Array(100).fill(500));
  await press(factoryResetPodPress(), 'OK');

  stage.pod.isOn = true;
  for (const sessionNumber of [1, 2]) {
    record(sessionNumber);
    await stage.runTimersUntil(stage.startReading());
    expect(stage.podState().snapshots).toMatchObject([{ sessionNumber }]);
    await sync();
    expect(stage.podState().syncedSuccessfully).toBe(true);
  }
  stage.server.answerNormally();
  record(3);
  await sync();
  await sync();
  expect(received()).toEqual([1, 1, 1]);
  expect(stage.sessions.lastNumberOf(stage.pod.uuid)).toBe(3);
});

test('a reset that failed is forgotten, so that a pod without its oldest sessions does not count as emptied', async () => {
  simulatedPods.onCommand = (name) => name === 'setShippingMode' && stage.pod.faults.add('outOfRange');
  await press(factoryResetPodPress(), 'OK', 'OK', 'OK');
  simulatedPods.onCommand = () => {};
  stage.pod.faults.clear();
  await stage.runTimersUntil(stage.startSync());

  stage.pod.recordings = [recording(11, Date.now() + 60_000, 60)];
  await stage.runTimersUntil(stage.startSync());
  await stage.runTimersUntil(stage.startReading());
  expect(stage.podState().snapshots).toEqual([]);
  expect(stage.server.requestsTo(CLEAR_UPLOADS)).toEqual([]);
});

test.each([
  { count: 1, isClockSet: true },
  { count: 11, isClockSet: true },
  { count: 1, isClockSet: false },
  { count: 11, isClockSet: false },
])(
  'sessions recorded after a reset that the pod never confirmed are offered too: %j',
  async ({ count, isClockSet }) => {
    stage.sessions.addNumber(stage.pod.uuid, 10);
    simulatedPods.onCommand = (name) => {
      if (name === 'setShippingMode') {
        Object.assign(stage.pod, { isOn: false, recordings: [] });
      }
    };
    expect(await press(factoryResetPodPress(), 'OK', 'OK')).toMatch(/in range/);

    const recordings = Array.from({ length: count }, (_, index) =>
      recording(index + 1, isClockSet ? Date.now() + 1000 : podTimeToMs(index + 1), 60),
    );
    Object.assign(stage.pod, { isOn: true, recordings });
    await stage.runTimersUntil(stage.startReading());
    expect(stage.podState().snapshots).toHaveLength(count);
  },
);
