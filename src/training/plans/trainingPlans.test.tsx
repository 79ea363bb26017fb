import '@/app/restOfApp';
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { followLink } from '@/app/deepLinks/configureDeepLinks';
import { loadRestOfApp } from '@/app/landing/loadRestOfApp';
import { SceneContainer } from '@/app/scenes/SceneContainer';
import { sceneTree } from '@/app/sceneTree';
import { AttentionHost } from '@/app/shell/attention/AttentionHost';
import { logoutUser } from '@/auth/session/sessionEnd';
import { loginNormalUser } from '@/auth/signIn/signIn';
import {
  ACTIVE_TRAINING_PLAN,
  TRAINING_PLAN_END,
  TRAINING_PLAN_SCHEDULE,
  TRAINING_PLANS,
} from '@/core/api/endpoints';
import { navigationRef, router, setSceneTree } from '@/core/router/router';
import type { SceneNode } from '@/core/router/SceneNode';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { changeCurrentSession } from '@/core/session/session';
import { clearKeyValueStore, storeData } from '@/core/storage/keyValueStorage';
import type { AppStore } from '@/core/store/appStore';
import { getToday, getUtcOffsetSeconds, MILLIS_IN_DAY } from '@/core/time/time';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { credentialsOf, newAccount, player } from '../../../local-server/data/accounts';
import type { Account } from '../../../local-server/ServerState';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { trainingPlansOf } from '../../../local-server/TrainingPlans';
import { passTime, useTestClock } from '../../../scripts/jest/passTime';
import { UNREACHABLE_SERVER } from '../../../scripts/jest/unreachableServer';
import { scheduleTrainingPlan } from './changeTrainingPlan';
import { endCurrentPlanDialogOption, restartCurrentPlanDialogOption } from './planDialogs';
import { goToTrainingPlanChangeScheduleScreen, goToTrainingPlanListScreen } from './trainingPlanScenes';
import { getDaysOfWeek, getIsoDaysFromWeekDays, inWeekOrder } from './weekDays';
import { parseCaptions } from './workout/captions';
import { markTrainingPlanWorkoutComplete, sendWorkouts } from './workout/completeWorkout';

let server: Awaited<ReturnType<typeof startObservedServer>>;
let store: AppStore;

const today = getToday();
const RUNNING_PLAN = `${ACTIVE_TRAINING_PLAN}?utcOffsetSeconds=${getUtcOffsetSeconds()}`;
const plansOf = ({ playerId }: Account) => trainingPlansOf(server.state, playerId);
const advanceTime = (ms = 500) => act(() => passTime(ms));

/** The scenes that a signed-in user can open. */
const tree: SceneNode = {
  key: 'root',
  kind: 'stack',
  children: sceneTree.children.filter(({ key }) => key === 'nav_tabs'),
};

const signIn = async (account: Account) => {
  await store.dispatch(loginNormalUser(credentialsOf(account)));
  setSceneTree(tree);
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <SceneContainer node={tree} />
      </NavigationContainer>
      <AttentionHost />
    </Provider>,
  );
  await advanceTime(4000);
};

beforeAll(loadRestOfApp);

beforeEach(async () => {
  useTestClock();
  server = await startObservedServer();
  store = createAppStore();
});

afterEach(async () => {
  jest.useRealTimers();
  changeCurrentSession(null);
  await clearKeyValueStore();
  await server.close();
});

/** Presses the text on the top screen: the ones below it stay drawn, and may contain the same text. */
const press = async (text: string) => {
  fireEvent.press(screen.getAllByText(text).at(-1) ?? screen.getByText(text));
  await advanceTime();
};
const answer = async (text: string) => {
  answerDialog(text);
  await advanceTime();
};

/** Follows a link to the plans, then looks for an offer in the calendar. Ends on the home screen. */
const tryOtherWaysToPlans = async () => {
  act(() => followLink('runvik://trainingplan'));
  await advanceTime();
  const linkOpened = router.currentScene();
  act(() => router.open('sessionCards'));
  await advanceTime();
  fireEvent.press(screen.getByTestId('addActivityButton'));
  const isInCalendar = screen.queryByText('TRAINING PLAN') !== null;
  act(() => router.popTo('homeScreen'));
  await advanceTime();
  return { linkOpened, isInCalendar };
};

