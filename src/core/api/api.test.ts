import type { FastifyInstance } from 'fastify';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { changeCurrentSession, currentSession } from '@/core/session/session';
import { keyValueStore } from '@/platform/memory/keyValueStore';
import { startTestServer } from '../../../local-server/startTestServer';
import { createApi } from './Api';
import { failureOf } from './answers/RequestFailure';
import { endpoint } from './endpoint';
import { SSO_SIGNIN } from './endpoints';

interface Seen {
  url: string;
  token: unknown;
}

let server: FastifyInstance;
let origin: string;
const seen: Seen[] = [];

/** The next answers, by path. */
let answers: Record<string, { status: number; body: unknown; type?: string }> = {};

const api = createApi(currentSession);

beforeEach(async () => {
  seen.length = 0;
  answers = {};
  await keyValueStore.clear();
  // Ends the last test's session, which the same token would continue.
  changeCurrentSession(null);
  changeCurrentSession('7:secret');
  const started = await startTestServer((routes) => {
    routes.addHook('onRequest', async ({ url, headers }) => {
      seen.push({ url, token: headers['x-xsrf-token'] });
    });
    routes.all('/api/test/*', async ({ url }, reply) => {
      const { status, body, type = 'application/json' } = answers[url] ?? { status: 200, body: { url } };
      return reply.status(status).type(type).send(body);
    });
  });
  ({ server, origin } = started);
});

afterEach(async () => {
  ConnectivityManager.getInstance().setHasInternet();
  ConnectivityManager.getInstance().removeConnectivityEventsIfNeeded();
  await server.close();
});

const goOffline = () => ConnectivityManager.getInstance().setNoInternet();

it.each([
  ['its own server', () => 'test/a', '7:secret'],
  ['its own server by the full address', () => `${BASE_URL}/test/a`, '7:secret'],
  ['another service on the same host', () => `${origin}/location/json`, undefined],
  ['a host whose name only starts the same', () => `${BASE_URL}.evil.example/test/a`, undefined],
])('sends the token only to the app server: %s', async (_what, address, token) => {
  await api.get(address()).catch(() => {});
  expect(seen[0]?.token).toBe(token);
});

it.each([
  ['a refusal', 'refused', { status: 401, body: 'no' }],
  ['a server that is too busy', 'unreachable', { status: 429, body: {} }],
  ['a broken server', 'unreachable', { status: 503, body: {} }],
  [
    "a hotspot's page in place of the answer",
    'unreachable',
    { status: 200, body: '<html>', type: 'text/html' },
  ],
  ['a refusal that is labelled as a page', 'refused', { status: 400, body: 'Expired', type: 'text/html' }],
  ["a hotspot's refusal", 'unreachable', { status: 403, body: '<html>', type: 'text/html' }],
  ['a page that lacks its first line', 'unreachable', { status: 200, body: ' <head><title>Free Wi-Fi' }],
  ["a broken server's refusal", 'refused', { status: 500, body: { message: 'server.error.access.denied' } }],
  ['a refusal with a status of success', 'refused', { status: 200, body: 'server.error.token.expired' }],
])('reports %s as %s', async (_what, kind, answer) => {
  answers['/api/test/a'] = answer;
  const failure = failureOf(await api.get('test/a').catch((error: unknown) => error));
  expect(failure.kind).toBe(kind);
  expect(JSON.stringify(failure)).not.toContain('secret');
});

it("treats a gateway's error page as a fault of the server, not of the network", async () => {
  answers['/api/test/a'] = { status: 502, body: '<html>server.error.token.expired', type: 'text/html' };
  // Unlike the server's own answer, the page does not say what became of the request.
  const failure = { kind: 'unreachable', response: undefined, isServerDown: true };
  await expect(api.post('test/a')).rejects.toMatchObject(failure);
});

it('shows the message that comes with a 403, but never an error key, and still fails', async () => {
  const toasts: unknown[] = [];
  const record = AppEventBus.listen(TOAST, (toast) => toasts.push(toast));
  answers['/api/test/a'] = { status: 403, body: { message: 'Closed until today at 18:30' } };
  await expect(api.put('test/a')).rejects.toMatchObject({ response: { status: 403 } });
  for (const body of [{}, { message: 'server.error.made.up' }]) {
    answers['/api/test/a'] = { status: 403, body };
    await expect(api.get('test/a')).rejects.toBeDefined();
  }
  expect(toasts).toEqual([{ toastText: 'Closed until today at 18:30', duration: 2000 }]);
  AppEventBus.removeListener(TOAST, record);
});

it('answers from the cache on the phone while offline, and only then', async () => {
  answers['/api/test/a'] = { status: 200, body: ['stored'] };
  await api.get('test/a');
  answers['/api/test/a'] = { status: 500, body: {} };
  await expect(api.get('test/a')).rejects.toBeDefined();
  goOffline();
  expect(await api.get('test/a')).toMatchObject({ status: 200, data: ['stored'] });
  await expect(api.get('test/never-asked')).resolves.toMatchObject({ status: 200 });
});

it('stores no answer of a sign-in, and none that arrives after its session has ended', async () => {
  await api.get(SSO_SIGNIN({ ssoKey: 'key' })).catch(() => {});
  await api.get('player/12/avatar').catch(() => {});
  const late = api.get('test/late');
  changeCurrentSession('8:other');
  await expect(late).rejects.toMatchObject({ kind: 'cancelled' });
  expect(await keyValueStore.entries()).toEqual([]);
});

it('encodes a value so that it stays within its segment of the path', () => {
  const userServer = endpoint('server/2/:id');
  expect(userServer({ id: 'a+b@x.com' })).toBe('server/2/a+b@x.com');
  expect(userServer({ id: 'a/../b?x#y' })).toBe('server/2/a%2F..%2Fb%3Fx%23y');
  expect(() => userServer({ id: '..' })).toThrow();
});
