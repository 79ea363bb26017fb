import { waitFor } from '@testing-library/react-native';
import { createAppStore } from '@/app/createAppStore';
import {
  CALENDAR_SCHEDULE_SESSIONS,
  DAY_CARDS,
  DELETE_PLANNED_SESSION,
  DELETE_SYNCED_SESSION,
  SESSION_DETAILS,
} from '@/core/api/endpoints';
import { ConnectivityManager } from '@/core/connectivity/ConnectivityManager';
import { changeCurrentSession } from '@/core/session/session';
import { getToday, MILLIS_IN_DAY, MILLIS_IN_WEEK } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { answerDialog } from '@/platform/memory/systemDialog';
import { coach, player } from '../../local-server/data/accounts';
import { planOf } from '../../local-server/season/Plan';
import { sessionsOf } from '../../local-server/season/Sessions';
import { startObservedServer } from '../../local-server/startObservedServer';
import { TOGGLE_SESSION_DAY, typesBySquadOn } from './calendarSlice';
import { loadCardsForDay, loadCardsOfPage, loadSessionDaysInTimeFrame, markDayAsSelected } from './days';
import { deletePlannedSession, deleteSession } from './deleteSession';
import { RenderBatchQueue } from './loading/RenderBatchQueue';
import { getNextMatchDay } from './nextMatchDay';
import { PERSONAL_SQUAD_ID, SessionTypes } from './SessionTypes';
import { savePlannedSessionDays } from './schedule/savePlannedSessionDays';

const { playerId } = player;
const { plannedTraining } = SessionTypes;

let server: Awaited<ReturnType<typeof startObservedServer>>;
let store: ReturnType<typeof createAppStore>;
let today: number;

beforeEach(async () => {
  server = await startObservedServer();
  changeCurrentSession(server.state.newToken(player));
  store = createAppStore();
  store.dispatch(SET_USER_DATA({ userId: player.userId, playerId }));
  today = getToday();
});

afterEach(async () => {
  changeCurrentSession(null);
  await server.close();
});

const calendar = () => store.getState().calendar;

test('the cards of the selected day appear at once, those of other days a little later', async () => {
  store.dispatch(markDayAsSelected(today));
  const days = [-1, 0, 1].map((offset) => today + offset * MILLIS_IN_DAY);
  const loads = days.map((day) => store.dispatch(loadCardsForDay(playerId, day)));
  await loads[1];
  expect(Object.keys(calendar().dayCards)).toContain(String(today));
  expect(await Promise.all(loads)).toEqual([true, true, true]);
  expect(Object.keys(calendar().dayCards).map(Number).sort()).toEqual(days);
});

test('pages that load together share one request, and each day can then be opened without a network', async () => {
  const days = [0, 1, -1, 2, -2].map((offset) => today + offset * MILLIS_IN_DAY);
  const load = (...some: number[]) =>
    Promise.all(some.map((day) => store.dispatch(loadCardsOfPage(playerId, day))));
  const requests = () => server.received.filter(({ path }) => path.startsWith('daycards/'));
  expect(await load(...days)).toEqual(days.map(() => true));
  expect(requests()).toHaveLength(1);
  expect(Object.keys(calendar().dayCards)).toHaveLength(days.length);

  store = createAppStore();
  ConnectivityManager.getInstance().setNoInternet();
  expect(await load(today, today + MILLIS_IN_DAY)).toEqual([true, true]);
  expect(requests()).toHaveLength(1);
  ConnectivityManager.getInstance().setHasInternet();
});

test('items that arrive close together form one batch, but never with those of another sign-in', async () => {
  jest.useFakeTimers();
  const queue = new RenderBatchQueue<number>(100);
  const [first, second] = [new AbortController().signal, new AbortController().signal];
  const batches: number[][] = [];
  const push = (session: AbortSignal, item: number) =>
    queue.push(session, item, (items) => batches.push(items));
  push(first, 1);
  await jest.advanceTimersByTimeAsync(90);
  push(first, 2);
  push(second, 3);
  await jest.advanceTimersByTimeAsync(10);
  expect(batches).toEqual([[1, 2]]);
  push(first, 4);
  await jest.advanceTimersByTimeAsync(100);
  expect(batches).toEqual([[1, 2], [3], [4]]);
  jest.useRealTimers();
});

