import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { createAppStore } from '@/app/createAppStore';
import {
  ADD_DAY_CARDS_TO_CALENDAR,
  ADD_SESSION_DAYS_TO_CALENDAR,
  PLANNED_SESSION_DELETE_SUCCESS,
  SHOW_NEXT_MATCH_DAY,
} from '@/calendar/calendarSlice';
import { dayCardsOf, NextMatchDays } from '@/calendar/DayCards';
import { sessionDaysBetween } from '@/calendar/SessionDay';
import { parseData } from '@/core/data/parseData';
import { SportIds } from '@/core/reference/sports';
import { getToday, MILLIS_IN_DAY } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { PROFILE_RECEIVED } from '@/profile/profileSlice';
import { LATEST_SESSION_RECEIVED } from '@/sessions/latest/latestSessionActions';
import { DayPage } from './DayPage';

const today = getToday();

const planned = { plannedSessionId: 1, time: today / 1000, sessionType: '0' };
const uploaded = { sessionId: 7, startTime: today, sessionType: 0, title: 'Rondo', hasBeenSetUp: 0 };

const show = (day: number, answer?: object, store = createAppStore()) => {
  const tryAgain = jest.fn();
  const cards = answer && parseData(dayCardsOf(day), answer);
  if (cards) {
    store.dispatch(ADD_DAY_CARDS_TO_CALENDAR([cards]));
  }
  render(
    <Provider store={store}>
      <DayPage day={day} load={{ status: 'failed', tryAgain }} selectedSessionId={undefined} />
    </Provider>,
  );
  return tryAgain;
};

test('a day that failed to load offers to try again, unless the app already has its sessions', () => {
  const tryAgain = show(today);
  fireEvent.press(screen.getByText(/try again/i));
  expect(tryAgain).toHaveBeenCalled();
  show(today, { plannedSessions: [planned] });
  screen.getByText('Training Day');
  expect(screen.queryByText(/try again/i)).toBeNull();
});

test('a day with a workout of an unknown plan does not count as empty', async () => {
  const workout = { trainingPlanWorkoutID: 3, vendorTrainingPlanID: 11, vendorWorkoutID: 21 };
  show(today, { trainingPlanWorkouts: [workout] });
  await screen.findByText(/try again/i);
});

test.each([
  ['Match Day', 1, /match day/],
  ['Training Day', 0, /training day/],
])("a squad's planned session is shown as a %s", (title, sessionType, text) => {
  show(today, { squadSessions: [{ ...planned, sessionType, squadId: 3 }] });
  screen.getByText(title);
  screen.getByText(text);
});

test("a squad's match shows its score", () => {
  const match = { squadId: 415, startTime: today, sessionType: 1, title: 'vs. Port Vaska', hasBeenSetUp: 1 };
  show(today, { squadCards: [{ ...match, ourGoals: 2, theirGoals: 0 }] });
  screen.getByText('2 - 0');
});

test('played sessions hide the planned ones of the same day', () => {
  show(today, { cards: [uploaded], plannedSessions: [planned] });
  screen.getByText('Uncategorised');
  expect(screen.queryByText('Training Day')).toBeNull();
});

test('an empty day invites the player to plan, unless the day has passed', () => {
  show(today + MILLIS_IN_DAY, { squadCards: [{ squadId: 415, startTime: today, hasBeenSetUp: 0 }] });
  screen.getByText('Add Sessions');
  show(today - MILLIS_IN_DAY, {});
  expect(screen.queryByText('Add Sessions')).toBeNull();
  screen.getByText('No sessions to show');
});

test("the countdown ends at the player's own next match, even if later matches are loaded too", () => {
  const inDays = (days: number) => today + days * MILLIS_IN_DAY;
  const store = createAppStore();
  const match = { plannedSessionId: 2, time: inDays(5) / 1000, sessionType: '1' };
  const days = [
    { dayStart: inDays(2) / 1000, squadIdsWithTypes: '415:3' },
    { dayStart: inDays(5) / 1000, squadIdsWithTypes: '-2:3' },
  ];
  const loaded = parseData(sessionDaysBetween(today, inDays(10)), { sessionDays: days });
  const later = parseData(NextMatchDays, { game: [{ ...match, time: inDays(19) / 1000 }] });
  if (!loaded || !later) throw new Error('Refused');
  store.dispatch(ADD_SESSION_DAYS_TO_CALENDAR([loaded]));
  store.dispatch(SHOW_NEXT_MATCH_DAY({ ...later, from: inDays(15), today }));

  show(today, { plannedSessions: [planned] }, store);
  screen.getByText('Match Day -5');
  show(today, {}, store);
  screen.getByText(/^5 days until the big match/);

  const [deleted] = parseData(NextMatchDays, { game: [match] })?.game ?? [];
  if (!deleted) throw new Error('Refused');
  act(() => {
    store.dispatch(PLANNED_SESSION_DELETE_SUCCESS(deleted));
  });
  screen.getByText(/^19 days until the big match/);
  show(today, { plannedSessions: [planned] }, store);
  screen.getByText('Match Day -19');
});

test('players are asked for a schedule only once the app knows that they have nothing planned', async () => {
  const store = createAppStore();
  const session = { sessionId: 7, startTime: today, metrics: [] };
  store.dispatch(SET_USER_DATA({ isKinetagUser: true }));
  store.dispatch(PROFILE_RECEIVED({ sportID: SportIds.soccer, isPrivate: false }));
  store.dispatch(
    LATEST_SESSION_RECEIVED({ latestSession: session, hasUserAnySessions: true, squadDayCards: [] }),
  );
  show(today, { cards: [{ ...uploaded, hasBeenSetUp: 1 }] }, store);
  const none = { game: [], training: [], today };
  for (const [from, isAsked] of [
    [today + MILLIS_IN_DAY, false],
    [today, true],
  ] as const) {
    await act(async () => store.dispatch(SHOW_NEXT_MATCH_DAY({ ...none, from })));
    expect(screen.queryByText("What's your schedule?") !== null).toBe(isAsked);
  }
});
