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

/** Runs `action` and waits until the navigators have drawn the result. */
const actAndWait = (action: () => void) => act(async () => action());

const follow = (link: string) => actAndWait(() => followLink(link));
const showHome = () => actAndWait(() => AppEventBus.emit(HOME_SCREEN_MOUNT_EVENT));

const shownProps = () => (navigationRef.getCurrentRoute() as { params?: object } | undefined)?.params;

const openHome = async () => {
  const store = createAppStore();
  render(
    <Provider store={store}>
      <AppRouter />
    </Provider>,
  );
  await actAndWait(() => router.reset('nav_tabs'));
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

  await actAndWait(() => router.popTo('homeScreen'));
  await showHome();
  expect(router.currentScene()).toBe('homeScreen');

  await follow('runvik://leaderboard');
  expect(router.currentScene()).toBe('homeScreen');
  await follow('runvik://calendar');
  expect(router.currentScene()).toBe('sessionCards');

  // The back button leads home, and from there out of the app.
  await actAndWait(() => sceneSteps.pop());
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
  await actAndWait(() => AppEventBus.emit(LOGOUT_EVENT));
  await showHome();
  expect(router.currentScene()).toBe('homeScreen');

  act(() => store.dispatch(SET_USER_DATA({ userId: 8, isLiveAppUser: true })));
  await follow('runvik://teaminvite/abc');
  expect(shownDialog()?.message).toMatch(/live sessions/);
  answerDialog('OK');
});

it('asks before unsaved changes are lost, and only then', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7 })));
  await showHome();
  await actAndWait(() => router.open('feedback'));
  await follow('runvik://settings');
  expect(router.currentScene()).toBe('settingsScreen');

  await actAndWait(() => router.open('feedback'));
  await actAndWait(() => store.dispatch(change('userFeedbackForm', 'text', 'The pod')));
  await follow('runvik://calendar');
  expect(shownDialog()?.title).toBe('Are you sure?');
  await actAndWait(() => answerDialog('Cancel'));
  expect(router.currentScene()).toBe('feedback');
  // Another tab keeps what is open there.
  await actAndWait(() => router.reset('nav_tabs'));
  await actAndWait(() => router.open('profileBuildEditScreen'));
  await actAndWait(() => store.dispatch(change('PROFILE_EDIT_FORM', 'displayName', 'Mara')));
  await follow('runvik://calendar');
  expect(router.currentScene()).toBe('sessionCards');
  await follow('runvik://profile');
  await actAndWait(() => answerDialog('Leave'));
  expect(router.currentScene()).toBe('profileScreen');
});

it('asks before an unsaved change of the profile picture is lost', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7 })));
  act(() => store.dispatch(PROFILE_RECEIVED({ sportID: SportIds.soccer, isPrivate: false })));
  await showHome();
  await actAndWait(() => router.open('profileEditScreen'));
  const network = jest.spyOn(ConnectivityManager.getInstance(), 'isOfflineModeOn').mockReturnValue(false);
  fireEvent.press(screen.getByLabelText('Change profile photo'));
  network.mockRestore();
  await actAndWait(() => answerDialog('Remove current photo'));
  await follow('runvik://profile');
  await actAndWait(() => answerDialog('Cancel'));
  expect(router.currentScene()).toBe('profileEditScreen');
});

it.each([
  ['changeEmail', 'changeEmailConfirmation'],
  ['sportSelectionScreen', 'changeSportSuccessScreen'],
] as const)('lets the user leave the success scene after a push has opened %s', async (scene, success) => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7 })));
  await showHome();
  await actAndWait(() => routeToScreenIfLoggedIn({ scene }));
  expect(router.currentScene()).toBe(scene);
  await actAndWait(() => (router.open as (key: string, props: object) => void)(success, { modSportId: 1 }));
  expect(router.isOccupied()).toBe(true);
  await actAndWait(() => router.popTo('settingsScreen'));
  expect(router.currentScene()).toBe('settingsScreen');
  await actAndWait(() => router.pop());
  expect(router.currentScene()).toBe('homeScreen');
});

it('opens the calendar on the day that the push contains, or else on the selected day', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7, playerId: 8 })));
  await showHome();
  const select = (day: number) => actAndWait(() => store.dispatch(markDayAsSelected(day)));
  const [pushed, other] = [getToday() - 5 * MILLIS_IN_DAY, getToday() - MILLIS_IN_DAY];
  for (const [props, day] of [
    [{ selectedDay: pushed }, pushed],
    [{ selectedDay: pushed }, pushed],
    [{}, other],
  ] as const) {
    await select(other);
    await actAndWait(() => router.open('homeScreen'));
    await actAndWait(() => routeToScreenIfLoggedIn({ scene: 'sessionCards', props }));
    expect(store.getState().calendar.selectedDayKey).toBe(day);
  }
});

it('does not open a scene again if it is already shown', async () => {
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

  await actAndWait(() => AppEventBus.emit(LOGOUT_EVENT));
  await actAndWait(() => router.reset('nav_tabs'));
  act(() => store.dispatch(SET_USER_DATA({ userId: 7, isDemo: false })));
  await showHome();
  expect(router.currentScene()).toBe('teamInviteScreen');
  await actAndWait(() => router.popTo('homeScreen'));
  await showHome();
  expect(router.currentScene()).toBe('homeScreen');
});

it('never leads back to the logo, and lets no pop-up open over it', async () => {
  await openHome();
  await actAndWait(() => router.reset('landingScreen'));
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
  await actAndWait(() => router.open('contentHubArticle', { isHomeScreen: true }));
  await follow('runvik://clubhouse');
  expect(router.currentScene()).toBe('contentHubScreen');
});

it('opens a link for soccer players only once the profile has arrived', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7, language: 'en' })));
  await showHome();
  await follow('runvik://clubhouse/article/a');
  expect(router.currentScene()).toBe('homeScreen');
  await actAndWait(() => store.dispatch(PROFILE_RECEIVED({ sportID: SportIds.soccer, isPrivate: false })));
  expect(router.currentScene()).toBe('contentHubArticle');
});

it('drops a link that waits for the profile once the user has opened another scene', async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7, language: 'en' })));
  await showHome();
  await follow('runvik://clubhouse');
  await actAndWait(() => router.open('settings'));
  await actAndWait(() => store.dispatch(PROFILE_RECEIVED({ sportID: SportIds.soccer, isPrivate: false })));
  expect(router.currentScene()).toBe('settingsScreen');
});

it("closes open layers before it opens a link's scene, but not the splash", async () => {
  const store = await openHome();
  act(() => store.dispatch(SET_USER_DATA({ userId: 7 })));
  await showHome();
  await actAndWait(() => router.open('loadingLightbox'));
  await actAndWait(() => router.open('syncedSessionsScreen'));
  await actAndWait(() => router.open('kinetagOptionScreen'));
  await follow('runvik://settings');
  expect(router.currentScene()).toBe('settingsScreen');
  expect(sceneLayers.get().map(({ key }) => key)).toEqual(['loadingLightbox']);
  // This scene closes by itself as soon as it is shown.
  await follow('runvik://benchmark');
  expect(router.currentScene()).toBe('homeScreen');
  expect(sceneLayers.get()).toHaveLength(1);
});
