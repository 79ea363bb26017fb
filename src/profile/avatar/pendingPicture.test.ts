import fastify from 'fastify';
import { createAppStore } from '@/app/createAppStore';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { setNextPicture } from '@/platform/memory/picturePicker';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { pickPictureFor, savePendingPicture } from './pendingPicture';

const server = fastify();

beforeAll(async () => {
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('*', (_request, _body, done) => done(null));
  server.all('/*', async () => ({}));
  setApiBaseUrl(await server.listen({ port: 0, host: '127.0.0.1' }));
});

afterAll(() => server.close());

/** Closes the app while the camera is open, and starts it again. Returns the avatar that is shown then. */
const restartWhileTakingPhotoFor = async (playerId: number | null) => {
  pickPictureFor(playerId, () => new Promise(() => {}));
  await new Promise(setImmediate);
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ playerId: 5 }));
  await store.dispatch(savePendingPicture());
  return store.getState().profile.avatar;
};

test('a photo that was taken while the phone closed the app becomes the avatar, or an alert says that it is lost', async () => {
  setNextPicture({ uri: 'me.jpg', size: 100 });
  expect(await restartWhileTakingPhotoFor(5)).toEqual({ uri: 'me.jpg' });
  expect(shownDialog()).toBeUndefined();

  expect(await restartWhileTakingPhotoFor(null)).toBeNull();
  expect(shownDialog()?.title).toBe('Photo not saved');
  answerDialog('OK');
});
