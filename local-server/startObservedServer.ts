import type { FastifyReply } from 'fastify';
import { BASE_URL, setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { sleep } from '@/core/time/waiting';
import { startTestServer } from './startTestServer';

interface ReceivedRequest {
  method: string;
  /** Without the leading "/api/". */
  path: string;
  token: string | undefined;
}

/**
 * How an answer fails. A number is the status of an error. 'page': a hotspot's sign-in page comes instead. 'nothing': an
 * empty text comes instead. 'late': the answer comes after 20 seconds. 'lost': the server does what it was asked, but
 * the connection breaks before its answer.
 */
type Fault = number | 'page' | 'nothing' | 'late' | 'lost';

const LATE_MS = 20_000;

/** How the answers differ from the server's own. */
interface AnswerOverrides {
  faults: { path: string; fault: Fault }[];
  edits: { path: string; edit: (answer: never) => unknown }[];
  refusalStatus?: number;
}

const noOverrides = (): AnswerOverrides => ({ faults: [], edits: [] });

const pathOf = (url: string) => url.replace(/^\/api\//, '');

const sendFault = (reply: FastifyReply, fault: number | 'page' | 'nothing') => {
  if (fault === 'page') {
    reply.type('text/html').send('<!doctype html><title>Free Wi-Fi</title>');
  } else if (fault === 'nothing') {
    reply.type('text/plain').send('');
  } else {
    reply.status(fault).type('text/plain').send('server.error.made.up');
  }
};

/**
 * A server for one test, which records its requests and can be made to fail. The app talks to it unless `isForeign`
 * is true.
 */
export const startObservedServer = async ({ isForeign = false } = {}) => {
  const previousServer = BASE_URL;
  const received: ReceivedRequest[] = [];
  const lostRequests = new WeakSet<object>();
  let overrides = noOverrides();

  const nextFault = (path: string) => {
    const index = overrides.faults.findIndex((next) => next.path === path);
    return index < 0 ? undefined : overrides.faults.splice(index, 1)[0]?.fault;
  };

  const { server, state, origin } = await startTestServer((prepared) => {
    prepared.addHook('onRequest', async (request, reply) => {
      const path = pathOf(request.url);
      received.push({ method: request.method, path, token: request.headers['x-xsrf-token']?.toString() });
      const fault = nextFault(path) ?? 200;
      if (fault === 'late') {
        await sleep(LATE_MS);
      } else if (fault === 'lost') {
        lostRequests.add(request);
      } else if (fault !== 200) {
        sendFault(reply, fault);
      }
    });
    prepared.addHook('preSerialization', async ({ url }, _reply, answer) =>
      overrides.edits
        .filter(({ path }) => pathOf(url).startsWith(path))
        .reduce((edited: unknown, { edit }) => edit(edited as never), answer),
    );
    prepared.addHook('onSend', async (request, reply, body) => {
      if (lostRequests.has(request)) {
        request.raw.socket.destroy();
      }
      if (overrides.refusalStatus && reply.statusCode >= 400) {
        reply.status(overrides.refusalStatus);
      }
      return body;
    });
  });
  if (isForeign) {
    setApiBaseUrl(previousServer);
  }
  return {
    state,
    origin,
    received,
    requestsTo: (path: string) => received.filter((request) => request.path === path),
    /** Each fault replaces one of the next answers to `path`; 200 stands for the server's own answer. */
    answerNext: (path: string, ...next: Fault[]) =>
      overrides.faults.push(...next.map((fault) => ({ path, fault }))),
    /** Changes the server's answers to all paths that begin with `path`, as a damaged record would. */
    editAnswers: <Answer>(path: string, edit: (answer: Answer) => unknown) =>
      overrides.edits.push({ path, edit }),
    /** Answers every refused request with this status instead of the server's own. */
    refuseWith: (status: number) => {
      overrides.refusalStatus = status;
    },
    answerNormally: () => {
      overrides = noOverrides();
    },
    close: () => server.close(),
  };
};
