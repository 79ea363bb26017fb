import { BASE_URL, setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { startTestServer } from './startTestServer';

interface Received {
  method: string;
  /** Without the leading "/api/". */
  path: string;
  token: string | undefined;
}

/**
 * A test's own server that tells what it was asked and can be made to fail. The app talks to it unless it
 * `isForeign`.
 */
export const startObservedServer = async ({ isForeign = false } = {}) => {
  const ownServer = BASE_URL;
  const received: Received[] = [];
  const faults: { path: string; status: number }[] = [];

  const { server, state, origin } = await startTestServer((prepared) => {
    prepared.addHook('onRequest', async ({ method, url, headers }, reply) => {
      const path = url.replace(/^\/api\//, '');
      received.push({ method, path, token: headers['x-xsrf-token']?.toString() });
      const index = faults.findIndex((fault) => fault.path === path);
      const [fault] = index < 0 ? [] : faults.splice(index, 1);
      if (fault && fault.status !== 200) {
        reply.status(fault.status).type('text/plain').send('server.error.made.up');
      }
    });
  });
  if (isForeign) {
    setApiBaseUrl(ownServer);
  }
  return {
    state,
    origin,
    received,
    askedFor: (path: string) => received.filter((request) => request.path === path),
    /** One answer for each status, before its own come again; 200 lets its own answer pass. */
    answerNext: (path: string, ...statuses: number[]) =>
      faults.push(...statuses.map((status) => ({ path, status }))),
    close: () => server.close(),
  };
};
