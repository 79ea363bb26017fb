import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { DayCardsOfDate, dayCardsOf, NextMatchDays } from '@/calendar/DayCards';
import { SessionDaysAnswer } from '@/calendar/SessionDay';
import {
  BENCHMARKS,
  CALENDAR_SCHEDULE_SESSIONS,
  CALENDAR_SESSION_DAYS,
  DAY_CARDS,
  DAY_CARDS_BATCH,
  DAY_CARDS_RANGE,
  DELETE_PLANNED_SESSION,
  DELETE_SYNCED_SESSION,
  GET_LATEST_TREND_DATA,
  GET_PERSONAL_BEST,
  GET_PROFILE,
  GET_TREND_DATA,
  GET_UNSET_SESSIONS,
  GET_USER_METRICS,
  LEADERBOARD_FILTERS,
  LEADERBOARD_PRIVACY,
  LEADERBOARD_TOP_RANKS,
  LEADERBOARDS,
  NEXT_MATCH_DAY,
  NOTABLE_BENCHMARKS,
  PITCH,
  SAVE_PLANNED_SESSION_DETAILS,
  SESSION_CARDS,
  SESSION_DETAILS,
  SESSION_DETAILS_CARDS,
  SESSION_FIVE_MIN,
  SESSION_HEATMAP,
  SESSION_LATEST,
  SESSION_POSITIONAL,
  SESSION_POWER_MAP,
  SESSION_PROCOMPARE,
  SESSION_STATS_DISTANCE,
  UPDATE_PROFILE,
  UPDATE_USER_METRICS,
} from '@/core/api/endpoints';
import { UnitTable } from '@/core/reference/UnitTable';
import { BenchmarkRecord, NotableBenchmarks } from '@/leaderboards/benchmarks/BenchmarkRecord';
import { LeaderboardFilters, LeaderboardRecord, Rankings } from '@/leaderboards/LeaderboardRecord';
import { PersonalBests } from '@/profile/PersonalBests';
import { ProfileAnswer } from '@/profile/ProfileAnswer';
import { TrendData } from '@/profile/trends/TrendData';
import { SessionDetailsCards } from '@/sessions/details/SessionDetailsCards';
import { SessionRecord } from '@/sessions/details/SessionRecord';
import {
  FiveMinuteSeries,
  ProComparison,
  SessionHeatmapData,
  SessionPositionalSplits,
  SessionPowerPlays,
  SplitActivityStats,
} from '@/sessions/details/SessionSplits';
import { LatestSessionInfo } from '@/sessions/latest/LatestSessionInfo';
import { SessionCards } from '@/sessions/list/SessionListEntry';
import { createServer } from '../../createServer';
import { coach, demoUser, newAccount, player } from '../../data/accounts';
import { ServerState } from '../../ServerState';
import { syncedSessionsOf } from '../../SyncedSessions';
import { DAY_MS, dayStartOf, MINUTE_MS, wallClock } from '../clock';
import { occasionOf, sessionIdOn } from '../season';

const { playerId } = player;

let state: ServerState;
let server: FastifyInstance;

beforeEach(async () => {
  state = new ServerState();
  server = createServer(state);
  await server.ready();
});

afterEach(() => server.close());

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

const send = async (method: Method, path: string, body?: object, { userId } = player) => {
  const account = state.accounts.find((candidate) => candidate.userId === userId);
  const headers = { appversion: '1', ...(account && { 'x-xsrf-token': state.newToken(account) }) };
  const answer = await server.inject({ method, url: `/api/${path}`, headers, payload: body });
  return { status: answer.statusCode, data: answer.json() };
};

const ask = async <const Schema extends v.GenericSchema>(path: string, schema: Schema) =>
  v.parse(schema, (await send('GET', path)).data);

const heatmapOf = (sessionId: number) => `${SESSION_HEATMAP({ sessionId })}?xRes=231&yRes=131`;

const today = () => dayStartOf(wallClock());

const latestDayOf = (occasion: string) => {
  let day = today() / DAY_MS - 1;
  while (occasionOf(day) !== occasion) {
    day -= 1;
  }
  return day;
};

