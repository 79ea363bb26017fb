import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { loadCardsForDay } from '@/calendar/days';
import { SessionTypes } from '@/calendar/SessionTypes';
import { selectArePlansChanging } from '@/calendar/schedule/whilePlansChange';
import { DAY_CARDS, DELETE_PLANNED_SESSION } from '@/core/api/endpoints';
import { changeCurrentSession } from '@/core/session/session';
import { useAppSelector } from '@/core/store/hooks';
import { getToday, MILLIS_IN_DAY, MILLIS_IN_SECOND } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { player } from '../../../../../local-server/data/accounts';
import { PERSONAL_SQUAD_ID, planOf } from '../../../../../local-server/season/Plan';
import { startObservedServer } from '../../../../../local-server/startObservedServer';
import { refreshOnServerChanges } from '../../../../../scripts/jest/refreshOnServerChanges';
import { PlannedSessionCard } from './PlannedSessionCard';

const { userId, playerId } = player;
const day = getToday() + 40 * MILLIS_IN_DAY;

const Day = () => {
  const sessions = useAppSelector(({ calendar }) => calendar.dayCards[day]?.plannedSessions) ?? [];
  return sessions.map((session) => <PlannedSessionCard key={session.plannedSessionId} session={session} />);
};

let server: Awaited<ReturnType<typeof startObservedServer>>;
let store: ReturnType<typeof createAppStore>;
let unsubscribe: () => void;

beforeEach(async () => {
  server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  planOf(server.state, playerId).replace(PERSONAL_SQUAD_ID, day, day, [{ day, isMatch: false }]);
  store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  unsubscribe = refreshOnServerChanges(store);
  await store.dispatch(loadCardsForDay(playerId, day));
  render(
    <Provider store={store}>
      <Day />
    </Provider>,
  );
});

afterEach(async () => {
  unsubscribe();
  changeCurrentSession(null);
  await server.close();
});

const options = () => screen.getByLabelText(/^More options/);

test.each([
  ['was loaded again', 200],
  ['could not be loaded', 500],
])('a planned session whose type was changed has no options until its day %s', async (_, reload) => {
  const path = DAY_CARDS({ playerId, dayStartUnixTimestamp: day / MILLIS_IN_SECOND });
  const loads = () => server.requestsTo(path).length;
  const before = loads();
  server.answerNext(path, reload);

  fireEvent.press(options());
  await act(async () => answerDialog('Change to Game'));
  expect(options()).toBeDisabled();
  const offered: unknown[] = [];
  const stopWatching = store.subscribe(() => {
    if (!selectArePlansChanging(store.getState())) {
      offered.push([
        loads() - before,
        store.getState().calendar.dayCards[day]?.plannedSessions[0]?.sessionType,
      ]);
    }
  });
  await waitFor(() => expect(options()).toBeEnabled());
  const { game, training } = SessionTypes;
  expect(offered[0]).toEqual([1, reload === 200 ? game : training]);

  stopWatching();
});

test('a planned session is deleted once its player agrees and the server has confirmed it', async () => {
  const planned = () => planOf(server.state, playerId).between(day, day);
  const [{ plannedSessionId } = { plannedSessionId: 0 }] = planned();
  const remove = async (answer: string) => {
    fireEvent.press(options());
    await act(async () => answerDialog('Delete session'));
    await act(async () => answerDialog(answer));
  };
  const readOutcome = async (message: RegExp) => {
    await waitFor(() => expect(shownDialog()?.message).toMatch(message));
    answerDialog('OK');
  };
  await remove('Cancel');
  expect(planned()).toHaveLength(1);
  server.answerNext(DELETE_PLANNED_SESSION({ plannedSessionId }), 500, 500);
  await remove('Delete');
  await readOutcome(/error occurred/);
  await waitFor(() => expect(options()).toBeEnabled());
  await remove('Delete');
  await readOutcome(/deleted successfully/);
  expect(screen.queryByTestId('plannedSessionCard')).toBeNull();
  expect(planned()).toEqual([]);
});
