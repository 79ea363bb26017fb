import { waitFor } from '@testing-library/react-native';
import type { FastifyInstance } from 'fastify';
import { createAppStore } from '@/app/createAppStore';
import { addError, setErrorsEnabled } from '@/core/errors/errorSlice';
import { currentSession } from '@/core/session/session';
import { startTestServer } from '../../../local-server/startTestServer';
import { type AppThunk, withoutSession } from './AppThunk';

let server: FastifyInstance;
let release: () => void;
const tokens: (string | undefined)[] = [];

beforeEach(async () => {
  tokens.length = 0;
  const started = await startTestServer((api) => {
    // Answers only when the test calls `release`.
    api.get('/api/slow', async ({ headers }) => {
      tokens.push(headers['x-xsrf-token'] as string | undefined);
      await new Promise<void>((resolve) => {
        release = resolve;
      });
      return { ok: true };
    });
  });
  server = started.server;
});

afterEach(() => server.close());

const changeTo =
  (token: string | null): AppThunk =>
  (_dispatch, _getState, { changeSession }) =>
    changeSession(token);

const untilAsked = () => waitFor(() => expect(tokens).not.toEqual([]));

it('drops everything that a thunk dispatches after another user has signed in', async () => {
  const store = createAppStore();
  store.dispatch(changeTo('1:first'));
  let secondThunkRan = false;
  const outcome = store.dispatch(async (dispatch, _getState, { api }) => {
    await api.get('slow').catch(() => {});
    dispatch(addError('from the first user'));
    const answer = await dispatch(async () => {
      secondThunkRan = true;
    });
    return [answer, api.signal.aborted];
  });
  await untilAsked();
  store.dispatch(changeTo('2:second'));
  expect(await outcome).toEqual([false, true]);
  expect(store.getState().error.errors).toEqual([]);
  expect(secondThunkRan).toBe(false);
  expect(tokens).toEqual(['1:first']);
  release();
});

it('turns the rejection of an ended thunk into false', async () => {
  const store = createAppStore();
  store.dispatch(changeTo('1:first'));
  const outcome = store.dispatch((_dispatch, _getState, { api }) => api.get('slow'));
  await untilAsked();
  store.dispatch(changeTo(null));
  expect(await outcome).toBe(false);
  release();
});

it('lets a thunk that changes the session continue, and also those that wait for it', async () => {
  const store = createAppStore();
  store.dispatch(changeTo('1:first'));
  await store.dispatch(async (dispatch) => {
    await dispatch(async (innerDispatch, _getState, { changeSession }) => {
      changeSession('2:second');
      innerDispatch(addError('inner'));
    });
    dispatch(setErrorsEnabled(true));
  });
  expect(store.getState().error).toMatchObject({ enabled: true, errors: [{ errorText: 'inner' }] });
  expect(currentSession().token).toBe('2:second');
});

it('lets loads without user data continue after a sign-out', async () => {
  const store = createAppStore();
  store.dispatch(changeTo('1:first'));
  const outcome = store.dispatch(
    withoutSession(async (dispatch, _getState, { api }) => {
      const { data } = await api.get('slow');
      dispatch(addError('loaded'));
      return data;
    }),
  );
  await untilAsked();
  store.dispatch(changeTo(null));
  release();
  expect(await outcome).toEqual({ ok: true });
  expect(store.getState().error.errors).toHaveLength(1);
});
