import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { ADD_DAY_CARDS_TO_CALENDAR } from '@/calendar/calendarSlice';
import { DaySessionCard } from '@/calendar/DayCards';
import { parseData } from '@/core/data/parseData';
import { changeCurrentSession } from '@/core/session/session';
import { useAppSelector } from '@/core/store/hooks';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { player } from '../../../local-server/data/accounts';
import { sessionsOf } from '../../../local-server/season/Sessions';
import { startTestServer } from '../../../local-server/startTestServer';
import { RecoveryCard } from './RecoveryCard';

/** Draws the tip from the day's cards, as the calendar does. */
const TipOfDay = () => {
  const card = useAppSelector(({ calendar }) => calendar.dayCards[0]?.cards[0]);
  const [tip] = card?.adviceCards ?? [];
  return tip?.cardType === 1 && <RecoveryCard tip={tip} sessionId={card?.sessionId} />;
};

test('a second tap on a thumb sends the rating again only if it was not saved, and the day keeps a saved rating', async () => {
  const ratings: unknown[] = [];
  let isFailing = true;
  const { server, state } = await startTestServer((prepared) => {
    prepared.addHook('preHandler', async ({ url, body }, reply) => {
      if (url.endsWith('/rating')) {
        ratings.push(body);
        if (isFailing) await reply.status(500).send({});
      }
    });
  });
  changeCurrentSession(state.newToken(player));
  const store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: player.userId, playerId: player.playerId }));
  const sessionId = sessionsOf(state).ofPlayer(player.playerId).at(-1)?.sessionId ?? 0;
  const card = parseData(DaySessionCard, {
    sessionId,
    startTime: 0,
    adviceCards: [{ cardType: 1, title: 'Sleep' }],
  });
  const day = { plannedSessions: [], squadDayCards: [], squadPlannedSessions: [], trainingPlanWorkouts: [] };
  store.dispatch(ADD_DAY_CARDS_TO_CALENDAR([{ dayStart: 0, bundle: { ...day, cards: card ? [card] : [] } }]));
  const openDay = () =>
    render(
      <Provider store={store}>
        <TipOfDay />
      </Provider>,
    );
  const { unmount } = openDay();
  const tap = async (thumb: string, sentRatings: number) => {
    fireEvent.press(screen.getByLabelText(thumb));
    await waitFor(() => expect(ratings).toHaveLength(sentRatings));
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  };
  const up = 'This was helpful!';
  const down = 'This was not helpful!';

  await tap(up, 1);
  await tap(up, 2);
  isFailing = false;
  await tap(up, 3);
  await tap(up, 3);
  unmount();
  openDay();
  screen.getByText(up);
  // A card that was opened again does not know whether its rating was sent, so the first tap sends it.
  await tap(up, 4);
  await tap(down, 5);
  screen.getByText(down);
  expect(ratings).toEqual([
    { thumbsUp: true, isRatingChange: false },
    { thumbsUp: true, isRatingChange: false },
    { thumbsUp: true, isRatingChange: false },
    { thumbsUp: true, isRatingChange: false },
    { thumbsUp: false, isRatingChange: true },
  ]);
  changeCurrentSession(null);
  await server.close();
});
