import '@/app/restOfApp';
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { deleteSession } from '@/calendar/deleteSession';
import { change } from '@/common/forms/formActions';
import {
  CREATE_SQUAD_SESSION_FILTER,
  SEND_SYNC_REMINDER,
  SESSION_LATEST,
  SQUAD_SESSION_DAY_METRICS,
  TEAMS,
  UPDATE_SQUAD_SESSION_FILTER,
  VALIDATE_SQUAD_SESSION_FILTER,
} from '@/core/api/endpoints';
import { isRecord } from '@/core/isRecord';
import { router } from '@/core/router/router';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { getTeams } from '@/teams/loadTeams';
import { deleteSquadSessionFilter, setSquadSessionFilterDetails } from '@/teams/sessions/squadSessionFilter';
import { FULL_DAY, SQUAD_SESSION_SETUP_FORM } from '@/teams/sessions/squadSessionForm';
import { attentionOf } from '../../../local-server/Attention';
import { coach } from '../../../local-server/data/accounts';
import { squadDaysOf } from '../../../local-server/SquadDays';
import { DAY_MS, dayStartOf } from '../../../local-server/season/clock';
import { sessionsOf } from '../../../local-server/season/Sessions';
import { startObservedServer } from '../../../local-server/startObservedServer';

let server: Awaited<ReturnType<typeof startObservedServer>>;

beforeEach(async () => {
  server = await startObservedServer();
  changeCurrentSession(server.state.newToken(coach));
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

/** The latest day on which a player of the first squad had not synced. */
const findDay = () => {
  const days = squadDaysOf(server.state);
  const [squad] = days.squadsOf(coach);
  if (!squad) throw new Error('The coach has no squad');
  const missingOn = (day: number) =>
    days.players(squad, day, day + DAY_MS - 1).filter(({ sessions }) => sessions.length === 0);
  const day = days.daysOf(squad).find((candidate) => missingOn(candidate).length > 0) ?? 0;
  const [missing] = missingOn(day);
  if (!missing) throw new Error('Everybody has synced');
  return { squadId: squad.squad.squadId, day, missing: missing.account };
};

const openApp = async () => {
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: coach.userId, playerId: coach.playerId, name: 'Ruth Calloway' }));
  await store.dispatch(getTeams());
  render(
    <Provider store={store}>
      <AppRouter />
    </Provider>,
  );
  act(() => router.reset('nav_tabs'));
  return store;
};

const press = async (text: string | RegExp) => {
  const button = await screen.findByText(text);
  await act(async () => fireEvent.press(button));
};

test('a coach can remind players who have not synced, and is told when the reminder was not sent', async () => {
  const { squadId, day, missing } = findDay();
  const store = await openApp();
  const squadDay = { squadId, dayStartTimestamp: day / 1000 };
  // The app can't remind players whose user id it does not know.
  const withoutIds = (key: string, value: unknown) => (/^userid$/i.test(key) ? undefined : value);
  const removeIds = <Answer,>(answer: Answer) => JSON.parse(JSON.stringify(answer, withoutIds));
  server.editAnswers(SQUAD_SESSION_DAY_METRICS(squadDay), removeIds);
  server.editAnswers(TEAMS, removeIds);
  await store.dispatch(getTeams());
  server.answerNext(SQUAD_SESSION_DAY_METRICS(squadDay), 500);
  act(() => router.open('squadSessionDetails', { ...squadDay, sessionDetail: 'Training', extraDetail: '' }));
  await press('Try again');
  await press('VIEW UNSYNCED PLAYERS');

  await press(`${missing.firstName} ${missing.lastName}`);
  await press('SEND SYNC REMINDERS');
  expect(shownDialog()?.message).toMatch(`cannot be reminded: ${missing.firstName}`);
  answerDialog('OK');
  server.answerNormally();
  await act(() => store.dispatch(getTeams()));

  server.answerNext(SEND_SYNC_REMINDER, 500);
  await press('SEND SYNC REMINDERS');
  await waitFor(() => expect(shownDialog()?.title).toBe('Error'));
  answerDialog('OK');
  expect(router.currentScene()).toBe('unsyncedPlayers');

  await press('SEND SYNC REMINDERS');
  await waitFor(() => expect(shownDialog()?.message).toBe('Sync reminder sent successfully.'));
  answerDialog('OK');
  expect(router.currentScene()).toBe('squadSessionDetailsMetrics');
  expect(attentionOf(server.state).notificationsOf(missing)[0]?.description).toMatch(/^Ruth Calloway/);

  // Players who are hidden in all lists don't count as missing.
  screen.getByText('VIEW UNSYNCED PLAYERS');
  const hide = (_key: string, value: unknown) =>
    isRecord(value) && 'playerID' in value ? { ...value, hideUser: 1 } : value;
  server.editAnswers(TEAMS, (answer) => JSON.parse(JSON.stringify(answer), hide));
  await act(() => store.dispatch(getTeams()));
  expect(screen.queryByText('VIEW UNSYNCED PLAYERS')).toBeNull();
});

