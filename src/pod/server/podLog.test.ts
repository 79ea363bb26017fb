import { POD_LOGS } from '@/core/api/endpoints';
import { writeToPodLog } from '@/pod/classic/podCommands';
import { type PodTest, startPodTest } from '@/pod/podTestSetup';

let stage: PodTest;

beforeEach(async () => {
  stage = await startPodTest();
});

afterEach(() => stage.end());

test.each([
  { answers: [], sent: 1 },
  { answers: [500], sent: 2 },
  { answers: [500, 500, 500], sent: 2 },
])('a log that is answered with $answers is sent $sent times', async ({ answers, sent }) => {
  stage.server.answerNext(POD_LOGS, ...answers);
  stage.store.dispatch(writeToPodLog('Error', stage.pod, new Error('out of range')));
  await stage.runTimersUntil(new Promise((resolve) => setTimeout(resolve, 3000)));
  expect(stage.server.requestsTo(POD_LOGS)).toHaveLength(sent);
  expect(stage.pods.logs).toHaveLength(answers.length > 1 ? 0 : 1);
});
