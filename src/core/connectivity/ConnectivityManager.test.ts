import { AppEventBus } from '@/core/events/AppEventBus';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { reportReachability } from '@/platform/memory/reachability';
import { startTestServer } from '../../../local-server/startTestServer';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';
import {
  ConnectivityManager,
  INTERNET_AVAILABLE_BROADCAST,
  NO_INTERNET_BROADCAST,
} from './ConnectivityManager';

const heard: string[] = [];

it('believes a loss only when the server is silent too, and notices when it answers again', async () => {
  useTestClock();
  const manager = ConnectivityManager.getInstance();
  AppEventBus.listen(NO_INTERNET_BROADCAST, () => heard.push('lost'));
  AppEventBus.listen(INTERNET_AVAILABLE_BROADCAST, () => heard.push('back'));

  const { server, origin } = await startTestServer();
  reportReachability(false);
  await passTime(3500);
  expect(heard).toEqual([]);
  await passTime(1000);
  expect(heard).toEqual(['back']);
  expect(manager.isOfflineModeOn()).toBe(false);

  setApiBaseUrl('http://127.0.0.1:9/api');
  reportReachability(false);
  await passTime(4500);
  expect(heard).toEqual(['back', 'lost']);
  expect(manager.isOfflineModeOn()).toBe(true);

  setApiBaseUrl(`${origin}/api`);
  await passTime(3500);
  expect(manager.isOfflineModeOn()).toBe(false);
  await passTime(9000);
  expect(heard).toEqual(['back', 'lost', 'back', 'back']);
  jest.useRealTimers();
  await server.close();
});
