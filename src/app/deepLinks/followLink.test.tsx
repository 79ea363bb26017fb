import '@/app/restOfApp';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { logoutUserSuccess } from '@/auth/session/logoutActions';
import { markDayAsSelected } from '@/calendar/days';
import { change } from '@/common/forms/formActions';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { AppEventBus, HOME_SCREEN_MOUNT_EVENT, LOGOUT_EVENT } from '@/core/events/AppEventBus';
import { SportIds } from '@/core/reference/sports';
import { navigationRef, router, sceneLayers, sceneSteps } from '@/core/router/router';
import { routeToScreenIfLoggedIn } from '@/core/router/routeToScreenIfLoggedIn';
import { getToday, MILLIS_IN_DAY } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { UserTypes } from '@/core/userTypes';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { PROFILE_RECEIVED } from '@/profile/profileSlice';
import { followLink } from './configureDeepLinks';

/** Waits until the navigators have drawn the scene that `start` opens. */
const move = (start: () => void) => act(async () => start());

const follow = (link: string) => move(() => followLink(link));
const showHome = () => move(() => AppEventBus.emit(HOME_SCREEN_MOUNT_EVENT));

const shownProps = () => (navigationRef.getCurrentRoute() as { params?: object } | undefined)?.params;

const openHome = async () => {
  const store = createAppStore();
  render(
    <Provider store={store}>
      <AppRouter />
    </Provider>,
  );
  await move(() => router.reset('nav_tabs'));
  return store;
};

it('lets nothing interrupt a mailed link that signs in', async () => {
  await openHome();
  await follow('runvik://sso/key');
  expect(router.currentScene()).toBe('magicSigninErrorScreen');
  expect(router.isOccupied()).toBe(true);
});

it('opens a link once the home screen is there, only once, and only for users who may see its scene', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7, userType: UserTypes.STRIVON_TEAMSUB })));

  await follow('runvik://settings');
  expect(router.currentScene()).toBe('homeScreen');
  await showHome();
  expect(router.currentScene()).toBe('settingsScreen');

  await move(() => router.popTo('homeScreen'));
  await showHome();
  expect(router.currentScene()).toBe('homeScreen');

  await follow('runvik://leaderboard');
  expect(router.currentScene()).toBe('homeScreen');
  await follow('runvik://calendar');
  expect(router.currentScene()).toBe('sessionCards');

  // The back button leads home, and from there out of the app.
  await move(() => sceneSteps.pop());
  expect(router.currentScene()).toBe('homeScreen');
  expect(sceneSteps.pop()).toBe(false);

  act(() => store.dispatch(logoutUserSuccess()));
  await follow('runvik://settings');
  expect(router.currentScene()).toBe('homeScreen');
});

it('tells a live coach that a link is not for them, and keeps none for the next user', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7 })));
  AppEventBus.resetEventTriggeredFlag(HOME_SCREEN_MOUNT_EVENT);
  await follow('runvik://settings');
  await move(() => AppEventBus.emit(LOGOUT_EVENT));
  await showHome();
  expect(router.currentScene()).toBe('homeScreen');

  act(() => store.dispatch(SET_USER_DATA({ userId: 8, isLiveAppUser: true })));
  await follow('runvik://teaminvite/abc');
  expect(shownDialog()?.message).toMatch(/live sessions/);
  answerDialog('OK');
});

it('asks before something unsaved is lost, and only then', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7 })));
  await showHome();
  await move(() => router.open('feedback'));
  await follow('runvik://settings');
  expect(router.currentScene()).toBe('settingsScreen');

  await move(() => router.open('feedback'));
  await move(() => store.dispatch(change('userFeedbackForm', 'text', 'The pod')));
  await follow('runvik://calendar');
  expect(shownDialog()?.title).toBe('Are you sure?');
  await move(() => answerDialog('Cancel'));
  expect(router.currentScene()).toBe('feedback');
  // Another tab keeps what is open there.
  await move(() => router.reset('nav_tabs'));
  await move(() => router.open('profileBuildEditScreen'));
  await move(() => store.dispatch(change('PROFILE_EDIT_FORM', 'displayName', 'Mara')));
  await follow('runvik://calendar');
  expect(router.currentScene()).toBe('sessionCards');
  await follow('runvik://profile');
  await move(() => answerDialog('Leave'));
  expect(router.currentScene()).toBe('profileScreen');
});

it('asks before a picture is lost that was chosen but not saved', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7 })));
  act(() => store.dispatch(PROFILE_RECEIVED({ sportID: SportIds.soccer, isPrivate: false })));
  await showHome();
  await move(() => router.open('profileEditScreen'));
  const network = jest.spyOn(ConnectivityManager.getInstance(), 'isOfflineModeOn').mockReturnValue(false);
  fireEvent.press(screen.getByLabelText('Change profile photo'));
  network.mockRestore();
  await move(() => answerDialog('Remove current photo'));
  await follow('runvik://profile');
  await move(() => answerDialog('Cancel'));
  expect(router.currentScene()).toBe('profileEditScreen');
});