it('starts a plan when the server has accepted it, and shows its workouts in the calendar', async () => {
  const newcomer = newAccount(7001, {
    email: 'new@runvik.example',
    password: 'football',
    firstName: 'Robin',
  });
  server.state.addAccount(newcomer);
  await signIn(newcomer);
  const close = jest.fn();
  act(() => goToTrainingPlanListScreen(close));
  await advanceTime();
  fireEvent.press(screen.getByTestId('trainingPlanFirst to the Ball'));
  await advanceTime();

  const names = getDaysOfWeek().map(({ name }) => name);
  // The plan needs exactly three days: until then the button is disabled, and a fourth day can't be ticked.
  for (const name of names) {
    expect(screen.getByTestId('scheduleContinueButton')).toBeDisabled();
    fireEvent.press(screen.getByLabelText(name));
    if (name === 'Wednesday') break;
  }
  fireEvent.press(screen.getByLabelText('Sunday'));
  fireEvent.press(screen.getByLabelText('Monday'));
  fireEvent.press(screen.getByLabelText('Sunday'));
  await press('CONTINUE');

  const schedule = TRAINING_PLAN_SCHEDULE({ trainingPlanVendorId: 11 });
  server.answerNext(schedule, 500, 'lost');
  await press('START PLAN');
  expect(shownDialog()?.title).toBe('Error');
  await answer('OK');
  expect(close).not.toHaveBeenCalled();
  await press('START PLAN');
  // The plan has begun, though the server's answer got lost.
  expect(close).toHaveBeenCalledTimes(1);
  expect(server.requestsTo(schedule)).toHaveLength(2);
  const { trainingPlans, calendar } = store.getState();
  expect(trainingPlans).toMatchObject({
    isSavingPlan: false,
    activeTrainingPlan: { weekDays: ['Tuesday', 'Wednesday', 'Sunday'] },
  });
  expect(Object.keys(calendar.trainingPlanWorkoutDays).length).toBeGreaterThan(4);
});

it('keeps a plan that the server did not end', async () => {
  await signIn(player);
  const plan = store.getState().trainingPlans.activeTrainingPlan;
  server.answerNext(TRAINING_PLAN_END({ trainingPlanId: plan?.trainingPlanID ?? 0 }), 500, 500);
  const end = async () => {
    fireEvent.press(within(screen.getByTestId('trainingPlanActiveCard')).getByLabelText(/^More options/));
    await advanceTime();
    await answer('End Plan');
    await answer('End Plan');
  };
  await end();
  expect(shownDialog()?.title).toBe('Error');
  await answer('OK');
  expect(store.getState().trainingPlans.activeTrainingPlan).toEqual(plan);
  server.answerNext(TRAINING_PLAN_END({ trainingPlanId: plan?.trainingPlanID ?? 0 }), 'lost');
  await end();
  await advanceTime(2000);
  screen.getByText('CHOOSE A PLAN');
  expect(await tryOtherWaysToPlans()).toEqual({ linkOpened: 'trainingPlanListScreen', isInCalendar: true });
  expect(plansOf(player).active()).toBeNull();
  expect(plansOf(player).workoutsBetween(today + MILLIS_IN_DAY, Number.POSITIVE_INFINITY)).toEqual([]);

  // A new plan has begun, but could not be loaded. Choosing another one would end it, so none is offered.
  server.answerNext(RUNNING_PLAN, 500);
  await act(() => store.dispatch(scheduleTrainingPlan('11', ['Monday', 'Wednesday', 'Friday'])));
  expect(plansOf(player).active()).not.toBeNull();
  expect(screen.queryByText('CHOOSE A PLAN')).toBeNull();
});

it('says that a plan is no longer available when another phone has ended it, and offers a new one', async () => {
  await signIn(player);
  const plan = store.getState().trainingPlans.activeTrainingPlan;
  if (!plan) throw new Error('No plan is running');
  act(() => goToTrainingPlanChangeScheduleScreen(plan));
  await advanceTime();
  for (const name of ['Monday', 'Wednesday', 'Thursday']) {
    fireEvent.press(screen.getByLabelText(name));
  }
  plansOf(player).end();
  await press('SAVE');
  expect(shownDialog()?.message).toBe('This is no longer available.');
  await answer('OK');
  expect(router.currentScene()).toBe('homeScreen');
  screen.getByText('CHOOSE A PLAN');

  // The other phone has started a new plan, which this one must neither end nor hide.
  await act(() => store.dispatch(scheduleTrainingPlan('11', ['Monday', 'Wednesday', 'Friday'])));
  const newPlan = plansOf(player).active();
  act(() => void store.dispatch(restartCurrentPlanDialogOption(plan)));
  await answer('Restart');
  expect(shownDialog()?.message).toBe('This is no longer available.');
  await answer('OK');
  act(() => void store.dispatch(endCurrentPlanDialogOption(plan)));
  await answer('End Plan');
  expect(shownDialog()).toBeUndefined();
  expect(router.currentScene()).toBe('homeScreen');
  expect(plansOf(player).active()).toEqual(newPlan);
  expect(store.getState().trainingPlans.activeTrainingPlan?.trainingPlanID).toBe(
    String(newPlan?.trainingPlanID),
  );
});

