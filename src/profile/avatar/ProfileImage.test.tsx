import { configureStore, type UnknownAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import fastify from 'fastify';
import type { ComponentProps } from 'react';
import { Image } from 'react-native';
import { Provider } from 'react-redux';
import { defaultProfileImage } from 'ui-components/images/defaultProfileImage';
import { rootReducer } from '@/app/rootReducer';
import { ConnectivityManager, INTERNET_AVAILABLE_BROADCAST } from '@/core/connectivity/ConnectivityManager';
import { AppEventBus } from '@/core/events/AppEventBus';
import { setUserKiosk } from '@/core/kiosk';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { sessionMiddleware } from '@/core/store/sessionMiddleware';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { reportedEvents } from '@/platform/memory/analyticsClient';
import { setNextPicture } from '@/platform/memory/picturePicker';
import { answerDialog, dismissDialog, shownDialog } from '@/platform/memory/systemDialog';
import { orbaniApi } from '@/platform/pod/orbaniApi';
import { AVATAR_UPDATE_IMAGE } from '@/profile/profileSlice';
import ProfileImage from './ProfileImage';

const MENU = 'Change profile photo';

/** Renders the picture for a signed-in player. Returns the store's avatar changes and the `onImageChanged` mock. */
const show = (props: ComponentProps<typeof ProfileImage>, user = {}) => {
  const changedAvatars: (string | null)[] = [];
  const reducer: typeof rootReducer = (state, action: UnknownAction) => {
    if (AVATAR_UPDATE_IMAGE.match(action)) changedAvatars.push(action.payload.avatarUri);
    return rootReducer(state, action);
  };
  const store = configureStore({
    reducer,
    middleware: (getDefault) =>
      getDefault({ serializableCheck: false, immutableCheck: false }).prepend(sessionMiddleware(orbaniApi)),
  });
  store.dispatch(SET_USER_DATA({ playerId: 5, ...user }));
  const onImageChanged = jest.fn();
  render(
    <Provider store={store}>
      <ProfileImage allowEdit onImageChanged={onImageChanged} {...props} />
    </Provider>,
  );
  return { changedAvatars, onImageChanged };
};

const openMenu = () => fireEvent.press(screen.getByRole('button'));

const answer = (text: string) => act(async () => answerDialog(text));

const server = fastify();
let savingStatus = 200;

beforeAll(async () => {
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('*', (_request, _body, done) => done(null));
  server.all('/*', (_request, reply) => reply.status(savingStatus).send({}));
  setApiBaseUrl(await server.listen({ port: 0, host: '127.0.0.1' }));
});

afterAll(() => server.close());

beforeEach(() => {
  reportedEvents.length = 0;
});

test.each([
  ["the player's own avatar is saved at once", {}, ['new.jpg', null]],
  ['a picture with a plus is saved by the screen that contains it', { showPlus: true }, []],
  ["a badge is not saved as the player's avatar", { isSquadBadge: true }, []],
])('%s', async (_case, props, sent) => {
  const { changedAvatars, onImageChanged } = show(props);
  setNextPicture({ uri: 'new.jpg', size: 1_000_000 });
  openMenu();
  await answer('Choose from Library');
  openMenu();
  await answer('Remove current photo');
  expect(onImageChanged.mock.calls).toEqual([['new.jpg'], [null]]);
  expect(changedAvatars).toEqual(sent);
});

test('a player is told when their picture could not be saved', async () => {
  savingStatus = 500;
  show({});
  openMenu();
  await answer('Remove current photo');
  await waitFor(() => expect(shownDialog()?.message).toMatch(/could not be saved/));
  await answer('OK');
  savingStatus = 200;
});

test("a picture that can't be loaded is replaced by the default one until the network is back", () => {
  const source = () => screen.UNSAFE_getByType(Image).props.source;
  show({ allowEdit: false, image: { uri: 'https://app.runvik.example/mara.jpg' } });
  const picture = source();
  fireEvent(screen.UNSAFE_getByType(Image), 'error');
  expect(source()).toBe(defaultProfileImage);
  act(() => AppEventBus.emit(INTERNET_AVAILABLE_BROADCAST));
  expect(source()).toEqual(picture);
});

test('a picture of more than a million bytes is refused', async () => {
  const { changedAvatars, onImageChanged } = show({});
  setNextPicture({ uri: 'large.jpg', size: 1_000_001 });
  openMenu();
  await answer('Choose from Library');
  expect(shownDialog()?.title).toBe('Max file size reached');
  await answer('OK');
  expect([...changedAvatars, ...onImageChanged.mock.calls]).toEqual([]);
});

test('a second tap opens no second menu', () => {
  show({});
  openMenu();
  openMenu();
  expect(shownDialog()?.title).toBe(MENU);
  dismissDialog();
  expect(shownDialog()).toBeUndefined();
});

test('no menu opens for a demo user, for a kiosk user, or offline, where a warning is shown instead', () => {
  show({}, { isDemo: true });
  openMenu();
  expect(shownDialog()).toBeUndefined();
  expect(reportedEvents).toEqual([]);
  screen.unmount();

  show({});
  setUserKiosk(true);
  openMenu();
  setUserKiosk(false);
  expect(shownDialog()).toBeUndefined();
  expect(reportedEvents).toEqual([expect.objectContaining({ title: 'ProfileImage: Image Button Pressed' })]);

  jest.spyOn(ConnectivityManager.getInstance(), 'isOfflineModeOn').mockReturnValueOnce(true);
  openMenu();
  expect(shownDialog()?.title).toBe('Offline Mode');
  expect(reportedEvents).toHaveLength(1);
});
