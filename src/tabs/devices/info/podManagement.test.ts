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

let podTest: PodTest;

beforeEach(async () => {
  podTest = await startPodTest();
  await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));
});

afterEach(() => podTest.end());

/** Answers the dialogs one after the other, and returns the last one's text. */
const press = async (thunk: AppThunk<Promise<unknown>>, ...answers: string[]) => {
  const work = podTest.store.dispatch(thunk);
  let message: string | undefined;
  for (const answer of answers) {
    await podTest.waitUntil(() => shownDialog() !== undefined);
    message = shownDialog()?.message;
    answerDialog(answer);
  }
  await podTest.runTimersUntil(work);
  return message;
};

const texts = { title: 'Unpair', question: 'Sure?', success: 'Gone', failure: 'Still there' };

test('a pod is unpaired only when the server has confirmed it', async () => {
  const path = UNPAIR_POD({ mpuId: podTest.pod.uuid });
  for (const fault of [500, 404, 'page', 'nothing'] as const) {
    podTest.server.answerNext(path, fault);
    expect(await press(unpairPodPress(texts), 'OK', 'OK')).toBe('Still there');
    expect(podTest.podState().pairedPod).not.toBeNull();
  }

  podTest.server.answerNext(path, 'lost');
  expect(await press(unpairPodPress(texts), 'OK', 'OK')).toBe('Gone');
  expect(podTest.podState().pairedPod).toBeNull();
  expect(podTest.registeredPods.all).toEqual([]);
});

test('the question whether to unpair says what happens to the sessions on the pod', async () => {
  expect(await press(unpairPodPress(texts), 'Cancel')).toMatch(
    /^Sure\?\s+Sessions that are still on the pod/,
  );

  await podTest.runTimersUntil(podTest.startSync());
  expect(await press(unpairPodPress(texts), 'Cancel')).toBe('Sure?');

  podTest.pod.recordings.push(recording(11, Date.now() - 7_200_000, 60));
  expect(await press(unpairPodPress(texts), 'Cancel')).toMatch(/still on the pod/);
});

test('airplane mode is shown as on only when the pod has accepted the command', async () => {
  podTest.pod.faults.add('outOfRange');
  expect(await press(handleSetFlightMode(), 'OK', 'OK')).toMatch(/^Unable to turn on/);
  expect(podTest.podState().pairedPod?.isFlightMode).toBe(false);

  podTest.pod.faults.clear();
  expect(await press(handleSetFlightMode(), 'OK', 'OK')).toMatch(/turned on successfully/);
  await podTest.waitUntil(() => podTest.registeredPods.all[0]?.isFlightMode === true);
  expect(podTest.pod.isInFlightMode).toBe(true);
});

test('a pod is shown in airplane mode until it answers, even if the server failed to save the mode', async () => {
  const isInFlightMode = () => podTest.podState().pairedPod?.isFlightMode;
  const load = () => podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
  podTest.server.answerNext(UPDATE_FLIGHT_MODE({ mpuId: podTest.pod.uuid }), 500, 500);
  expect(await press(handleSetFlightMode(), 'OK', 'OK')).toMatch(/turned on successfully/);

  podTest.store = createAppStore();
  await load();
  expect(isInFlightMode()).toBe(true);
  await load();
  await podTest.waitUntil(() => podTest.registeredPods.all[0]?.isFlightMode === true);

  podTest.pod.isInFlightMode = false;
  await podTest.runTimersUntil(podTest.startReading());
  await podTest.waitUntil(() => podTest.registeredPods.all[0]?.isFlightMode === false);
  podTest.store = createAppStore();
  await load();
  expect(isInFlightMode()).toBe(false);
});