it('does not offer another plan while it is unknown whether one is running', async () => {
  server.answerNext(RUNNING_PLAN, 500);
  await signIn(player);
  expect(screen.queryByText('CHOOSE A PLAN')).toBeNull();
  expect(await tryOtherWaysToPlans()).toEqual({ linkOpened: 'homeScreen', isInCalendar: false });
  // The app asked the server again when it returned to the home screen.
  screen.getByText('Week 2: First to the Ball');
});

it('shows the new days of a plan that was restarted from its details', async () => {
  // The server may number the days with gaps, such as 1, 3, 5. The home screen still shows day 1, 2, 3.
  const withGaps = (key: string, value: unknown) => (key === 'dayNumber' ? 2 * Number(value) - 1 : value);
  server.editAnswers(ACTIVE_TRAINING_PLAN, (plan) => JSON.parse(JSON.stringify(plan, withGaps)));
  await signIn(player);
  fireEvent.press(screen.getByTestId('trainingPlanDetailsButton'));
  await advanceTime();
  fireEvent.press(within(screen.getByTestId('trainingPlanOverviewScreen')).getByLabelText(/^More options/));
  await advanceTime();
  await answer('Restart Plan');
  await answer('Restart');
  const names = ['Monday', 'Wednesday', 'Thursday'];
  for (const name of names) {
    fireEvent.press(screen.getByLabelText(name));
  }
  await press('CONTINUE');
  expect(router.currentScene()).toBe('trainingPlanOverviewScreen');
  const details = within(screen.getByTestId('trainingPlanOverviewScreen'));
  for (const name of names) {
    details.getByText(name);
  }
  act(() => router.popTo('homeScreen'));
  await advanceTime();
  screen.getByText('Day 2: Wednesday');
});

it('keeps players on the screen to which they went back while the new days were being saved', async () => {
  await signIn(player);
  fireEvent.press(screen.getByTestId('trainingPlanDetailsButton'));
  await advanceTime();
  fireEvent.press(within(screen.getByTestId('trainingPlanOverviewScreen')).getByLabelText(/^More options/));
  await advanceTime();
  await answer('Change Schedule');
  for (const name of ['Monday', 'Wednesday', 'Thursday']) {
    fireEvent.press(screen.getByLabelText(name));
  }
  fireEvent.press(screen.getByText('SAVE'));
  act(() => void router.pop());
  await advanceTime(2000);
  expect(shownDialog()?.title).toBe('Schedule Changed!');
  expect(router.currentScene()).toBe('trainingPlanOverviewScreen');
});

it('continues a workout after "back", and reports its end until the server has accepted it', async () => {
  const [workout] = plansOf(player).workoutsBetween(today, today);
  const completed = () => plansOf(player).workoutsBetween(today, today)[0]?.completed;
  const path = `trainingplans/workouts/${workout?.trainingPlanWorkoutID}/completed`;
  // Without the catalogue, the workouts come from the running plan, which contains them too.
  server.answerNext(TRAINING_PLANS, 500);
  await signIn(player);
  expect(store.getState().trainingPlans.trainingPlans).toEqual([]);
  act(() => router.open('sessionCards'));
  await advanceTime(1000);
  await press('START WORKOUT');
  await press('START');
  await press('NEXT WARM-UP');
  await press('NEXT WARM-UP');
  screen.getByText('Walking Lunges');
  act(() => {
    router.pop();
  });
  await advanceTime();
  expect(router.currentScene()).toBe('wearPodScreen');
  await press('CONTINUE');
  screen.getByText('Walking Lunges');
  await press('NEXT WARM-UP');
  await press('COMPLETE WARM-UP');
  await press('CONTINUE');
  for (let left = screen.queryByText('NEXT EXERCISE'); left; left = screen.queryByText('NEXT EXERCISE')) {
    await press('NEXT EXERCISE');
  }
  // The workout is not lost when a proxy refuses it, when the session expires, or when the player signs out.
  server.answerNext(path, 403, 401);
  await press('COMPLETE WORKOUT');
  expect(server.requestsTo(path)).toHaveLength(1);
  act(() => {
    router.pop();
  });
  await advanceTime();
  await press('COMPLETE WORKOUT');
  fireEvent.press(screen.getByLabelText('Dismiss'));
  await advanceTime();
  expect(server.requestsTo(path)).toHaveLength(1);
  expect(router.currentScene()).toBe('sessionCards');
  screen.getByText('TRY WORKOUT AGAIN');
  expect(completed()).toBe(false);
  await act(() => store.dispatch(sendWorkouts()));
  await act(() => store.dispatch(logoutUser()));
  setApiBaseUrl(`${server.origin}/api`);
  expect(completed()).toBe(false);
  await act(() => store.dispatch(loginNormalUser(credentialsOf(player))));
  await act(() => store.dispatch(sendWorkouts()));
  expect(completed()).toBe(true);
  expect(store.getState().workout).toEqual({ progress: null, unsentWorkouts: {} });
});

