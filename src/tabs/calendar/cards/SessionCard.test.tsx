import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { loadCardsForDay, markDayAsSelected } from '@/calendar/days';
import { SessionTypes } from '@/calendar/SessionTypes';
import { announceChange } from '@/core/api/changes/change';
import { DELETE_SYNCED_SESSION } from '@/core/api/endpoints';
import { getSubPositions } from '@/core/reference/loadReferenceLists';
import { SportIds } from '@/core/reference/sports';
import { changeCurrentSession } from '@/core/session/session';
import { useAppSelector } from '@/core/store/hooks';
import { dayRange, timestampToDayStart } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { PROFILE_RECEIVED } from '@/profile/profileSlice';
import { getLatestSession } from '@/sessions/latest/latestSession';
import { player } from '../../../../local-server/data/accounts';
import { sessionsOf } from '../../../../local-server/season/Sessions';
import { startObservedServer } from '../../../../local-server/startObservedServer';
import { refreshOnServerChanges } from '../../../../scripts/jest/refreshOnServerChanges';
import { SessionCard } from './SessionCard';

const { userId, playerId } = player;

const match = {
  sessionId: 7,
  startTime: 0,
  hasBeenSetUp: true,
  isBenchmark: false,
  uploadedInTime: true,
  hasProMatch: false,
  sessionType: SessionTypes.game,
};

const Day = ({ day }: { day: number }) => {
  const session = useAppSelector(({ calendar }) => calendar.dayCards[day]?.cards[0]);
  return session && <SessionCard session={session} />;
};

test('a session that was just set up is not offered for set-up while its day is loaded again', async () => {
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  const unsubscribe = refreshOnServerChanges(store);
  const played = sessionsOf(server.state).ofPlayer(playerId).at(-1);
  if (!played) throw new Error('The season has no session');
  played.isSetUp = false;
  const day = timestampToDayStart(played.startedAt);
  await store.dispatch(loadCardsForDay(playerId, day));
  render(
    <Provider store={store}>
      <Day day={day} />
    </Provider>,
  );
  screen.getByText('ADD DETAILS');
  played.isSetUp = true;
  await act(() =>
    store.dispatch(announceChange({ subject: 'sessions', ...dayRange(day), sessionId: played.sessionId })),
  );
  expect(screen.queryByText('ADD DETAILS')).toBeNull();
  await screen.findByText('DETAILS');
  unsubscribe();
  changeCurrentSession(null);
  await server.close();
});

test.each([
  ['the latest session', -1, true],
  ['the latest session, which has no details yet', -1, false],
  ['an earlier one', -2, true],
])('neither home nor the squad shows a deleted session: %s', async (_case, place, isSetUp) => {
  const server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId, playerId }));
  const unsubscribe = refreshOnServerChanges(store);
  const played = sessionsOf(server.state).ofPlayer(playerId).at(place);
  if (!played) throw new Error('The season has no session');
  played.isSetUp = isSetUp;
  const day = timestampToDayStart(played.startedAt);
  store.dispatch(markDayAsSelected(day));
  await store.dispatch(getLatestSession(playerId));
  await store.dispatch(loadCardsForDay(playerId, day));
  const session = store.getState().calendar.dayCards[day]?.cards[0];
  if (!session) throw new Error('The day has no card');
  const squadCards = () => store.getState().calendar.dayCards[day]?.squadDayCards;
  const before = squadCards();
  render(
    <Provider store={store}>
      <SessionCard session={session} />
    </Provider>,
  );

  const remove = async () => {
    fireEvent.press(await screen.findByLabelText(/^More options/));
    answerDialog('Delete session');
    answerDialog('Delete');
  };
  server.answerNext(DELETE_SYNCED_SESSION(session), 500, 500);
  await remove();
  await waitFor(() => expect(shownDialog()?.message).toBe('An error occurred'));
  answerDialog('OK');
  expect(store.getState().calendar.dayCards[day]?.cards).toHaveLength(1);

  server.answerNext(DELETE_SYNCED_SESSION(session), 'lost');
  await remove();
  await waitFor(() => expect(shownDialog()?.message).toBe('Session deleted successfully.'));
  answerDialog('OK');
  expect(store.getState().calendar.dayCards[day]?.cards).toHaveLength(0);
  const latest = sessionsOf(server.state).ofPlayer(playerId).at(-1);
  await waitFor(() =>
    expect(store.getState().home.latestSession.latestSession?.sessionId).toBe(latest?.sessionId),
  );
  await waitFor(() => expect(squadCards()).not.toEqual(before));
  unsubscribe();

  played.isSetUp = true;
  changeCurrentSession(null);
  await server.close();
});

test.each([
  ['a match like that of a professional', true, SportIds.soccer, true],
  ['any other match', false, SportIds.soccer, false],
  ['a match of a player of another sport', true, SportIds.rugby, false],
])('only a pro-like soccer match offers a comparison: %s', (_which, hasProMatch, sportID, isOffered) => {
  const store = createAppStore();
  store.dispatch(PROFILE_RECEIVED({ sportID, isPrivate: false }));
  render(
    <Provider store={store}>
      <SessionCard session={{ ...match, hasProMatch }} />
    </Provider>,
  );
  expect(screen.queryByText('You matched with a pro!') !== null).toBe(isOffered);
});

test("a match's card shows the player's position only if the match's sport has it", async () => {
  const server = await startObservedServer();
  const store = createAppStore();
  await store.dispatch(getSubPositions());
  const flyHalf = store
    .getState()
    .position.subPositions.find(({ subPosition }) => subPosition === 'Fly Half');
  const show = (sportID: number) =>
    render(
      <Provider store={store}>
        <SessionCard session={{ ...match, subPositionId: flyHalf?.subPositionId, sportID }} />
      </Provider>,
    );
  show(SportIds.rugby);
  screen.getByText('Fly Half Game');
  screen.unmount();
  show(SportIds.tennis);
  await waitFor(() => expect(screen.queryByText('Fly Half Game')).toBeNull());
  await act(() => server.close());
});
