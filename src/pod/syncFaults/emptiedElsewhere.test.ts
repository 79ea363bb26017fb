import { createAppStore } from '@/app/createAppStore';
import { CLEAR_UPLOADS, LAST_UPLOADED } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { recording } from '@/platform/pod/simulator/examplePods';
import { callClearUploadRecords, rememberEmptying } from '@/pod/classic/uploadRecords';
import { loadPod } from '@/pod/pairing/pairing';
import { unpairPod } from '@/pod/pairing/unpairPod';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { liveCoach, player } from '../../../local-server/data/accounts';
import { testPhones } from './testPhones';

let podTest: PodTest;
let phones: ReturnType<typeof testPhones>;

beforeEach(async () => {
  podTest = await startPodTest();
  phones = testPhones();
  podTest.syncedSessions.addNumber(podTest.pod.uuid, 10);
  register(player);
});

afterEach(async () => {
  jest.restoreAllMocks();
  await podTest.end();
});

const register = ({ userId }: typeof player) =>
  podTest.registeredPods.register({ ...podTest.pod, userId, bleAddress: '' });

const switchToPhone = async (phone: number, account = player) => {
  podTest.signOut();
  phones.switchTo(phone);
  podTest.signIn(account);
  podTest.store = createAppStore();
  await podTest.runTimersUntil(podTest.store.dispatch(loadPod()));
  await podTest.runTimersUntil(podTest.startReading());
};

const noteReset =
  (): AppThunk<Promise<void>> =>
  (_dispatch, _getState, { api }) =>
    rememberEmptying(api, podTest.pod.uuid, 'done');

const emptyPod = async () => {
  podTest.pod.recordings = [];
  await podTest.runTimersUntil(podTest.store.dispatch(noteReset()));
  await podTest.runTimersUntil(podTest.store.dispatch(callClearUploadRecords(podTest.pod.uuid)));
};

const record = (...numbers: number[]) => {
  for (const number of numbers) {
    jest.setSystemTime(Date.now() + 7_200_000);
    podTest.pod.recordings.push(recording(number, Date.now() - 3_600_000, 50));
  }
};

const offered = () => podTest.podState().snapshots?.length;

const failToClear = () => podTest.server.answerNext(CLEAR_UPLOADS, ...Array(100).fill(500));

test('a phone whose own reset the server missed offers new sessions after another phone has emptied the pod again', async () => {
  await switchToPhone(0);
  failToClear();
  await emptyPod();
  record(1, 2, 3, 4, 5);
  await podTest.runTimersUntil(podTest.startReading());
  await podTest.runTimersUntil(podTest.startSync());
  expect(podTest.syncedSessions.all).toHaveLength(5);

  podTest.server.answerNormally();
  await switchToPhone(1);
  await emptyPod();
  record(1, 2, 3);
  await switchToPhone(0);
  expect(offered()).toBe(3);
});

test('new sessions are offered although the phone that emptied the pod could not report that to the server', async () => {
  await switchToPhone(0);
  failToClear();
  await emptyPod();
  record(1, 2);
  podTest.server.answerNormally();
  await switchToPhone(1);
  expect(offered()).toBe(2);
});

test('one answer of the server without a number does not hide the sessions that the pod records after its reset', async () => {
  await switchToPhone(0);
  failToClear();
  await emptyPod();
  podTest.server.editAnswers(LAST_UPLOADED({ mpuId: podTest.pod.uuid }), () => ({}));
  await podTest.runTimersUntil(podTest.startReading());
  podTest.server.answerNormally();
  record(1, 2, 3, 4, 5, 6, 7, 8, 9, 10);
  await podTest.runTimersUntil(podTest.startReading());
  expect(offered()).toBe(10);
});

test("the pod's next user is offered new sessions although the server missed the reset", async () => {
  await switchToPhone(0);
  failToClear();
  await emptyPod();
  await podTest.runTimersUntil(podTest.store.dispatch(unpairPod(podTest.pod.uuid)));
  podTest.server.answerNormally();
  register(liveCoach);
  record(1, 2);
  await switchToPhone(1, liveCoach);
  expect(offered()).toBe(2);
});

test('sessions that a friend has synced are not offered to the owner, whose reset the server had missed', async () => {
  await switchToPhone(0);
  failToClear();
  await emptyPod();
  podTest.server.answerNormally();
  await podTest.runTimersUntil(podTest.store.dispatch(unpairPod(podTest.pod.uuid)));
  register(liveCoach);
  record(1, 2);
  await switchToPhone(1, liveCoach);
  await podTest.runTimersUntil(podTest.startSync());
  await podTest.runTimersUntil(podTest.store.dispatch(unpairPod(podTest.pod.uuid)));
  register(player);
  await switchToPhone(0);
  expect(offered()).toBe(0);
});

test('a phone that missed a session does not offer a later one with the same number that another phone has synced', async () => {
  await switchToPhone(0);
  await emptyPod();
  record(1, 2);
  podTest.syncedSessions.faults.push({
    isStored: false,
    answer: { status: 500, type: 'text/plain', body: '' },
  });
  await podTest.runTimersUntil(podTest.startSync());
  expect(offered()).toBe(1);

  await switchToPhone(1);
  await emptyPod();
  record(1, 2);
  await podTest.runTimersUntil(podTest.startSync());
  await switchToPhone(0);
  expect(offered()).toBe(0);
});

test('a session that the pod had not finished writing is not offered once another phone has sent it', async () => {
  await switchToPhone(0);
  record(11);
  Object.assign(podTest.pod.recordings.at(-1) ?? {}, { emptyAnswers: 5 });
  await podTest.runTimersUntil(podTest.startSync());
  expect(offered()).toBe(1);

  await switchToPhone(1);
  expect(offered()).toBe(1);
  await podTest.runTimersUntil(podTest.startSync());
  await switchToPhone(0);
  expect(offered()).toBe(0);
});