it.each([
  ['changeEmail', 'changeEmailConfirmation'],
  ['sportSelectionScreen', 'changeSportSuccessScreen'],
] as const)('lets the user leave the success scene after a push has opened %s', async (scene, success) => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7 })));
  await showHome();
  await move(() => routeToScreenIfLoggedIn({ scene }));
  expect(router.currentScene()).toBe(scene);
  await move(() => (router.open as (key: string, props: object) => void)(success, { modSportId: 1 }));
  expect(router.isOccupied()).toBe(true);
  await move(() => router.popTo('settingsScreen'));
  expect(router.currentScene()).toBe('settingsScreen');
  await move(() => router.pop());
  expect(router.currentScene()).toBe('homeScreen');
});

it('opens the calendar on the day that the push contains, or else on the selected day', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7, playerId: 8 })));
  await showHome();
  const select = (day: number) => move(() => store.dispatch(markDayAsSelected(day)));
  const [pushed, other] = [getToday() - 5 * MILLIS_IN_DAY, getToday() - MILLIS_IN_DAY];
  for (const [props, day] of [
    [{ selectedDay: pushed }, pushed],
    [{ selectedDay: pushed }, pushed],
    [{}, other],
  ] as const) {
    await select(other);
    await move(() => router.open('homeScreen'));
    await move(() => routeToScreenIfLoggedIn({ scene: 'sessionCards', props }));
    expect(store.getState().calendar.selectedDayKey).toBe(day);
  }
});

it('does not open a scene again that is already shown', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7 })));
  await showHome();
  await follow('runvik://teaminvite/abc');
  const opened = shownProps();
  await follow('runvik://teaminvite/abc');
  expect(shownProps()).toBe(opened);
  await follow('runvik://teaminvite/other');
  expect(shownProps()).toEqual({ inviteToken: 'other' });
});

it('opens the last link after the sign-in, and an invitation again when the user leaves the demo', async () => {
  const store = await openHome();
  AppEventBus.resetEventTriggeredFlag(HOME_SCREEN_MOUNT_EVENT);
  await follow('runvik://settings');
  await follow('runvik://teaminvite/abc');
  act(() => store.dispatch(SET_USER_DATA({ userId: 1, isDemo: true })));
  await showHome();
  expect(router.currentScene()).toBe('teamInviteScreen');
  await follow('runvik://tracker');

  await move(() => AppEventBus.emit(LOGOUT_EVENT));
  await move(() => router.reset('nav_tabs'));
  act(() => store.dispatch(SET_USER_DATA({ userId: 7, isDemo: false })));
  await showHome();
  expect(router.currentScene()).toBe('teamInviteScreen');
  await move(() => router.popTo('homeScreen'));
  await showHome();
  expect(router.currentScene()).toBe('homeScreen');
});

it('never leads back to the logo, and lets no pop-up open over it', async () => {
  await openHome();
  await move(() => router.reset('landingScreen'));
  expect(router.isOccupied()).toBe(true);
  await follow('runvik://sso/key');
  expect(router.currentScene()).toBe('magicSigninErrorScreen');
  expect(router.canPop()).toBe(false);
});

it('leads to the Academy from an article that was opened on the home screen', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7, language: 'en' })));
  act(() => store.dispatch(PROFILE_RECEIVED({ sportID: SportIds.soccer, isPrivate: false })));
  await showHome();
  await move(() => router.open('contentHubArticle', { isHomeScreen: true }));
  await follow('runvik://clubhouse');
  expect(router.currentScene()).toBe('contentHubScreen');
});

it('opens a link for soccer players only once the profile has arrived', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7, language: 'en' })));
  await showHome();
  await follow('runvik://clubhouse/article/a');
  expect(router.currentScene()).toBe('homeScreen');
  await move(() => store.dispatch(PROFILE_RECEIVED({ sportID: SportIds.soccer, isPrivate: false })));
  expect(router.currentScene()).toBe('contentHubArticle');
});

it('drops a link that waits for the profile once the user has opened another scene', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7, language: 'en' })));
  await showHome();
  await follow('runvik://clubhouse');
  await move(() => router.open('settings'));
  await move(() => store.dispatch(PROFILE_RECEIVED({ sportID: SportIds.soccer, isPrivate: false })));
  expect(router.currentScene()).toBe('settingsScreen');
});

it("closes open layers before it opens a link's scene, but not the splash", async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7 })));
  await showHome();
  await move(() => router.open('loadingLightbox'));
  await move(() => router.open('syncedSessionsScreen'));
  await move(() => router.open('kinetagOptionScreen'));
  await follow('runvik://settings');
  expect(router.currentScene()).toBe('settingsScreen');
  expect(sceneLayers.get().map(({ key }) => key)).toEqual(['loadingLightbox']);
  // This scene closes by itself as soon as it is shown.
  await follow('runvik://benchmark');
  expect(router.currentScene()).toBe('homeScreen');
  expect(sceneLayers.get()).toHaveLength(1);
});
