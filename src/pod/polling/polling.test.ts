import { LAST_UPLOADED } from '@/core/api/endpoints';
import { sleep } from '@/core/time/waiting';
import { simulatedPods } from '@/platform/memory/podModule';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { searchAndPair } from '@/pod/pairing/pairing';
import { NOTIFICATION_RECEIVED } from '@/pod/podActions';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';
import type { PodSnapshot } from '@/pod/RecordedSession';
import { forcePoll, raiseSessionsNotification, startPolling, stopPolling } from './polling';

let podTest: PodTest;

beforeEach(async () => {
  podTest = await startPodTest();
  await podTest.runTimersUntil(podTest.store.dispatch(searchAndPair()));
});

afterEach(() => podTest.end());

const notice = () => podTest.store.getState().polling.notification;

const snapshots = (...sessionNumbers: number[]): PodSnapshot[] =>
  sessionNumbers.map((sessionNumber) => ({
    sessionNumber,
    estimatedNumMessages: 1,
    snapshotBuffer: '',
    startTime: 0,
  }));

test('the same new sessions are announced only once', () => {
  const raise = (...sessionNumbers: number[]) => {
    podTest.store.dispatch(NOTIFICATION_RECEIVED());
    podTest.store.dispatch(raiseSessionsNotification(snapshots(...sessionNumbers)));
    return notice() !== undefined;
  };
  expect([raise(3, 5), raise(3, 5), raise(3, 5, 6), raise(), raise(3, 5, 6)]).toEqual([
    true,
    false,
    true,
    false,
    true,
  ]);
});

test('the app asks the pod at once and then at regular intervals, until polling is stopped', async () => {
  let polls = 0;
  simulatedPods.onCommand = (name) => {
    polls += name === 'getPodState' ? 1 : 0;
  };
  const pollsAfter = async (ms: number) => {
    await podTest.runTimersUntil(sleep(ms));
    return polls;
  };
  podTest.store.dispatch(startPolling());
  podTest.store.dispatch(startPolling());
  expect(await pollsAfter(5000)).toBe(1);
  expect(await pollsAfter(45_000)).toBe(2);
  podTest.store.dispatch(stopPolling());
  expect(await pollsAfter(90_000)).toBe(2);
});

test('a poll that finds nothing new removes the notice of an earlier one', async () => {
  podTest.store.dispatch(raiseSessionsNotification(snapshots(3)));
  await podTest.runTimersUntil(podTest.startSync());
  await podTest.runTimersUntil(podTest.store.dispatch(forcePoll()));
  answerDialog('OK');
  expect(notice()).toBeUndefined();
});

test('a poll reports a missing pod differently from a server that does not answer', async () => {
  const poll = async () => {
    await podTest.runTimersUntil(podTest.store.dispatch(forcePoll()));
    const message = shownDialog()?.message;
    answerDialog('Ok');
    return message;
  };
  podTest.server.answerNext(LAST_UPLOADED({ mpuId: podTest.pod.uuid }), 500);
  expect(await poll()).toBe("Couldn't check for new sessions");
  podTest.pod.isOn = false;
  expect(await poll()).toBe('No pod found.');
  expect(podTest.podState().isBusy).toBe(false);
});