test('a reading that began before airplane mode was turned on does not turn it off again', async () => {
  podTest.server.answerNext(FIRMWARE_LATEST_VERSION, 'late');
  const reading = podTest.startReading();
  await podTest.runTimersUntil(sleep(1000));
  await podTest.runTimersUntil(podTest.store.dispatch(updateFlightMode(podTest.pod)));
  await podTest.runTimersUntil(reading);
  expect(podTest.podState()).toMatchObject({ pairedPod: { isFlightMode: true }, isBusy: false });
});

test('when the server does not answer, the user is not told to put the pod on its dock', async () => {
  podTest.server.answerNext(POD, 500);
  expect(await press(factoryResetPodPress(), 'OK')).toMatch(/problem on our server/);
  expect(podTest.pod.recordings).toHaveLength(4);
});

test.each([1, 2, 3, 4])('a reset warns of a match that the pod left out of list %i', async (wrong) => {
  await podTest.runTimersUntil(podTest.startSync());
  podTest.pod.recordings.push(recording(11, Date.now() - 7_200_000, 90));
  let lists = 0;
  const shortenedList = jest.spyOn(simulatedPods, 'alterList').mockImplementation((entries) => {
    lists += 1;
    return lists === wrong ? entries.slice(0, -1) : entries;
  });
  expect(await press(factoryResetPodPress(), 'Cancel')).toMatch(/lose all unsynced sessions/);
  shortenedList.mockRestore();
});

test('a match that was played while the last question was open is not deleted', async () => {
  await podTest.runTimersUntil(podTest.startSync());
  const work = podTest.store.dispatch(factoryResetPodPress());
  await podTest.waitUntil(() => shownDialog() !== undefined);
  jest.setSystemTime(Date.now() + 7_200_000);
  podTest.pod.recordings.push(recording(11, Date.now() - 6_000_000, 90));
  answerDialog('OK');
  await podTest.waitUntil(() => shownDialog() !== undefined);
  expect(shownDialog()?.message).toMatch(/lose all unsynced sessions/);
  answerDialog('Cancel');
  await podTest.runTimersUntil(work);
  expect(podTest.pod.recordings).toHaveLength(5);
});

test('nobody is asked about a reset after the sign-out of the user who began it', async () => {
  await podTest.runTimersUntil(podTest.startSync());
  let lists = 0;
  const listing = jest.spyOn(simulatedPods, 'alterList').mockImplementation((entries) => {
    lists += 1;
    // The check before this question has already asked the pod for two lists.
    if (lists === 3) {
      podTest.signOut();
    }
    return entries;
  });
  podTest.store.dispatch(factoryResetPodPress());
  await podTest.waitUntil(() => lists === 3);
  await podTest.runTimersUntil(sleep(15_000));
  expect(shownDialog()?.message).toBeUndefined();
  listing.mockRestore();
});

test('a newer pod leaves download mode after its user decided against unpairing it', async () => {
  const newer = newerPod({});
  orbaniApi.pods = [newer];
  podTest.registeredPods.all.length = 0;
  const localName = 'ORB-731';
  podTest.registeredPods.register({
    uuid: localName,
    localName,
    userId: player.userId,
    bleAddress: '',
    deviceType: DeviceType.K5,
  });
  podTest.store = createAppStore();
  await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
  await podTest.runTimersUntil(podTest.startReading());
  expect(await press(unpairPodPress(texts), 'Cancel')).toMatch(/still on the pod/);
  await podTest.runTimersUntil(sleep(1000));
  expect(newer.isInDownloadMode).toBe(false);
});

test('the server keeps its upload records of a pod that was not reset', async () => {
  const lose = () => podTest.pod.faults.add('outOfRange');
  simulatedPods.onCommand = (name) => name === 'setShippingMode' && lose();
  expect(await press(factoryResetPodPress(), 'OK', 'OK', 'OK')).toMatch(/in range/);
  expect(podTest.server.requestsTo(CLEAR_UPLOADS)).toEqual([]);
  expect(podTest.pod.recordings).toHaveLength(4);
});

