import fastify from 'fastify';
import { createAppStore } from '@/app/createAppStore';
import { PLAYER_AVATAR } from '@/core/api/endpoints';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { PLAYER_AVATAR_KEY, retrieveData } from '@/core/storage/keyValueStorage';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';
import { loadAvatar, removeAvatar, saveAvatar } from './avatar';

test('a loaded avatar is kept on the phone until the server has removed it, and a new one may take its time', async () => {
  const store = createAppStore();
  const server = fastify();
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('*', (_request, _body, done) => done(null));
  const path = `/${PLAYER_AVATAR({ playerId: 5 })}`;
  server.get(path, (_request, reply) => reply.type('image/jpeg').send(Buffer.from([255, 216, 255])));
  const removal = jest.fn();
  server.delete(path, (_request, reply) => {
    removal();
    return reply.status(removal.mock.calls.length > 2 ? 204 : 500).send();
  });
  server.post(path, () => new Promise((resolve) => setTimeout(resolve, 50_000, {})));
  setApiBaseUrl(await server.listen({ port: 0, host: '127.0.0.1' }));

  await store.dispatch(loadAvatar(5));
  expect(await retrieveData(PLAYER_AVATAR_KEY)).toBe('data:image/jpeg;base64,/9j/');
  expect(await store.dispatch(removeAvatar(5))).toBe(false);
  expect(await retrieveData(PLAYER_AVATAR_KEY)).toBe('data:image/jpeg;base64,/9j/');
  expect(await store.dispatch(removeAvatar(5))).toBe(true);
  expect(await retrieveData(PLAYER_AVATAR_KEY)).toBeNull();

  useTestClock();
  const slowUpload = store.dispatch(saveAvatar(5, 'me.jpg'));
  await passTime(55_000);
  jest.useRealTimers();
  expect(await slowUpload).toBe(true);
  await server.close();
});
