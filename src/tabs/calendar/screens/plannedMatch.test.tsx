import '@/app/restOfApp';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { AppRouter } from '@/app/AppRouter';
import { createAppStore } from '@/app/createAppStore';
import { loadCardsForDay } from '@/calendar/days';
import { change } from '@/common/forms/formActions';
import { SAVE_PLANNED_SESSION_DETAILS } from '@/core/api/endpoints';
import { router } from '@/core/router/router';
import { changeCurrentSession } from '@/core/session/session';
import { getToday, MILLIS_IN_DAY } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { PLANNED_SESSION_SETUP_FORM } from '@/tabs/calendar/plannedMatch/plannedMatchForm';
import { player } from '../../../../local-server/data/accounts';
import { PERSONAL_SQUAD_ID, planOf } from '../../../../local-server/season/Plan';
import { startObservedServer } from '../../../../local-server/startObservedServer';

const HOUR = 3_600_000;
const { userId, playerId } = player;
const day = getToday() + 40 * MILLIS_IN_DAY;

let server: Awaited<ReturnType<typeof startObservedServer>>;

beforeEach(async () => {
  server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

test('the form of a planned match keeps its values until the server has them or the match is gone', async () => {
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  planOf(server.state, playerId).replace(PERSONAL_SQUAD_ID, day, day, [{ day, isMatch: true }]);
  await store.dispatch(loadCardsForDay(playerId, day));
  const plannedMatch = () => {
    const match = store.getState().calendar.dayCards[day]?.plannedSessions[0];
    if (!match) throw new Error('The day has no match');
    return match;
  };
  await waitFor(plannedMatch);
  const path = SAVE_PLANNED_SESSION_DETAILS(plannedMatch());
  render(
    <Provider store={store}>
      <AppRouter />
    </Provider>,
  );
  act(() => router.reset('nav_tabs'));
  const openForm = () => act(() => router.open('plannedSessionSetup', { plannedSession: plannedMatch() }));
  const save = async () => {
    const button = await screen.findByText('SAVE');
    await act(async () => fireEvent.press(button));
  };
  const hasClosed = () => expect(router.currentScene()).toBe('sessionCards');

  openForm();
  await save();
  fireEvent.changeText(screen.getByPlaceholderText('OPPOSING TEAM NAME'), '   ');
  act(() => {
    store.dispatch(change(PLANNED_SESSION_SETUP_FORM, 'gameFormatId', 2));
    store.dispatch(change(PLANNED_SESSION_SETUP_FORM, 'kickOffTime', '18:30'));
  });
  await save();
  expect(server.requestsTo(path)).toHaveLength(0);

  fireEvent.changeText(screen.getByPlaceholderText('OPPOSING TEAM NAME'), 'Port Vaska');
  server.answerNext(path, 500, 500);
  await save();
  await waitFor(() => expect(shownDialog()?.message).toMatch(/could not be saved/));
  answerDialog('OK');
  screen.getByDisplayValue('Port Vaska');

  server.answerNext(path, 'lost');
  fireEvent.press(screen.getByText('SAVE'));
  // A second tap must not send the details again.
  expect(screen.getByText('SAVE')).toBeDisabled();
  await waitFor(hasClosed);
  expect(plannedMatch()).toMatchObject({
    opponentName: 'Port Vaska',
    gameFormatId: 2,
    kickOffTime: day + 18.5 * HOUR,
    gameDetailsAdded: true,
  });

  openForm();
  screen.getByLabelText('TYPE OF GAME: 7-a-side');
  await save();
  await waitFor(hasClosed);
  expect(server.requestsTo(path)).toHaveLength(4);

  openForm();
  const deleted = plannedMatch();
  planOf(server.state, playerId).replace(PERSONAL_SQUAD_ID, day, day, []);
  fireEvent.changeText(screen.getByPlaceholderText('OPPOSING TEAM NAME'), 'Rovers');
  await save();
  await waitFor(() => expect(shownDialog()?.message).toBe('This is no longer available.'));
  act(() => answerDialog('OK'));
  hasClosed();

  // The player has opened the form of another match before the answer arrived, so that one stays open.
  act(() => router.open('plannedSessionSetup', { plannedSession: deleted }));
  fireEvent.changeText(screen.getByPlaceholderText('OPPOSING TEAM NAME'), 'Rovers');
  fireEvent.press(screen.getByText('SAVE'));
  act(() => void router.pop());
  act(() => router.open('plannedSessionSetup', { plannedSession: { ...deleted, plannedSessionId: 1 } }));
  await waitFor(() => expect(shownDialog()?.message).toBe('This is no longer available.'));
  act(() => answerDialog('OK'));
  expect(router.currentScene()).toBe('plannedSessionSetup');
});