test('sessions recorded after a reset are offered, even when the server learns of the reset late', async () => {
  podTest.syncedSessions.addNumber(podTest.pod.uuid, 10);
  podTest.server.answerNext(CLEAR_UPLOADS, 500, 500);
  await press(factoryResetPodPress(), 'OK');
  expect(podTest.pod).toMatchObject({ isOn: false, recordings: [] });
  expect(podTest.server.requestsTo(LOG_FACTORY_RESET)).toEqual([]);

  Object.assign(podTest.pod, { isOn: true, recordings: [recording(1, Date.now(), 60)] });
  await podTest.runTimersUntil(podTest.startReading());
  expect(podTest.podState().snapshots).toMatchObject([{ sessionNumber: 1 }]);

  await press(factoryResetPodPress(), 'OK', 'OK');
  await podTest.waitUntil(() => podTest.server.requestsTo(LOG_FACTORY_RESET).length === 1);
});

test('while the server cannot clear its records of an emptied pod, each new session is still sent once', async () => {
  const sync = () => podTest.runTimersUntil(podTest.startSync());
  const record = (sessionNumber: number) =>
    podTest.pod.recordings.push(recording(sessionNumber, Date.now() - 3_600_000, 60));
  const uploadCounts = () => podTest.syncedSessions.all.map((session) => session.uploadCount);
  podTest.syncedSessions.addNumber(podTest.pod.uuid, 10);
  podTest.server.answerNext(CLEAR_UPLOADS, ...Array(100).fill(500));
  await press(factoryResetPodPress(), 'OK');

  podTest.pod.isOn = true;
  for (const sessionNumber of [1, 2]) {
    record(sessionNumber);
    await podTest.runTimersUntil(podTest.startReading());
    expect(podTest.podState().snapshots).toMatchObject([{ sessionNumber }]);
    await sync();
    expect(podTest.podState().syncedSuccessfully).toBe(true);
  }
  podTest.server.answerNormally();
  record(3);
  await sync();
  await sync();
  expect(uploadCounts()).toEqual([1, 1, 1]);
  expect(podTest.syncedSessions.lastNumberOf(podTest.pod.uuid)).toBe(3);
});

test('a reset that failed is forgotten, so that a pod without its oldest sessions does not count as emptied', async () => {
  simulatedPods.onCommand = (name) => name === 'setShippingMode' && podTest.pod.faults.add('outOfRange');
  await press(factoryResetPodPress(), 'OK', 'OK', 'OK');
  simulatedPods.onCommand = () => {};
  podTest.pod.faults.clear();
  await podTest.runTimersUntil(podTest.startSync());

  podTest.pod.recordings = [recording(11, Date.now() + 60_000, 60)];
  await podTest.runTimersUntil(podTest.startSync());
  await podTest.runTimersUntil(podTest.startReading());
  expect(podTest.podState().snapshots).toEqual([]);
  expect(podTest.server.requestsTo(CLEAR_UPLOADS)).toEqual([]);
});

test.each([
  { count: 1, isClockSet: true },
  { count: 11, isClockSet: true },
  { count: 1, isClockSet: false },
  { count: 11, isClockSet: false },
])(
  'sessions recorded after a reset that the pod never confirmed are offered too: %j',
  async ({ count, isClockSet }) => {
    podTest.syncedSessions.addNumber(podTest.pod.uuid, 10);
    simulatedPods.onCommand = (name) => {
      if (name === 'setShippingMode') {
        Object.assign(podTest.pod, { isOn: false, recordings: [] });
      }
    };
    expect(await press(factoryResetPodPress(), 'OK', 'OK')).toMatch(/in range/);

    const recordings = Array.from({ length: count }, (_, index) =>
      recording(index + 1, isClockSet ? Date.now() + 1000 : podTimeToMs(index + 1), 60),
    );
    Object.assign(podTest.pod, { isOn: true, recordings });
    await podTest.runTimersUntil(podTest.startReading());
    expect(podTest.podState().snapshots).toHaveLength(count);
  },
);
