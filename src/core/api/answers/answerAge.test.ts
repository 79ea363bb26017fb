import { waitFor } from '@testing-library/react-native';
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { createAppStore } from '@/app/createAppStore';
import { sendChange } from '@/core/api/changes/sendChange';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { startTestServer } from '../../../../local-server/startTestServer';
import { load } from './load';

let server: FastifyInstance;
let store: ReturnType<typeof createAppStore>;

/** Call these functions to answer the waiting requests with a first name, the oldest request first. */
const responders: ((firstName: string) => void)[] = [];

beforeEach(async () => {
  responders.length = 0;
  store = createAppStore();
  ({ server } = await startTestServer((routes) => {
    const answerLater = () =>
      new Promise((resolve) => responders.push((firstName) => resolve({ userId: 1, firstName })));
    routes.get('/api/test/*', answerLater);
    routes.post('/api/test/*', answerLater);
    routes.patch('/api/test/*', async () => ({}));
  }));
});

afterEach(() => server.close());

const User = v.object({ userId: v.number(), firstName: v.string() });
const loadUser = (path: string, body?: unknown) => store.dispatch(load(path, User, SET_USER_DATA, { body }));
const save = (path: string) => store.dispatch(sendChange((api) => api.patch(path)));
const untilAsked = (times: number) => waitFor(() => expect(responders).toHaveLength(times));
const shownName = () => store.getState().userData.firstName;

test('callers that ask for the same data share one request, unless a save has made it out of date', async () => {
  const loads = [loadUser('test/1'), loadUser('test/1')];
  await untilAsked(1);
  await save('test/1');
  loads.push(loadUser('test/1'));
  await untilAsked(2);
  responders[1]?.('new');
  expect(await loads[2]).toBe(true);
  responders[0]?.('old');
  await untilAsked(3);
  responders[2]?.('newest');
  expect(await Promise.all(loads)).toEqual([true, true, true]);
  expect(shownName()).toBe('newest');
});

test('a load asks the server again if a save has changed its data meanwhile', async () => {
  const loading = loadUser('test/1', { of: 'today' });
  await untilAsked(1);
  await save('test/1/name');
  responders[0]?.('before the save');
  await untilAsked(2);
  expect(shownName()).toBeNull();
  // A save during the second attempt must not start a third one.
  await save('test/1');
  responders[1]?.('after it');
  expect(await loading).toBe(true);
  expect(shownName()).toBe('after it');
});
