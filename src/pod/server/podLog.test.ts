import { POD_LOGS } from '@/core/api/endpoints';
import { writeToPodLog } from '@/pod/classic/podCommands';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';

let podTest: PodTest;

beforeEach(async () => {
  podTest = await startPodTest();
});

afterEach(() => podTest.end());

test.each([
  { answers: [], sent: 1 },
  { answers: [500], sent: 2 },
  { answers: [500, 500, 500], sent: 2 },
])('a log that is answered with $answers is sent $sent times', async ({ answers, sent }) => {
  podTest.server.answerNext(POD_LOGS, ...answers);
  podTest.store.dispatch(writeToPodLog('Error', podTest.pod, new Error('out of range')));
  await podTest.runTimersUntil(new Promise((resolve) => setTimeout(resolve, 3000)));
  expect(podTest.server.requestsTo(POD_LOGS)).toHaveLength(sent);
  expect(podTest.registeredPods.logs).toHaveLength(answers.length > 1 ? 0 : 1);
});
