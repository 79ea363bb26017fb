import { createServer, type Server } from 'node:http';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';

let service: Server;
/** The routing service's answer. With null, the service never answers. */
let answer: unknown;

beforeAll(async () => {
  service = createServer((_request, response) => {
    if (answer !== null) {
      response.setHeader('Content-Type', 'application/json').end(JSON.stringify(answer));
    }
  });
  await new Promise<void>((resolve) => service.listen(0, '127.0.0.1', resolve));
});

afterAll(() => {
  service.closeAllConnections();
  service.close();
});

/** Looks for the user's server in a build that uses the test's own routing service. */
const findServer = () => {
  const address = service.address();
  process.env.EXPO_PUBLIC_SERVER_ROUTING_DEV_ENDPOINT = `http://127.0.0.1:${typeof address === 'object' && address?.port}`;
  process.env.EXPO_PUBLIC_TRUSTED_SERVER_HOSTS = 'eu.runvik.example';
  let server: Promise<string | null> | undefined;
  jest.isolateModules(() => {
    const { createApi } = require('@/core/api/Api') as typeof import('@/core/api/Api');
    const { findUserServer } = require('./serverRouting') as typeof import('./serverRouting');
    server = findUserServer(
      createApi(() => null),
      'mara@runvik.example',
    );
  });
  return server;
};

it.each([
  [{ domain: 'https://eu.runvik.example', apiFolder: 'app' }, 'https://eu.runvik.example/app'],
  [{ domain: '', apiFolder: '' }, null],
  [{ domain: 'eu.runvik.example', apiFolder: 'app' }, null],
  [{ domain: 'http://eu.runvik.example', apiFolder: 'app' }, null],
  [{ domain: 'javascript:alert(1)//', apiFolder: 'app' }, null],
  [{ domain: 'https://evil.example', apiFolder: 'app' }, null],
  [{ domain: 7 }, null],
])('accepts only a trusted server from the answer %j', async (routed, server) => {
  answer = routed;
  expect(await findServer()).toBe(server);
});

it('finds no server if the routing service is silent for five seconds', async () => {
  answer = null;
  useTestClock();
  let found: string | null | undefined;
  findServer()?.then((server) => {
    found = server;
  });
  await passTime(4500);
  expect(found).toBeUndefined();
  await passTime(1000);
  expect(found).toBeNull();
  jest.useRealTimers();
});