test('an answer that one player asked for is never stored for the next player', async () => {
  const load = store.dispatch(loadCardsForDay(playerId, today));
  const path = DAY_CARDS({ playerId, dayStartUnixTimestamp: today / 1000 });
  await waitFor(() => expect(server.requestsTo(path)).toHaveLength(1));
  await new Promise((resolve) => setTimeout(resolve, 100));
  changeCurrentSession('9:someone-else');
  await load;
  expect(calendar().dayCards).toEqual({});
});

test('a plan stays unsaved until the server has it, and saving it keeps the plans of unloaded days', async () => {
  const planned = () =>
    planOf(server.state, playerId).between(today + MILLIS_IN_DAY, Number.POSITIVE_INFINITY);
  const before = planned();
  const farDay = today + 60 * MILLIS_IN_DAY;
  const save = () => store.dispatch(savePlannedSessionDays(playerId));
  const squads = () => typesBySquadOn(calendar(), farDay);
  store.dispatch(
    TOGGLE_SESSION_DAY({ dayStart: farDay, sessionType: plannedTraining, squadId: PERSONAL_SQUAD_ID }),
  );

  const span = { startTimestamp: today / 1000, endTimestamp: farDay / 1000 };
  server.answerNext(CALENDAR_SCHEDULE_SESSIONS(span), 500, 500);
  expect(await save()).toBe(false);
  expect(squads()).toEqual({ [PERSONAL_SQUAD_ID]: [plannedTraining] });
  expect(planned()).toEqual(before);

  server.answerNext(CALENDAR_SCHEDULE_SESSIONS(span), 'lost');
  expect(await save()).toBe(true);
  expect(planned().map(({ day }) => day)).toEqual([...before.map(({ day }) => day), farDay]);
  expect(calendar().unsavedPlans).toEqual({});
  expect(squads()).toEqual({ [PERSONAL_SQUAD_ID]: [plannedTraining] });
});

test('a deleted match does not come back when the app starts without a network', async () => {
  const [planned] = planOf(server.state, playerId).between(today, Number.POSITIVE_INFINITY);
  const day = planned?.day ?? 0;
  const load = () =>
    Promise.all([
      store.dispatch(loadCardsForDay(playerId, day)),
      store.dispatch(loadSessionDaysInTimeFrame(playerId, day - MILLIS_IN_WEEK, day + MILLIS_IN_WEEK)),
    ]);
  expect(await load()).toEqual([true, true]);
  const match = calendar().dayCards[day]?.plannedSessions[0];
  if (!match) throw new Error('Something should be planned');
  expect(await store.dispatch(deletePlannedSession(match))).toBe(true);

  store = createAppStore();
  await server.close();
  expect(await load()).toEqual([false, false]);
  expect(calendar()).toMatchObject({ dayCards: {}, sessionDays: {} });
});

test('deleting a session succeeds if another phone has already deleted it, but not if the server only refuses', async () => {
  const [plan, sessions] = [planOf(server.state, playerId), sessionsOf(server.state)];
  const [planned] = plan.between(today, Number.POSITIVE_INFINITY);
  const [played, teammates] = [player, coach].map((user) => sessions.ofPlayer(user.playerId).at(-1));
  if (!planned || !played || !teammates) throw new Error('The season has no sessions');
  await store.dispatch(loadCardsForDay(playerId, planned.day));
  const [match] = calendar().dayCards[planned.day]?.plannedSessions ?? [];
  if (!match) throw new Error('The day has no match');
  const isDeleted = async (deletion: ReturnType<typeof deleteSession>) => {
    const result = await store.dispatch(deletion);
    answerDialog('OK');
    return result;
  };
  const remove = async () => [
    await isDeleted(deletePlannedSession(match)),
    await isDeleted(deleteSession(played.sessionId, played.startedAt)),
  ];

  // A load balancer answers 404 to everything while the server restarts.
  server.answerNext(DELETE_PLANNED_SESSION(match), 404);
  server.answerNext(DELETE_SYNCED_SESSION(played), 404);
  server.answerNext(SESSION_DETAILS(played), 404);
  expect(await remove()).toEqual([false, false]);
  expect(await isDeleted(deleteSession(teammates.sessionId, teammates.startedAt))).toBe(false);

  plan.delete(planned);
  sessions.delete(played);
  expect(await remove()).toEqual([true, true]);
  expect(calendar().dayCards[planned.day]?.plannedSessions).toEqual([]);
});