it('sends a workout that was finished without a network, even if the app was closed after it', async () => {
  const todaysWorkout = () => plansOf(player).workoutsBetween(today, today)[0];
  await store.dispatch(loginNormalUser(credentialsOf(player)));
  setApiBaseUrl(UNREACHABLE_SERVER);
  await store.dispatch(markTrainingPlanWorkoutComplete(String(todaysWorkout()?.trainingPlanWorkoutID)));
  setApiBaseUrl(`${server.origin}/api`);

  store = createAppStore();
  await store.dispatch(loginNormalUser(credentialsOf(player)));
  await store.dispatch(sendWorkouts());
  expect(todaysWorkout()?.completed).toBe(true);
});

test.each([
  ['refused', 403],
  ['answered with nothing', 'nothing'],
] as const)('a finished workout is sent until it was %s twice, also after a restart', async (_, fault) => {
  const [workout] = plansOf(player).workoutsBetween(today, today);
  const workoutId = workout?.trainingPlanWorkoutID ?? 0;
  const start = async () => {
    store = createAppStore();
    await store.dispatch(loginNormalUser(credentialsOf(player)));
    server.answerNext(`trainingplans/workouts/${workoutId}/completed`, fault);
    // The network's return and the home screen may both send the workout at the same time.
    await Promise.all([store.dispatch(sendWorkouts()), store.dispatch(sendWorkouts())]);
    return store.getState().workout.unsentWorkouts;
  };
  // Earlier versions of the app stored only ids, without counts.
  await storeData(`UNSENT_WORKOUTS_${player.userId}`, [workoutId]);
  expect(await start()).toEqual({ [workoutId]: 1 });
  expect(await start()).toEqual({});
});

it('congratulates once on a plan that is over', async () => {
  plansOf(player).expireCurrentPlan();
  await signIn(player);
  for (let dialog = shownDialog(); dialog; dialog = shownDialog()) {
    await answer(dialog.buttons.at(-1)?.text ?? '');
  }
  screen.getByText('You have completed the First to the Ball training plan.');
  expect(screen.queryByTestId('trainingPlanActiveCard')).toBeNull();
  const trainingPlanId = plansOf(player).active()?.trainingPlanID ?? 0;
  server.answerNext(TRAINING_PLAN_END({ trainingPlanId }), 500, 500);
  await press('Amazing');
  await press('DONE');
  await answer('OK');
  screen.getByText('Congratulations!');
  await press('NOT NOW');
  expect(screen.queryByText('Congratulations!')).toBeNull();

  // The server did not complete the plan, so the user can still end it.
  fireEvent.press(within(screen.getByTestId('trainingPlanActiveCard')).getByLabelText(/^More options/));
  await advanceTime();
  await answer('End Plan');
  await answer('End Plan');
  expect(plansOf(player).active()).toBeNull();
  screen.getByText('CHOOSE A PLAN');
});

test.each<[string[], number[]]>([
  [
    ['Sunday', 'Monday', 'Sunday'],
    [7, 1],
  ],
  [['monday', 'Someday'], []],
])('the week days %j have the numbers %j', (names, days) => {
  expect(getIsoDaysFromWeekDays(names)).toEqual(days);
});

test('a plan lists its days from Monday on', () => {
  expect(inWeekOrder(['Friday', 'Monday', 'Wednesday'])).toEqual(['Monday', 'Wednesday', 'Friday']);
});

test('captions are read from files with a point or a comma in their times', () => {
  const file =
    'WEBVTT\r\n\r\nNOTE made by hand\r\n\r\n00:01.500 --> 00:03.000 align:start\r\n<i>Stay</i>\r\ntall\r\n\r\n2\r\n01:00:00,000 --> 01:00:01,000\r\nGo';
  expect(parseCaptions(file)).toEqual([
    { from: 1.5, to: 3, text: 'Stay\ntall' },
    { from: 3600, to: 3601, text: 'Go' },
  ]);
});
