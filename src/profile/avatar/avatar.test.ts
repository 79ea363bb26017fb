import fastify, { type FastifyInstance } from 'fastify';
import { createAppStore } from '@/app/createAppStore';
import { PLAYER_AVATAR } from '@/core/api/endpoints';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { PLAYER_AVATAR_KEY, retrieveData } from '@/core/storage/keyValueStorage';
import type { AppStore } from '@/core/store/appStore';
import { AVATAR_UPDATE_IMAGE } from '@/profile/profileSlice';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';
import { loadAvatar, removeAvatar, saveAvatar } from './avatar';

const path = `/${PLAYER_AVATAR({ playerId: 5 })}`;

let store: AppStore;
let server: FastifyInstance;

beforeEach(async () => {
  store = createAppStore();
  server = fastify({ forceCloseConnections: true });
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('*', (_request, _body, done) => done(null));
});

afterEach(() => server.close());

const start = async () => setApiBaseUrl(await server.listen({ port: 0, host: '127.0.0.1' }));

test('an avatar is kept on the phone until the server has removed it', async () => {
  let isMissing = false;
  server.get(path, (_request, reply) =>
    isMissing ? reply.status(404).send() : reply.type('image/jpeg').send(Buffer.from([255, 216, 255])),
  );
  // The app sends a removal once more before it counts as failed.
  const failures = [500, 500];
  server.delete(path, (_request, reply) => reply.status(failures.shift() ?? 204).send());
  await start();

  await store.dispatch(loadAvatar(5));
  expect(await retrieveData(PLAYER_AVATAR_KEY)).toBe('data:image/jpeg;base64,/9j/');
  // A picture that was just chosen is newer than the phone's copy.
  isMissing = true;
  store.dispatch(AVATAR_UPDATE_IMAGE({ avatarUri: 'new.jpg' }));
  await store.dispatch(loadAvatar(5));
  expect(store.getState().profile.avatar).toEqual({ uri: 'new.jpg' });
  expect(await store.dispatch(removeAvatar(5))).toBe(false);
  expect(await retrieveData(PLAYER_AVATAR_KEY)).toBe('data:image/jpeg;base64,/9j/');
  expect(await store.dispatch(removeAvatar(5))).toBe(true);
  expect(await retrieveData(PLAYER_AVATAR_KEY)).toBeNull();
});

test('a slow upload of an avatar has time to finish, and is cancelled when the player removes the avatar', async () => {
  const onUploadCancelled = jest.fn();
  server.post(path, (_request, { raw }) => {
    raw.on('close', () => raw.writableEnded || onUploadCancelled());
    return new Promise((resolve) => setTimeout(resolve, 50_000, {}));
  });
  server.delete(path, (_request, reply) => reply.status(204).send());
  await start();

  useTestClock();
  const slowUpload = store.dispatch(saveAvatar(5, 'me.jpg'));
  await passTime(55_000);
  expect(await slowUpload).toBe(true);
  const cancelledUpload = store.dispatch(saveAvatar(5, 'wrong.jpg'));
  await passTime(1000);
  const removal = store.dispatch(removeAvatar(5));
  await passTime(1000);
  jest.useRealTimers();
  expect([await cancelledUpload, await removal]).toEqual([true, true]);
  expect(onUploadCancelled).toHaveBeenCalledTimes(1);
  expect(store.getState().profile.avatar).toBeNull();
});
