import { AppEventBus } from '@/core/events/AppEventBus';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { reportReachability } from '@/platform/memory/reachability';
import { startTestServer } from '../../../local-server/startTestServer';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';
import { UNREACHABLE_SERVER } from '../../../scripts/jest/unreachableServer';
import {
  ConnectivityManager,
  INTERNET_AVAILABLE_BROADCAST,
  NO_INTERNET_BROADCAST,
} from './ConnectivityManager';

const events: string[] = [];
AppEventBus.listen(NO_INTERNET_BROADCAST, () => events.push('lost'));
AppEventBus.listen(INTERNET_AVAILABLE_BROADCAST, () => events.push('back'));

beforeEach(() => {
  useTestClock();
  events.length = 0;
});

afterEach(() => {
  jest.useRealTimers();
});

it('goes offline only when the server is silent too, and online when it answers again', async () => {
  const { server, origin } = await startTestServer();
  const manager = ConnectivityManager.getInstance();
  reportReachability(false);
  await passTime(3500);
  expect(events).toEqual([]);
  await passTime(1000);
  // Even a short loss is announced once it is over, so that screens repeat requests that failed.
  expect(events).toEqual(['back']);
  expect(manager.isOfflineModeOn()).toBe(false);

  setApiBaseUrl(UNREACHABLE_SERVER);
  reportReachability(false);
  await passTime(4500);
  expect(events).toEqual(['back', 'lost']);
  expect(manager.isOfflineModeOn()).toBe(true);

  setApiBaseUrl(`${origin}/api`);
  await passTime(3500);
  expect(manager.isOfflineModeOn()).toBe(false);
  await passTime(9000);
  expect(events).toEqual(['back', 'lost', 'back']);
  await server.close();
});

it('sends one status check at a time, and announces the return once, however often the network was lost', async () => {
  let isSilent = true;
  let running = 0;
  let maxRunning = 0;
  const { server } = await startTestServer((routes) => {
    routes.addHook('onRequest', async ({ raw }) => {
      running += 1;
      maxRunning = Math.max(maxRunning, running);
      raw.once('close', () => {
        running -= 1;
      });
      if (isSilent) {
        await new Promise(() => {});
      }
    });
  });
  for (let report = 0; report < 3; report += 1) {
    reportReachability(false);
    await passTime(500);
  }
  await passTime(30_000);
  expect(events).toEqual(['lost']);
  isSilent = false;
  await passTime(10_000);
  reportReachability(true);
  await passTime(10_000);
  expect(events).toEqual(['lost', 'back']);
  expect(maxRunning).toBe(1);
  await server.close();
});