test("a session that the coach deletes disappears from the squad's day", async () => {
  const { squadId } = findDay();
  const own = sessionsOf(server.state).ofPlayer(coach.playerId).at(-1);
  if (!own) throw new Error('The coach should have played.');
  const dayStartTimestamp = dayStartOf(own.startedAt) / 1000;
  const store = await openApp();
  act(() =>
    router.open('squadSessionDetails', { squadId, dayStartTimestamp, sessionDetail: '', extraDetail: '' }),
  );
  const details = within(await screen.findByTestId('squadSessionDetailsMetrics'));
  await details.findByText('Ruth Calloway');

  await act(() => store.dispatch(deleteSession(own.sessionId, own.startedAt)));
  answerDialog('OK');
  await waitFor(() => expect(details.queryByText('Ruth Calloway')).toBeNull());
  details.getByText('Mara Lindqvist');
});

test('a coach can save a part of the day as a match, if a session began in those hours', async () => {
  const { squadId, day } = findDay();
  const store = await openApp();
  const squadDay = { squadId, dayStartTimestamp: day / 1000 };
  const enter = (name: 'filterStartTime' | 'filterEndTime', time: string) =>
    act(() => {
      store.dispatch(change(SQUAD_SESSION_SETUP_FORM, name, time));
    });
  act(() => router.open('sessionCards'));
  act(() =>
    router.open('squadSessionSetupScreen', {
      ...squadDay,
      isEdit: false,
      initialValues: { sessionType: 1, opponentName: '', ourGoals: '', theirGoals: '', ...FULL_DAY },
    }),
  );
  fireEvent.changeText(await screen.findByPlaceholderText('Who did you play?'), 'Port Vaska');
  fireEvent.changeText(screen.getByPlaceholderText('Your score'), '2');
  fireEvent.changeText(screen.getByPlaceholderText('Opposition'), '01');
  await press('Specify Time');
  enter('filterStartTime', '05:00');
  enter('filterEndTime', '05:00');
  await press('CREATE SESSION');
  expect(server.requestsTo(VALIDATE_SQUAD_SESSION_FILTER)).toHaveLength(0);
  screen.getByText('END TIME MUST BE AFTER START TIME');

  fireEvent.changeText(screen.getByPlaceholderText('Opposition'), '0');
  enter('filterEndTime', '06:00');
  await press('CREATE SESSION');
  await waitFor(() => expect(shownDialog()?.message).toMatch(/No sessions began/));
  answerDialog('OK');

  // If the server does not answer, the app can't know whether a session began.
  enter('filterEndTime', '23:00');
  for (const status of [500, 403]) {
    server.answerNext(VALIDATE_SQUAD_SESSION_FILTER, status);
    await press('CREATE SESSION');
    await waitFor(() => expect(shownDialog()?.message).toMatch(/Failed to create/));
    answerDialog('OK');
  }
  expect(server.requestsTo(CREATE_SQUAD_SESSION_FILTER(squadDay))).toHaveLength(0);

  // The server saves the session, but its answer is lost.
  server.answerNext(CREATE_SQUAD_SESSION_FILTER(squadDay), 'lost');
  const latestRequestCount = () => server.requestsTo(SESSION_LATEST({ playerId: coach.playerId })).length;
  const countBefore = latestRequestCount();
  await press('CREATE SESSION');
  await waitFor(() => expect(router.currentScene()).toBe('sessionCards'));
  // The home screen shows it too.
  expect(latestRequestCount()).toBeGreaterThan(countBefore);
  expect(squadDaysOf(server.state).filtersOf(squadId, day)).toMatchObject([
    { isMatch: true, title: 'vs. Port Vaska', ourGoals: 2, theirGoals: 0, from: day + 5 * 3_600_000 },
  ]);

  // The same holds when the session is changed or deleted later.
  const [filter] = squadDaysOf(server.state).filtersOf(squadId, day);
  if (!filter) throw new Error('The session should exist.');
  const { coachSessionFilterId } = filter;
  const path = UPDATE_SQUAD_SESSION_FILTER({ ...squadDay, coachSessionFilterId });
  const match = { sessionType: 1, opponentName: 'Port Vaska', ourGoals: '3', theirGoals: '0', ...FULL_DAY };
  for (const edit of [
    setSquadSessionFilterDetails(squadDay, match, coachSessionFilterId),
    deleteSquadSessionFilter(squadDay, coachSessionFilterId),
  ]) {
    server.answerNext(path, 500, 500, 'lost');
    expect([await store.dispatch(edit), await store.dispatch(edit)]).toEqual([false, true]);
  }
  expect(squadDaysOf(server.state).filtersOf(squadId, day)).toEqual([]);

  // A home screen that was loaded earlier may still lead to the deleted session.
  const gone = { ...squadDay, coachSessionFilterId, sessionDetail: 'vs. Port Vaska', extraDetail: '' };
  act(() => router.open('squadSessionDetails', gone));
  await screen.findByText('This is no longer available.');
});
