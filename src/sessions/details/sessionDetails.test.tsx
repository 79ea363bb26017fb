import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import { loadCardsForDay } from '@/calendar/days';
import { announceChange } from '@/core/api/changes/change';
import {
  SESSION_DETAILS,
  SESSION_DETAILS_CARDS,
  SESSION_FIVE_MIN,
  SESSION_HEATMAP,
  SESSION_STATS_DISTANCE,
} from '@/core/api/endpoints';
import { HEATMAP_X_RES, HEATMAP_Y_RES } from '@/core/config/AppConfig';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { SportIds } from '@/core/reference/sports';
import { setApiBaseUrl } from '@/core/serverAddress/baseUrl';
import { changeCurrentSession } from '@/core/session/session';
import { timestampToDayStart } from '@/core/time/time';
import { answerDialog, shownDialog } from '@/platform/memory/systemDialog';
import { player } from '../../../local-server/data/accounts';
import { sessionsOf } from '../../../local-server/season/Sessions';
import { startObservedServer } from '../../../local-server/startObservedServer';
import { UNREACHABLE_SERVER } from '../../../scripts/jest/unreachableServer';
import { loadHeatmap, loadSessionMetaDetails } from './loadSessionDetails';
import { SessionCards } from './SessionCards';
import { SESSION_DETAILS_OPENED } from './sessionDetailsSlice';
import { showSessionOptions } from './showSessionOptions';
import { useSessionDetails } from './useSessionDetails';

const { playerId } = player;

let server: Awaited<ReturnType<typeof startObservedServer>>;