test("a plan is not sent while one of its days can't be read, but the readable days are shown", async () => {
  interface Days {
    sessionDays: { squadIdsWithTypes?: unknown }[];
  }
  const [lastPlanned = 0] = planOf(server.state, playerId)
    .between(today + MILLIS_IN_DAY, Number.POSITIVE_INFINITY)
    .map(({ day }) => day)
    .reverse();
  const plan = {
    dayStart: lastPlanned + MILLIS_IN_DAY,
    sessionType: plannedTraining,
    squadId: PERSONAL_SQUAD_ID,
  };
  store.dispatch(TOGGLE_SESSION_DAY(plan));
  const damages: ((days: Days['sessionDays']) => unknown)[] = [
    ([_first, ...others]) => [null, ...others],
    ([first, ...others]) => [{ ...first, squadIdsWithTypes: 'damaged' }, ...others],
    (days) => days.map(() => null),
  ];
  for (const damage of damages) {
    server.editAnswers<Days>('calendar/', (answer) => ({
      ...answer,
      sessionDays: damage(answer.sessionDays),
    }));
    expect(await store.dispatch(savePlannedSessionDays(playerId))).toBe(false);
    server.answerNormally();
    expect(typesBySquadOn(calendar(), plan.dayStart)).toEqual({ [PERSONAL_SQUAD_ID]: [plannedTraining] });
  }
  expect(server.received.filter(({ method }) => method === 'PUT')).toEqual([]);
  expect(calendar().sessionDays[lastPlanned]).toBeDefined();
  expect(await store.dispatch(savePlannedSessionDays(playerId))).toBe(true);
});

test.each([
  ['has no list of days yet', undefined],
  ['gives no type for a session that was not set up yet', '-2:'],
])('the first plan is sent even if the server %s', async (_, squadIdsWithTypes) => {
  const newcomer = { ...player, userId: 4902, playerId: 5902, email: 'lena@runvik.example' };
  changeCurrentSession(server.state.newToken(server.state.addAccount(newcomer)));
  const sessionDays = squadIdsWithTypes && [{ dayStart: today / 1000, squadIdsWithTypes }];
  server.editAnswers('calendar/', () => ({ sessionDays }));
  store.dispatch(
    TOGGLE_SESSION_DAY({ dayStart: today, sessionType: plannedTraining, squadId: PERSONAL_SQUAD_ID }),
  );
  expect(await store.dispatch(savePlannedSessionDays(newcomer.playerId))).toBe(true);
  expect(planOf(server.state, newcomer.playerId).between(today, today)).toHaveLength(1);
});

test('a plan stays when an answer has no list of days, or a message instead of it', async () => {
  const planned = () => planOf(server.state, playerId).between(today, Number.POSITIVE_INFINITY);
  const before = planned();
  const newDay = Math.max(...before.map(({ day }) => day)) + MILLIS_IN_DAY;
  await store.dispatch(loadSessionDaysInTimeFrame(playerId, today, newDay));
  store.dispatch(
    TOGGLE_SESSION_DAY({ dayStart: newDay, sessionType: plannedTraining, squadId: PERSONAL_SQUAD_ID }),
  );
  server.editAnswers('calendar/', () => ({ message: 'server.error.unavailable' }));
  expect(await store.dispatch(savePlannedSessionDays(playerId))).toBe(false);
  expect(planned()).toEqual(before);

  server.editAnswers('calendar/', () => ({}));
  expect(await store.dispatch(savePlannedSessionDays(playerId))).toBe(true);
  expect(planned().map(({ day }) => day)).toEqual([...before.map(({ day }) => day), newDay]);
});

test("a message instead of a day's cards or the next plans leaves the loaded ones unchanged", async () => {
  const [planned] = planOf(server.state, playerId).between(today, Number.POSITIVE_INFINITY);
  const day = planned?.day ?? 0;
  const load = () =>
    Promise.all([store.dispatch(loadCardsForDay(playerId, day)), store.dispatch(getNextMatchDay(playerId))]);
  expect(await load()).toEqual([true, true]);
  const known = calendar();
  server.editAnswers('daycards/', () => ({ message: 'server.error.unavailable' }));
  expect(await load()).toEqual([false, false]);
  expect(calendar()).toBe(known);
});
