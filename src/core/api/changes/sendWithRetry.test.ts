import type { FastifyInstance } from 'fastify';
import { createApi, type Requests } from '@/core/api/Api';
import { failureOf } from '@/core/api/answers/RequestFailure';
import { changeCurrentSession, currentSession } from '@/core/session/session';
import { startTestServer } from '../../../../local-server/startTestServer';
import { passTime, useTestClock } from '../../../../scripts/jest/passTime';

let server: FastifyInstance;
/** The server's next answers: a status, an empty text, or no answer at all. */
let answers: (number | '' | 'silent')[] = [];

beforeEach(async () => {
  changeCurrentSession('7:secret');
  ({ server } = await startTestServer((routes) => {
    routes.all('/api/test', async (_request, reply) => {
      const answer = answers.shift() ?? 418;
      if (answer === 'silent') {
        return new Promise(() => {});
      }
      return answer === '' ? reply.type('text/plain').send('') : reply.status(answer).send({});
    });
  }));
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

const save: Record<string, (api: Requests) => Promise<unknown>> = {
  patch: (api) => api.patch('test'),
  post: (api) => api.post('test'),
  delete: (api) => api.delete('test'),
  'patch that is answered with data': (api) => api.patch('test', {}, { expectsData: true }),
};

it.each<[string, typeof answers, string]>([
  ['patch', [200], 'done'],
  ['patch', [''], 'done'],
  ['patch', [503, 200], 'done'],
  ['patch', [503, 503], 'unreachable'],
  ['patch', [503, 404], 'refused'],
  ['patch', [400], 'refused'],
  ['post', [503], 'unreachable'],
  ['delete', [503, 404], 'done'],
  ['delete', [404], 'refused'],
  ['patch that is answered with data', ['', 200], 'done'],
  ['patch that is answered with data', ['', ''], 'unreachable'],
])('a %s that gets %j is %s', async (name, given, outcome) => {
  answers = [...given];
  const sending = save[name]?.(createApi(currentSession));
  expect(
    await sending?.then(
      () => 'done',
      (error: unknown) => failureOf(error).kind,
    ),
  ).toBe(outcome);
  expect(answers).toEqual([]);
});

test('an old value does not overwrite a newer one', async () => {
  answers = [503, 200];
  const api = createApi(currentSession);
  const older = api.patch('test', { value: 1 }).catch(failureOf);
  const newer = api.patch('test', { value: 2 });
  expect(await older).toMatchObject({ kind: 'unreachable' });
  expect(await newer).toMatchObject({ status: 200 });
});

test('a repeated request has only the time that is left until `deadline`', async () => {
  useTestClock();
  answers = ['silent', 'silent'];
  const options = { timeoutMs: 14_000, deadline: Date.now() + 20_000 };
  let outcome = '';
  createApi(currentSession)
    .patch('test', {}, options)
    .catch((error) => {
      outcome = failureOf(error).kind;
    });
  await passTime(19_000);
  expect([outcome, answers]).toEqual(['', []]);
  await passTime(2000);
  expect(outcome).toBe('unreachable');
  jest.useRealTimers();
});