beforeEach(async () => {
  server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

const lastSessions = () => {
  const sessions = sessionsOf(server.state).ofPlayer(playerId).reverse();
  const [match, otherMatch] = sessions.filter(({ setUp }) => setUp.isMatch);
  return { match: match?.sessionId ?? 0, otherMatch: otherMatch?.sessionId ?? 0 };
};

const Details = ({ sessionId }: { sessionId: number }) => (
  <SessionCards
    {...useSessionDetails(playerId, sessionId)}
    metricId="distance"
    isShareable
    animatedCards={[]}
  />
);

const draw = (sessionId: number, store = createAppStore()) => (
  <Provider store={store}>
    <Details sessionId={sessionId} />
  </Provider>
);

const heatOf = (sessionId: number) =>
  `${SESSION_HEATMAP({ sessionId })}?xRes=${HEATMAP_X_RES}&yRes=${HEATMAP_Y_RES}`;

test('a card whose request failed offers to try again, and shows nothing of the previous session', async () => {
  const { match, otherMatch } = lastSessions();
  const store = createAppStore();
  // A damaged point must not remove the others.
  interface Halves {
    firstHalf: { heatmap: { data: unknown[] } };
  }
  server.editAnswers<Halves>(SESSION_HEATMAP({ sessionId: match }), ({ firstHalf, ...others }) => ({
    ...others,
    firstHalf: { ...firstHalf, heatmap: { data: [null, ...firstHalf.heatmap.data] } },
  }));
  const heatPictures = () => JSON.stringify(screen.toJSON()).match(/data:image\/png/g)?.length;
  const { rerender } = render(draw(match, store));
  await waitFor(() => expect(heatPictures()).toBe(2));
  // The game format that the target is for.
  await screen.findByText(/a-side/i);

  server.answerNext(heatOf(otherMatch), 500);
  server.answerNext(SESSION_FIVE_MIN({ sessionId: otherMatch }), 'page');
  server.answerNext(SESSION_DETAILS_CARDS({ playerId, sessionId: otherMatch }), 500);
  rerender(draw(otherMatch, store));
  await waitFor(() => expect(screen.getAllByText('Try again')).toHaveLength(4));
  expect(screen.queryByLabelText('First Half')).toBeNull();
  expect(screen.queryByText('Highest 5 mins')).toBeNull();

  for (const button of screen.getAllByText('Try again')) {
    fireEvent.press(button);
  }
  await waitFor(() => expect(heatPictures()).toBe(2));
  await screen.findByText('Highest 5 mins');
  expect(screen.queryByText('Try again')).toBeNull();
});

test('an answer that comes after the next session was opened is dropped', async () => {
  const { match, otherMatch } = lastSessions();
  const { dispatch, getState } = createAppStore();
  dispatch(SESSION_DETAILS_OPENED(match));
  const late = dispatch(loadHeatmap(match));
  dispatch(SESSION_DETAILS_OPENED(otherMatch));
  await late;
  expect(getState().sessionDetails.heatMapData).toBeUndefined();
  await dispatch(loadHeatmap(otherMatch));
  expect(getState().sessionDetails.heatMapData).toBeDefined();
});

test('a session that was looked at before opens again without a network', async () => {
  const { match, otherMatch } = lastSessions();
  const { dispatch, getState } = createAppStore();
  const open = (sessionId: number) => {
    dispatch(SESSION_DETAILS_OPENED(sessionId));
    return dispatch(loadHeatmap(sessionId));
  };
  await open(match);
  await open(otherMatch);
  // A load balancer may answer 404 for a moment, although the session still exists.
  server.answerNext(SESSION_DETAILS({ sessionId: match }), 404);
  expect(await dispatch(loadSessionMetaDetails(match))).toBeNull();
  const network = ConnectivityManager.getInstance();
  network.setNoInternet();
  setApiBaseUrl(UNREACHABLE_SERVER);
  await open(match);
  expect(getState().sessionDetails.heatMapData).toBeDefined();
  // After a failed change, the server may still have the old data, so the stored answers stay.
  await dispatch(announceChange({ subject: 'sessions', sessionId: match }, false));
  expect(await open(match)).toBe(true);
  await dispatch(announceChange({ subject: 'sessions', sessionId: match }));
  expect([await open(match), await open(otherMatch)]).toEqual([false, true]);
  network.setHasInternet();
  network.removeConnectivityEventsIfNeeded();
});

test('a metric without any values shows only its map', async () => {
  const { match } = lastSessions();
  server.editAnswers(SESSION_DETAILS_CARDS({ playerId, sessionId: match }), (cards: object) => ({
    ...cards,
    metricCards: [],
    comparisonCards: null,
  }));
  render(draw(match));
  await screen.findByText('Heatmap');
  await waitFor(() => expect(screen.queryByText('5-Min Breakdown')).toBeNull());
  screen.unmount();
});

test.each([
  ['with professionals in soccer', SportIds.soccer, 'You,Km,Target,Km,Pro,Km'],
  ['with the target alone in another sport', SportIds.rugby, 'You,Km,Target,Km'],
])('a match is compared %s, and each figure has its unit', async (_with, sportID, compared) => {
  const { match } = lastSessions();
  server.editAnswers(SESSION_DETAILS({ sessionId: match }), (record: object) => ({ ...record, sportID }));
  render(draw(match));
  const texts = () =>
    screen.getAllByText(/^(Match PB|Match Avg|You|Target|Pro|Km)$/).map(({ props }) => props.children);
  // The figures and the sport come with answers of their own.
  await waitFor(() => {
    expect(texts().join()).toContain(`Target,Km,Match PB,Km,Match Avg,Km,${compared}`);
    expect(texts().includes('Pro')).toBe(sportID === SportIds.soccer);
  });
  screen.unmount();
});

test('a metric without a series has an empty chart', async () => {
  const { match } = lastSessions();
  server.editAnswers(SESSION_FIVE_MIN({ sessionId: match }), () => []);
  render(draw(match));
  await screen.findByText('Highest 5 mins');
  expect(screen.queryByText('Try again')).toBeNull();
  screen.unmount();
});

test('a metric with damaged figures offers to load them again', async () => {
  const { match } = lastSessions();
  const withoutFirst = ([_distance, ...others]: unknown[]) => [null, ...others];
  server.editAnswers<{ metricCards: unknown[] }>(
    SESSION_DETAILS_CARDS({ playerId, sessionId: match }),
    ({ metricCards, ...others }) => ({ ...others, metricCards: withoutFirst(metricCards) }),
  );
  server.editAnswers(SESSION_FIVE_MIN({ sessionId: match }), withoutFirst);
  render(draw(match));
  await waitFor(() => expect(screen.getAllByText('Try again')).toHaveLength(2));
  expect(screen.queryByText('Highest 5 mins')).toBeNull();
  screen.unmount();
});

test.each<[string, string[], string[]]>([
  ['who left at half-time', ['firstHalf', 'all'], ['First Half', '4.9', 'Second Half', '–']],
  ['whose halves are not known', ['all'], ['All', '9.6']],
])('a player %s sees only the figures that exist', async (_who, known, expected) => {
  const { match } = lastSessions();
  const figures = { firstHalf: 4.9, all: 9.6 };
  server.editAnswers(SESSION_STATS_DISTANCE({ sessionId: match }), () =>
    Object.fromEntries(
      Object.entries(figures)
        .filter(([split]) => known.includes(split))
        .map(([split, activityDistance]) => [split, { activityDistance }]),
    ),
  );
  render(draw(match));
  await screen.findByText(expected[0] ?? '');
  const shown = screen.getAllByText(/^(First Half|Second Half|All|–|4\.9|9\.6)$/);
  expect(shown.map(({ props }) => props.children)).toEqual(expected);
  screen.unmount();
});

test.each([
  // A morning in New Zealand, when it is still the day before in UTC.
  ['if the player is far from Greenwich', (day: number) => ({ startTime: day / 1000 - 3600 })],
  ['if the server sends no local time', () => ({ sessionTimestampStart: undefined })],
])('a session deleted on its details screen leaves the calendar, even %s', async (_where, timesOn) => {
  const played = sessionsOf(server.state).ofPlayer(playerId).at(-1);
  if (!played) throw new Error('The season has no session');
  const { sessionId } = played;
  const day = timestampToDayStart(played.startedAt);
  server.editAnswers<object>(SESSION_DETAILS({ sessionId }), (record) => ({ ...record, ...timesOn(day) }));
  const { dispatch, getState } = createAppStore();
  await dispatch(loadCardsForDay(playerId, day));
  dispatch(SESSION_DETAILS_OPENED(sessionId));
  await dispatch(loadSessionMetaDetails(sessionId));
  dispatch(showSessionOptions(sessionId, 'distance'));
  answerDialog('Delete session');
  answerDialog('Delete');
  await waitFor(() => expect(shownDialog()?.message).toBe('Session deleted successfully.'));
  answerDialog('OK');
  expect(getState().calendar.dayCards[day]?.cards).toHaveLength(0);
});
