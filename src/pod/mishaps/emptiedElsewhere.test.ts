import { createAppStore } from '@/app/createAppStore';
import { CLEAR_UPLOADS, LAST_UPLOADED } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { recording } from '@/platform/pod/simulator/examplePods';
import { callClearUploadRecords, rememberReset } from '@/pod/classic/uploadRecords';
import { loadPod } from '@/pod/pairing/pairing';
import { unpairPod } from '@/pod/pairing/unpairPod';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import { liveCoach, player } from '../../../local-server/data/accounts';
import { testPhones } from './testPhones';

let stage: PodTest;
let phones: ReturnType<typeof testPhones>;

beforeEach(async () => {
  stage = await startPodTest();
  phones = testPhones();
  stage.sessions.addNumber(stage.pod.uuid, 10);
  register(player);
});

afterEach(async () => {
  jest.restoreAllMocks();
  await stage.end();
});

const register = ({ userId }: typeof player) => stage.pods.register({ ...stage.pod, userId, bleAddress: '' });

const switchToPhone = async (phone: number, account = player) => {
  stage.signOut();
  phones.switchTo(phone);
  stage.signIn(account);
  stage.store = createAppStore();
  await stage.runTimersUntil(stage.store.dispatch(loadPod()));
  await stage.runTimersUntil(stage.startReading());
};

const noteReset =
  (): AppThunk<Promise<void>> =>
  (_dispatch, _getState, { api }) =>
    rememberReset(api, stage.pod.uuid, 'done');

const emptyPod = async () => {
  stage.pod.recordings = [];
  await stage.runTimersUntil(stage.store.dispatch(noteReset()));
  await stage.runTimersUntil(stage.store.dispatch(callClearUploadRecords(stage.pod.uuid)));
};

const record = (...numbers: number[]) => {
  for (const number of numbers) {
    jest.setSystemTime(Date.now() + 7_200_000);
    stage.pod.recordings.push(recording(number, Date.now() - 3_600_000, 50));
  }
};

const offered = () => stage.podState().snapshots?.length;

const failToClear = () => stage.server.answerNext(CLEAR_UPLOADS, ...Array(100).fill(500));

test('a phone whose own reset the server missed offers new sessions after another phone has emptied the pod again', async () => {
  await switchToPhone(0);
  failToClear();
  await emptyPod();
  record(1, 2, 3, 4, 5);
  await stage.runTimersUntil(stage.startReading());
  await stage.runTimersUntil(stage.startSync());
  expect(stage.sessions.all).toHaveLength(5);

  stage.server.answerNormally();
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
  stage.server.answerNormally();
  await switchToPhone(1);
  expect(offered()).toBe(2);
});

test('a single answer without a number does not hide the sessions that the pod records after its reset', async () => {
  await switchToPhone(0);
  failToClear();
  await emptyPod();
  stage.server.editAnswers(LAST_UPLOADED({ mpuId: stage.pod.uuid }), () => ({}));
  await stage.runTimersUntil(stage.startReading());
  stage.server.answerNormally();
  record(1, 2, 3, 4, 5, 6, 7, 8, 9, 10);
  await stage.runTimersUntil(stage.startReading());
  expect(offered()).toBe(10);
});

test("the pod's next user is offered new sessions although the server missed the reset", async () => {
  await switchToPhone(0);
  failToClear();
  await emptyPod();
  await stage.runTimersUntil(stage.store.dispatch(unpairPod(stage.pod.uuid)));
  stage.server.answerNormally();
  register(liveCoach);
  record(1, 2);
  await switchToPhone(1, liveCoach);
  expect(offered()).toBe(2);
});

test('sessions that a friend has synced are not offered to the owner, whose reset the server had missed', async () => {
  await switchToPhone(0);
  failToClear();
  await emptyPod();
  stage.server.answerNormally();
  await stage.runTimersUntil(stage.store.dispatch(unpairPod(stage.pod.uuid)));
  register(liveCoach);
  record(1, 2);
  await switchToPhone(1, liveCoach);
  await stage.runTimersUntil(stage.startSync());
  await stage.runTimersUntil(stage.store.dispatch(unpairPod(stage.pod.uuid)));
  register(player);
  await switchToPhone(0);
  expect(offered()).toBe(0);
});

test('a phone that missed a session does not offer a later one with the same number that was synced', async () => {
  await switchToPhone(0);
  await emptyPod();
  record(1, 2);
  stage.sessions.faults.push({ isStored: false, answer: { status: 500, type: 'text/plain', body: '' } });
  await stage.runTimersUntil(stage.startSync());
  expect(offered()).toBe(1);

  await switchToPhone(1);
  await emptyPod();
  record(1, 2);
  await stage.runTimersUntil(stage.startSync());
  await switchToPhone(0);
  expect(offered()).toBe(0);
});

test('a session that the pod had not finished writing is not offered once another phone has sent it', async () => {
  await switchToPhone(0);
  record(11);
  Object.assign(stage.pod.recordings.at(-1) ?? {}, { emptyAnswers: 5 });
  await stage.runTimersUntil(stage.startSync());
  expect(offered()).toBe(1);

  await switchToPhone(1);
  expect(offered()).toBe(1);
  await stage.runTimersUntil(stage.startSync());
  await switchToPhone(0);
  expect(offered()).toBe(0);
});
