import type { FastifyRequest } from 'fastify';
import { createApi } from '@/core/api/Api';
import { GET_TREND_DATA } from '@/core/api/endpoints';
import { cacheAnswer, getCachedAnswer } from '@/core/api/offlineCache';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { changeCurrentSession, currentSession } from '@/core/session/session';
import { startTestServer } from '../../../../local-server/startTestServer';
import { passTime, useTestClock } from '../../../../scripts/jest/passTime';

const api = createApi(currentSession);
const network = ConnectivityManager.getInstance();

/** What the server does with a request for "test": answers, breaks the connection, or waits. */
let next: ('answer' | 'break' | 'wait')[] = [];
let requestCount = 0;
let release = () => {};
let hasNetwork = true;
let isStatusSilent = false;

const start = () =>
  startTestServer((routes) => {
    routes.addHook('onRequest', async ({ raw }) => {
      if (!hasNetwork) {
        raw.socket.destroy();
      }
      if (isStatusSilent && raw.url?.endsWith('status')) {
        await new Promise(() => {});
      }
    });
    const answerTest = async ({ raw }: FastifyRequest) => {
      requestCount += 1;
      const step = next.shift() ?? 'answer';
      if (step === 'break') {
        raw.socket.destroy();
      } else if (step === 'wait') {
        await new Promise<void>((resolve) => {
          release = resolve;
        });
      }
      return ['new'];
    };
    routes.get('/api/test', answerTest);
    routes.post('/api/test', answerTest);
  });

let server: Awaited<ReturnType<typeof start>>['server'];

beforeEach(async () => {
  useTestClock();
  requestCount = 0;
  next = [];
  hasNetwork = true;
  isStatusSilent = false;
  // Ends the last test's session, which the same token would continue.
  changeCurrentSession(null);
  changeCurrentSession('7:secret');
  cacheAnswer('test', { status: 200, data: ['stored'] });
  ({ server } = await start());
});

afterEach(async () => {
  jest.useRealTimers();
  network.removeConnectivityEventsIfNeeded();
  await server.close();
});

const read = async (ms = 100) => {
  const pendingRead = api.get('test').catch((error: Error) => error);
  await passTime(ms);
  return pendingRead;
};

test('a read is sent again if its connection broke at once', async () => {
  next = ['break'];
  expect(await read()).toMatchObject({ data: ['new'] });
  expect(requestCount).toBe(2);
  next = ['break'];
  expect(await api.readByPost('test', {})).toMatchObject({ data: ['new'] });
});

test('slow answers alone do not start the offline mode', async () => {
  isStatusSilent = true;
  next = ['wait'];
  const pendingRead = api.get('test');
  await passTime(12_000);
  release();
  expect(await pendingRead).toMatchObject({ data: ['new'] });
  await passTime(10_000);
  expect(network.isOfflineModeOn()).toBe(false);
});

test('a request without a stored answer fails soon when the server is silent', async () => {
  isStatusSilent = true;
  // The second request fails sooner, since the app is offline by then.
  for (const waitMs of [16_000, 6000]) {
    next = ['wait'];
    const pendingRead = api.readByPost('test', { waitMs }).catch((error: Error) => error);
    await passTime(waitMs);
    expect(network.isOfflineModeOn()).toBe(true);
    expect(await pendingRead).toBeInstanceOf(Error);
  }
  release();
});

test('a request gets the stored answer when the network is dead, even if the phone reports a connection', async () => {
  hasNetwork = false;
  expect(await read()).toMatchObject({ data: ['stored'], storedAt: expect.any(Number) });
  expect(network.isOfflineModeOn()).toBe(true);
  hasNetwork = true;
  await passTime(4000);
  expect(network.isOfflineModeOn()).toBe(false);
});

test('a stored answer never hides a failure while the server can be reached', async () => {
  next = ['break', 'break'];
  expect(await read()).toBeInstanceOf(Error);
  expect(network.isOfflineModeOn()).toBe(false);
});

test('a late answer ends the offline mode, and is used when the same data is requested again', async () => {
  next = ['wait'];
  const first = api.get('test');
  await passTime(5000);
  hasNetwork = false;
  await passTime(12_000);
  expect(await first).toMatchObject({ data: ['stored'] });
  release();
  await passTime(100);
  expect(network.isOfflineModeOn()).toBe(false);
  expect(await read()).toMatchObject({ data: ['new'] });
  expect(requestCount).toBe(1);
});

test('stored trends are found on the next day too, by time frame and player', async () => {
  const trends = (day: number, dayFilter: number) =>
    GET_TREND_DATA({ date: day * 86_400 - 1, dayFilter, playerId: 7 });
  cacheAnswer(trends(20_446, 7), { status: 200, data: 'week' });
  cacheAnswer(trends(20_446, 30), { status: 200, data: 'month' });
  expect(await getCachedAnswer(trends(20_447, 7))).toMatchObject({ data: 'week' });
  expect(await getCachedAnswer(trends(20_447, 90))).toBeNull();
});
