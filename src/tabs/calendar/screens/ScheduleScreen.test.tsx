import '@/app/restOfApp';
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { typesBySquadOn } from '@/calendar/calendarSlice';
import { PERSONAL_SQUAD_ID, SessionTypes } from '@/calendar/SessionTypes';
import { openScheduler } from '@/calendar/schedule/openScheduler';
import { router } from '@/core/router/router';
import { changeCurrentSession } from '@/core/session/session';
import { getToday } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { reportedEvents } from '@/platform/memory/analyticsClient';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { getTeams } from '@/teams/loadTeams';
import { coach, player } from '../../../../local-server/data/accounts';
import { planOf } from '../../../../local-server/season/Plan';
import { startTestServer } from '../../../../local-server/startTestServer';
import { teamsOf } from '../../../../local-server/Teams';
import { ScheduleScreen } from './ScheduleScreen';

const { plannedGame } = SessionTypes;

let serverState: Awaited<ReturnType<typeof startTestServer>>['state'];
let close: () => Promise<void>;
let refusedSaves = 0;
let isCalendarThere = true;
let areSavesRefused = true;
let store: ReturnType<typeof createAppStore>;

beforeEach(async () => {
  const { server, state } = await startTestServer((prepared) => {
    prepared.addHook('onRequest', async ({ method, url }, reply) => {
      if (method === 'PUT' && areSavesRefused) {
        refusedSaves += 1;
        reply.status(500).send({});
      } else if (!isCalendarThere && url.includes('/calendar/')) {
        reply.status(500).send({});
      }
    });
  });
  serverState = state;
  close = () => server.close();
  changeCurrentSession(state.newToken(player));
  store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: player.userId, playerId: player.playerId }));
});

afterEach(async () => {
  changeCurrentSession(null);
  await close();
});

const today = getToday();

const planOfToday = () => typesBySquadOn(store.getState().calendar, today)[PERSONAL_SQUAD_ID];

const open = () =>
  render(
    <Provider store={store}>
      <ScheduleScreen />
    </Provider>,
  );

const dayCells = () => screen.queryAllByRole('checkbox');

const findTodaysCell = () =>
  screen.findByRole('checkbox', {
    checked: false,
    name: new RegExp(`\\b0?${new Date(today).getUTCDate()} `),
  });

test('days can be chosen only once their plans are loaded, since a new plan would replace those', async () => {
  isCalendarThere = false;
  open();
  const tryAgain = await screen.findByText('Try again');
  expect(dayCells()).toEqual([]);
  isCalendarThere = true;
  fireEvent.press(tryAgain);
  await waitFor(() => expect(dayCells()).not.toEqual([]));
  for (const cell of dayCells()) {
    within(cell).getByText(/^\d\d$/);
  }
});

test('days that could not be saved stay chosen, with a message, until the user leaves the screen', async () => {
  const { unmount } = open();
  fireEvent.press(await findTodaysCell());
  expect(planOfToday()).toEqual([plannedGame]);
  fireEvent.press(screen.getByText('NEXT'));
  screen.getByText('Add Training');
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  screen.getByText('Add Match');
  expect(planOfToday()).toEqual([plannedGame]);
  fireEvent.press(screen.getByText('NEXT'));

  fireEvent.press(screen.getByText('FINISH'));
  await waitFor(() => expect(shownDialog()).toBeDefined());
  expect(refusedSaves).toBe(2);
  answerDialog('OK');
  screen.getByText('Add Training');
  expect(planOfToday()).toEqual([plannedGame]);

  unmount();
  expect(store.getState().calendar.unsavedPlans).toEqual({});
  expect(store.getState().calendar.selectedSquadId).toBeNull();
});

test('analytics count a saved schedule as one visit, and a day that was tapped twice as unchanged', async () => {
  areSavesRefused = false;
  open();
  const todaysCell = await findTodaysCell();
  fireEvent.press(todaysCell);
  fireEvent.press(todaysCell);
  fireEvent.press(screen.getByText('NEXT'));
  reportedEvents.length = 0;
  fireEvent.press(screen.getByText('FINISH'));
  await screen.findByText('Schedule updated');
  expect(reportedEvents.map(({ title, properties }) => [title, properties?.wasEdited])).toEqual([
    ['ScheduleScreen: Next Button Pressed', undefined],
    ['ScheduleScreen: Saving Planned Sessions', false],
  ]);
});

test('a player who planned from the home screen returns to it, and finds the calendar unchanged', async () => {
  areSavesRefused = false;
  render(
    <Provider store={store}>
      <AppRouter />
    </Provider>,
  );
  const openedFromScreen = 'HomeScreen';
  act(() => router.reset('nav_tabs'));
  act(() => router.open('sessionsRecoveryExercises', { title: 'Recovery', subTitle: '', exercises: [] }));
  act(() => void router.popTo('homeScreen'));
  act(() => router.open('squadScheduler', { openedFromScreen }));
  act(() => router.open('scheduler', { openedFromScreen }));
  for (const button of ['NEXT', 'FINISH', 'CONTINUE']) {
    fireEvent.press(await screen.findByText(button));
  }
  await waitFor(() => expect(router.currentScene()).toBe('homeScreen'));
  fireEvent.press(screen.getByTestId('calendarTab'));
  expect(router.currentScene()).toBe('sessionsRecoveryExercises');
});

test('a coach plans for the squad that they chose, beside their own plan', async () => {
  areSavesRefused = false;
  const { userId, playerId } = coach;
  changeCurrentSession(serverState.newToken(coach));
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  await store.dispatch(getTeams());
  const plansOf = (wanted: number) =>
    planOf(serverState, playerId)
      .between(today, Number.POSITIVE_INFINITY)
      .flatMap(({ squadId, day, isMatch }) => (squadId === wanted ? [[day, isMatch]] : []));
  const ownPlan = plansOf(PERSONAL_SQUAD_ID);
  render(
    <Provider store={store}>
      <AppRouter />
    </Provider>,
  );
  act(() => router.reset('nav_tabs'));
  act(() => store.dispatch(openScheduler('Calendar')));
  fireEvent.press(await screen.findByText('Under 23'));
  fireEvent.press(screen.getByText('CONTINUE'));
  fireEvent.press(await findTodaysCell());
  fireEvent.press(screen.getByText('NEXT'));
  fireEvent.press(screen.getByText('FINISH'));
  await screen.findByText('Schedule updated');
  const squad = teamsOf(serverState)
    .ofUser(coach)
    .flatMap(({ squads }) => squads)
    .find(({ squadName }) => squadName === 'Under 23');
  expect(plansOf(squad?.squadId ?? 0)).toEqual([[today, true]]);
  expect(plansOf(PERSONAL_SQUAD_ID)).toEqual(ownPlan);
});