const idOf = (occasion: string) => sessionIdOn(playerId, latestDayOf(occasion));

const recordOf = (sessionId: number) => ask(SESSION_DETAILS({ sessionId }), SessionRecord);

const matchSetUp = {
  sessionType: 1,
  pitchId: -1,
  playerId,
  isDirectionPlayUp: null,
  sportID: 1,
  title: '',
};

test('the app finds what it reads in every answer', async () => {
  const sessionId = idOf('match');
  const date = Math.round(wallClock() / 1000);
  const [from, to] = [today() / 1000 - 86_400 * 7, today() / 1000 + 86_400 * 7];
  const around = { paddingUp: 10, paddingDown: 10 };
  const days = { playerId, fromTimestamp: from, toTimestamp: to };
  const range = { playerId, startTimestamp: from, endTimestamp: to };
  const dayStartUnixTimestamp = latestDayOf('match') * 86_400;
  const answers: [string, v.GenericSchema][] = [
    [CALENDAR_SESSION_DAYS(days), SessionDaysAnswer],
    [DAY_CARDS({ playerId, dayStartUnixTimestamp }), dayCardsOf(0)],
    [DAY_CARDS_RANGE(range), v.array(DayCardsOfDate)],
    [NEXT_MATCH_DAY({ playerId, fromTimestamp: today() / 1000 }), NextMatchDays],
    [SESSION_LATEST({ playerId }), LatestSessionInfo],
    [SESSION_DETAILS({ sessionId }), SessionRecord],
    [SESSION_DETAILS_CARDS({ playerId, sessionId }), SessionDetailsCards],
    [SESSION_FIVE_MIN({ sessionId }), v.array(FiveMinuteSeries)],
    [heatmapOf(sessionId), SessionHeatmapData],
    [SESSION_POWER_MAP({ activityId: sessionId }), SessionPowerPlays],
    [SESSION_STATS_DISTANCE({ sessionId }), SplitActivityStats],
    [SESSION_POSITIONAL({ sessionId }), SessionPositionalSplits],
    [SESSION_PROCOMPARE({ sessionId }), ProComparison],
    [GET_PROFILE({ playerId }), ProfileAnswer],
    [GET_PERSONAL_BEST({ playerId }), PersonalBests],
    [GET_USER_METRICS, UnitTable],
    [GET_TREND_DATA({ date, dayFilter: 90, playerId }), TrendData],
    [GET_LATEST_TREND_DATA({ date, sessionType: 1, playerId }), TrendData],
    [LEADERBOARDS(around), v.array(LeaderboardRecord)],
    [LEADERBOARD_TOP_RANKS({ leaderboardId: 25 }), Rankings],
    [LEADERBOARD_FILTERS, LeaderboardFilters],
    [BENCHMARKS, v.array(BenchmarkRecord)],
    [NOTABLE_BENCHMARKS, NotableBenchmarks],
  ];
  for (const [path, schema] of answers) {
    const { status, data } = await send('GET', path);
    const { issues, output } = v.safeParse(schema, data);
    expect([path, status, issues]).toEqual([path, 200, undefined]);
    // The app's readers drop damaged entries, so a damaged answer would lose much of its content here.
    const countObjects = (value: unknown) => JSON.stringify(value).match(/[[{]/g)?.length ?? 0;
    expect([path, countObjects(output) >= countObjects(data) / 2]).toEqual([path, true]);
  }
});

test('a new player gets no sessions, whether the answer contains an empty list or none', async () => {
  const newcomer = newAccount(777, { email: 'new@runvik.example' });
  state.accounts.push(newcomer);
  const answerTo = async (path: string) => (await send('GET', path, undefined, newcomer)).data;
  const latest = v.parse(LatestSessionInfo, await answerTo(SESSION_LATEST(newcomer)));
  expect([latest.latestSession, latest.hasUserAnySessions]).toEqual([undefined, false]);
  expect(v.parse(LatestSessionInfo, { latestSession: {} }).latestSession).toBeUndefined();
  for (const answer of [await answerTo(SESSION_CARDS), {}]) {
    expect(v.parse(SessionCards, answer)).toEqual({ sessionCards: [] });
  }
});

test("a session's summary, halves, five minutes, list entry and map show the same figures", async () => {
  const sessionId = idOf('match');
  const record = await recordOf(sessionId);
  const { metricCards } = await ask(SESSION_DETAILS_CARDS({ playerId, sessionId }), SessionDetailsCards);
  const readingOf = (name: string) => metricCards.find(({ metricName }) => metricName === name)?.value;
  const map = await ask(SESSION_POWER_MAP({ activityId: sessionId }), SessionPowerPlays);
  const statistics = await ask(SESSION_STATS_DISTANCE({ sessionId }), SplitActivityStats);
  const fives = await ask(SESSION_FIVE_MIN({ sessionId }), v.array(FiveMinuteSeries));
  const list = (await send('GET', SESSION_CARDS)).data.sessionCards;
  const entry = list.find((card: { sessionId: number }) => card.sessionId === sessionId);

  const powerPlays = readingOf('powerPlays');
  expect(powerPlays).toBeGreaterThan(8);
  expect(record.sessionPowerPlays).toBe(powerPlays);
  expect(map.powerPlaysData.flatMap((split) => split.powerPlays)).toHaveLength(powerPlays ?? 0);
  expect(entry.metrics[2].value).toBe(powerPlays);
  const sumOf = (data: readonly number[] = []) => data.reduce((sum, value) => sum + value, 0);
  expect(sumOf(fives.find(({ metric }) => metric === 'powerPlays')?.data)).toBeGreaterThanOrEqual(
    powerPlays ?? 0,
  );
  const { firstHalf, secondHalf, all } = statistics;
  expect(Number(firstHalf?.activitySprints) + Number(secondHalf?.activitySprints)).toBe(powerPlays);
  expect(all?.activityDistance).toBe(readingOf('distance'));
  expect(sumOf(fives[0]?.data)).toBeCloseTo(readingOf('distance') ?? 0, 0);

  const heat = await ask(heatmapOf(sessionId), SessionHeatmapData);
  expect(sumOf(heat.firstHalf?.zonal)).toBe(100);
  expect(heat.secondHalf?.heatmap?.data.every(([, , value]) => value > 0)).toBe(true);
});

test('a set-up decides which part of a session counts, a moved pitch changes only its heat map, and both are saved', async () => {
  const sessionId = idOf('match');
  const before = await recordOf(sessionId);
  const heatOf = () => ask(heatmapOf(sessionId), SessionHeatmapData);
  const firstHeat = await heatOf();
  const pitchId = before.pitchId ?? 0;
  const pitch = (await send('GET', PITCH({ pitchId }))).data;
  expect((await send('PUT', PITCH({ pitchId }), pitch)).data).toEqual({ pitchId });
  const moved = (await send('PUT', PITCH({ pitchId }), { ...pitch, x: pitch.x + 20, turn: 100 })).data;
  expect(moved.pitchId).not.toBe(pitchId);

  const request = {
    ...matchSetUp,
    pitchId: moved.pitchId,
    isDirectionPlayUp: 0,
    positionID: 2,
    subPositionId: 6,
    gameFormatId: 1,
    opponentName: 'Tarnbeck Town',
    title: 'vs. Tarnbeck Town',
    ourGoals: '2',
    theirGoals: '0',
    firstHalfStartTime: Number(before.firstHalfStartTime) * 1000,
    firstHalfDuration: 45 * MINUTE_MS,
    secondHalfStartTime: Number(before.secondHalfStartTime) * 1000,
    secondHalfDuration: 45 * MINUTE_MS,
    isUsingGameActivity: true,
  };
  expect((await send('PATCH', SESSION_DETAILS({ sessionId }), request)).status).toBe(200);
  const placed = await recordOf(sessionId);
  expect(placed).toMatchObject({ ourGoals: 2, opponentName: 'Tarnbeck Town', pitchId: moved.pitchId });
  expect(placed.sessionDistanceM).toBe(before.sessionDistanceM);
  expect((await heatOf()).firstHalf).not.toEqual(firstHeat.firstHalf);

  await send('PATCH', SESSION_DETAILS({ sessionId }), { ...request, isUsingGameActivity: false });
  const whole = Number((await recordOf(sessionId)).sessionDistanceM);
  expect(whole).toBeGreaterThan(Number(before.sessionDistanceM) + 900);
  await send('PATCH', SESSION_DETAILS({ sessionId }), { ...request, secondHalfDuration: 0 });
  expect((await recordOf(sessionId)).sessionDistanceM).toBeLessThan(5500);
  expect((await send('PATCH', SESSION_DETAILS({ sessionId }), matchSetUp)).status).toBe(400);
});

test('a personal best is the highest value of all sessions, and is deleted with its session', async () => {
  const bestOf = async () => {
    const { gameMetrics } = await ask(GET_PERSONAL_BEST({ playerId }), PersonalBests);
    return gameMetrics?.find(({ metric }) => metric === 'distance')?.data;
  };
  const best = await bestOf();
  const { sessionCards } = (await send('GET', SESSION_CARDS)).data;
  const holder = sessionCards.find(
    (card: { sessionType: number; metrics: { value: number }[] }) =>
      card.sessionType === 1 && card.metrics[0]?.value === best,
  );
  const cards = await ask(
    SESSION_DETAILS_CARDS({ playerId, sessionId: holder.sessionId }),
    SessionDetailsCards,
  );
  expect(cards.metricCards[0]?.differencePersonalBest).toBeGreaterThanOrEqual(0);

  expect((await send('DELETE', DELETE_SYNCED_SESSION({ sessionId: holder.sessionId }))).status).toBe(200);
  // Another session may have the same distance.
  expect(await bestOf()).toBeLessThanOrEqual(Number(best));
  expect((await send('GET', SESSION_DETAILS({ sessionId: holder.sessionId }))).status).toBe(404);
  expect((await send('GET', SESSION_CARDS)).data.sessionCards).toHaveLength(sessionCards.length - 1);
});

test('an uploaded session lasts as long as its file says, and waits to be set up', async () => {
  const startedAt = Math.floor(Date.now() / MINUTE_MS) * MINUTE_MS;
  const pod = { userId: player.userId, podUuid: 'pod', sessionNumber: 1, startedAt };
  const { sessionId } = syncedSessionsOf(state).add({ ...pod, size: 115 * 35_000 });
  const fromNewerPod = { ...pod, startedAt: startedAt - DAY_MS, sessionNumber: (startedAt - DAY_MS) / 1000 };
  const training = syncedSessionsOf(state).add({ ...fromNewerPod, size: 60 * 36_660 });

  expect((await ask(SESSION_LATEST({ playerId }), LatestSessionInfo)).latestSession).toMatchObject({
    sessionId,
    startTime: wallClock(startedAt),
  });
  const unset = async () => (await send('GET', GET_UNSET_SESSIONS({ playerId }))).data;
  expect(await unset()).toHaveLength(2);
  expect(await recordOf(training.sessionId)).toMatchObject({ sessionType: 0, trainingDuration: 60 });
  const match = await recordOf(sessionId);
  expect(match).toMatchObject({ sessionType: 1, firstHalfDuration: 45, secondHalfDuration: 45 });
  expect(match.pitchId).toBeUndefined();
  // The recording is made up from the minute in which it began, so the exact distance is not known here.
  expect(match.sessionDistanceM).toBeGreaterThan(8000);

  const half = { firstHalfStartTime: Number(match.firstHalfStartTime) * 1000, firstHalfDuration: null };
  await send('PATCH', SESSION_DETAILS({ sessionId }), { ...matchSetUp, title: 'vs. Us', ...half });
  expect(await unset()).toHaveLength(1);
  expect((await recordOf(sessionId)).title).toBe('vs. Us');
});

test('a plan is saved, and the sessions that stay in it keep their details', async () => {
  const next = async () => {
    const path = NEXT_MATCH_DAY({ playerId, fromTimestamp: today() / 1000 });
    return ask(path, NextMatchDays);
  };
  const { game: [match] = [] } = await next();
  expect(match?.gameDetailsAdded).toBe(true);
  const day = match?.time ?? 0;
  const plannedSessionId = match?.plannedSessionId ?? 0;
  const details = { gameFormatId: 2, opponentName: 'Saint Orla', kickOffTime: day / 1000 + 66_600 };
  await send('PATCH', SAVE_PLANNED_SESSION_DETAILS({ plannedSessionId }), details);

  const span = { startTimestamp: today() / 1000, endTimestamp: (day + 30 * DAY_MS) / 1000 };
  const plan = [
    { time: day, sessionType: 1, name: '' },
    { time: day + DAY_MS, sessionType: 0, name: '' },
  ];
  await send('PUT', CALENDAR_SCHEDULE_SESSIONS(span), plan);
  const saved = await next();
  expect(saved.game).toHaveLength(1);
  expect(saved.game?.[0]).toMatchObject({ opponentName: 'Saint Orla', kickOffTime: day + 66_600_000 });
  expect(saved.training).toMatchObject([{ time: day + DAY_MS }]);

  await send('DELETE', DELETE_PLANNED_SESSION({ plannedSessionId }));
  const { data } = await send('POST', DAY_CARDS_BATCH({ playerId }), [{ dayStart: day / 1000 }]);
  expect(data).toMatchObject([{ dayTimestamp: day / 1000, plannedSessions: [] }]);
});

test('a profile and its units are saved, and all answers use these units', async () => {
  const changes = { playerId, displayName: 'Mara', dateBirth: 946_684_800, weight: '64.5', weightType: '2' };
  await send('PATCH', UPDATE_PROFILE({ playerId }), changes);
  await send('PATCH', UPDATE_USER_METRICS, { distance: 2, topSpeed: 2, sprintDistance: 2 });
  expect(await ask(GET_PROFILE({ playerId }), ProfileAnswer)).toMatchObject({
    displayName: 'Mara',
    dateOfBirth: 946_684_800,
    weight: 64.5,
    weightType: '2',
    subPositionID: 7,
  });
  const sessionId = idOf('match');
  const { sessionDistanceM } = await recordOf(sessionId);
  const { metricCards } = await ask(SESSION_DETAILS_CARDS({ playerId, sessionId }), SessionDetailsCards);
  expect(metricCards[0]).toMatchObject({ unit: 'mi' });
  expect(metricCards[0]?.value).toBeCloseTo(Number(sessionDistanceM) / 1609, 1);
});

test('a leaderboard ranks the player among comparable ones, unless the player has opted out', async () => {
  const path = LEADERBOARDS({ paddingUp: 3, paddingDown: 3 });
  const [leaderboard] = await ask(path, v.array(LeaderboardRecord));
  const distance = leaderboard?.rankings?.distance ?? [];
  expect(distance.length).toBeGreaterThan(3);
  expect(distance.filter(({ isCurrentPlayer }) => isCurrentPlayer)).toHaveLength(1);
  const values = distance.map(({ value }) => Number(value));
  expect(values).toEqual([...values].sort((a, b) => b - a));
  expect(leaderboard?.timestampNextRun).toBeGreaterThan(Date.now() / 1000);
  await send('PUT', LEADERBOARD_PRIVACY, { enabled: false });
  expect((await send('GET', path)).status).toBe(403);
});

test('strangers see nothing of a player, a coach sees all but changes nothing, and nobody changes the demo', async () => {
  const sessionId = idOf('match');
  const theirs = [GET_PROFILE({ playerId }), SESSION_DETAILS({ sessionId }), SESSION_LATEST({ playerId })];
  const statusesFor = (account: typeof player) =>
    Promise.all(theirs.map(async (path) => (await send('GET', path, undefined, account)).status));
  expect(await statusesFor(demoUser)).toEqual([403, 404, 403]);
  expect(await statusesFor(coach)).toEqual([200, 200, 200]);
  const deletion = DELETE_SYNCED_SESSION({ sessionId });
  expect((await send('DELETE', deletion, undefined, coach)).status).toBe(404);
  const shared = sessionIdOn(demoUser.playerId, latestDayOf('match'));
  const deletionOfDemo = DELETE_SYNCED_SESSION({ sessionId: shared });
  expect((await send('DELETE', deletionOfDemo, undefined, demoUser)).status).toBe(403);
});
