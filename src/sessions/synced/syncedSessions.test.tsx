import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { END_OF_TIME_MS, loadSessionDaysInTimeFrame } from '@/calendar/days';
import { DELETE_SYNCED_SESSION, GET_UNSET_SESSIONS } from '@/core/api/endpoints';
import { changeCurrentSession } from '@/core/session/session';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { SyncedSessionsScreen } from '@/sessions/screens/SyncedSessionsScreen';
import { player } from '../../../local-server/data/accounts';
import { syncedSessionsOf } from '../../../local-server/SyncedSessions';
import { startObservedServer } from '../../../local-server/startObservedServer';

const { userId, playerId } = player;
/** The evening of a day long before the local server's other sessions, so that no other session is on it. */
const EVENING = Date.UTC(2020, 8, 18, 23, 30);
const DAY = 86_400_000;

let server: Awaited<ReturnType<typeof startObservedServer>>;
let store: ReturnType<typeof createAppStore>;

beforeEach(async () => {
  server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  for (const sessionNumber of [1, 2]) {
    const startedAt = EVENING + (sessionNumber - 1) * DAY;
    syncedSessionsOf(server.state).add({ userId, podUuid: 'pod', sessionNumber, startedAt, size: 1 });
  }
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

const show = () =>
  render(
    <Provider store={store}>
      <SyncedSessionsScreen />
    </Provider>,
  );

const deleteFirst = () => {
  fireEvent.press(screen.getAllByLabelText(/^Delete session: /)[0] as never);
  answerDialog('Delete session');
  answerDialog('Delete');
};

test('a deleted session leaves the list and the calendar, but only when the server has deleted it', async () => {
  await store.dispatch(loadSessionDaysInTimeFrame(playerId, 0, END_OF_TIME_MS));
  server.answerNext(GET_UNSET_SESSIONS({ playerId }), 500);
  show();
  fireEvent.press(await screen.findByText(/^try again$/i));
  await screen.findByText('You have 2 new sessions');
  screen.getByText(/FRI 18 SEPTEMBER.*23:30/);

  server.answerNext(DELETE_SYNCED_SESSION({ sessionId: 1001 }), 500, 500);
  deleteFirst();
  await waitFor(() => expect(shownDialog()?.message).toBe('An error occurred'));
  answerDialog('OK');
  screen.getByText('You have 2 new sessions');

  deleteFirst();
  await screen.findByText('1 new session found');
  screen.getByText('NEW SESSION');
  await waitFor(() => expect(shownDialog()?.message).toBe('Session deleted successfully.'));
  answerDialog('OK');
  const day = Date.UTC(2020, 8, 18);
  await waitFor(() => {
    const { sessionDays } = store.getState().calendar;
    expect([day in sessionDays, day + DAY in sessionDays]).toEqual([false, true]);
  });
});
