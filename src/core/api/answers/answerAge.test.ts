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

/** Call these to answer the waiting requests, the oldest one first, with a first name. */
const open: ((firstName: string) => void)[] = [];

beforeEach(async () => {
  open.length = 0;
  store = createAppStore();
  ({ server } = await startTestServer((routes) => {
    const answerLater = () =>
      new Promise((resolve) => open.push((firstName) => resolve({ userId: 1, firstName })));
    routes.get('/api/test/*', answerLater);
    routes.post('/api/test/*', answerLater);
    routes.patch('/api/test/*', async () => ({}));
  }));
});

afterEach(() => server.close());

const User = v.object({ userId: v.number(), firstName: v.string() });
const loadUser = (path: string, body?: unknown) => store.dispatch(load(path, User, SET_USER_DATA, { body }));
const save = (path: string) => store.dispatch(sendChange((api) => api.patch(path)));
const untilAsked = (times: number) => waitFor(() => expect(open).toHaveLength(times));
const shownName = () => store.getState().userData.firstName;

test('callers who ask for the same thing share one request, unless a save has made it out of date', async () => {
  const loads = [loadUser('test/1'), loadUser('test/1')];
  await untilAsked(1);
  await save('test/1');
  loads.push(loadUser('test/1'));
  await untilAsked(2);
  open[1]?.('new');
  expect(await loads[2]).toBe(true);
  open[0]?.('old');
  await untilAsked(3);
  open[2]?.('newest');
  expect(await Promise.all(loads)).toEqual([true, true, true]);
  expect(shownName()).toBe('newest');
});

test('a load asks once more when something of its subject was saved meanwhile', async () => {
  const arrival = loadUser('test/1', { of: 'today' });
  await untilAsked(1);
  await save('test/1/name');
  open[0]?.('before the save');
  await untilAsked(2);
  expect(shownName()).toBeNull();
  // A save during the second attempt must not start a third one.
  await save('test/1');
  open[1]?.('after it');
  expect(await arrival).toBe(true);
  expect(shownName()).toBe('after it');
});
