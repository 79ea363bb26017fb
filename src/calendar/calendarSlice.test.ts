import { parseData } from '@/core/data/parseData';
import { MILLIS_IN_DAY } from '@/core/time/time';
import { msToPodTime } from '@/platform/pod/podTime';
import { SYNC_FAILED, SYNC_SESSION_COMPLETE, SYNC_START } from '@/pod/podActions';
import type { PodSnapshot } from '@/pod/RecordedSession';
import {
  ADD_DAY_CARDS_TO_CALENDAR,
  ADD_SESSION_DAYS_TO_CALENDAR,
  type CalendarState,
  CHANGE_PLANNED_SESSION_TYPE,
  calendarReducer,
  emptyCalendar,
  PLANS_GIVEN_UP,
  RESET_SESSION_DAYS,
  SCHEDULE_SAVED,
  SESSION_DELETE_SUCCESS,
  SET_SYNC_ANIMATION_COMPLETE,
  SHOW_NEXT_MATCH_DAY,
  TOGGLE_SESSION_DAY,
  typesBySquadOn,
} from './calendarSlice';
import { dayCardsOf, NextMatchDays, PlannedSession } from './DayCards';
import { sessionDaysBetween } from './SessionDay';
import { PERSONAL_SQUAD_ID, type PlannedType, SessionTypes } from './SessionTypes';

const { game, training, plannedGame, plannedTraining } = SessionTypes;
const SQUAD = 415;
const DAY = Date.UTC(2026, 4, 2);
const dayStart = DAY / 1000;

const assertDefined = <Result>(result: Result | undefined): Result => {
  if (result === undefined) throw new Error('The data is not valid');
  return result;
};

const after = (...actions: Parameters<typeof calendarReducer>[1][]) =>
  actions.reduce(calendarReducer, emptyCalendar);

const daysBetween = (from: number, to: number, ...days: unknown[]) =>
  ADD_SESSION_DAYS_TO_CALENDAR([
    assertDefined(parseData(sessionDaysBetween(from, to), { sessionDays: days })),
  ]);

const sessionDays = (...days: unknown[]) => daysBetween(DAY, DAY + MILLIS_IN_DAY, ...days);

const dayWith = (squadIdsWithTypes: string) => sessionDays({ dayStart, squadIdsWithTypes });

const cards = (answer: object) =>
  ADD_DAY_CARDS_TO_CALENDAR([assertDefined(parseData(dayCardsOf(DAY), answer))]);

const toggle = (sessionType: PlannedType, squadId: number = PERSONAL_SQUAD_ID) =>
  TOGGLE_SESSION_DAY({ dayStart: DAY, sessionType, squadId });

const squadsOf = (calendar: CalendarState) => typesBySquadOn(calendar, DAY);

test('a damaged day is left out, and the other days are kept', () => {
  const calendar = after(
    sessionDays({ dayStart: 'x' }, null, { dayStart, squadIdsWithTypes: '-2:3,415:1,7,a:b' }),
  );
  expect(Object.keys(calendar.sessionDays)).toEqual([String(DAY)]);
  expect(squadsOf(calendar)).toEqual({ [PERSONAL_SQUAD_ID]: [plannedGame], [SQUAD]: [game] });
});

test.each([
  ['an empty day plans a match', '', [toggle(plannedGame)], { [PERSONAL_SQUAD_ID]: [plannedGame] }],
  [
    'a day with a planned match and a planned training removes both',
    '-2:3,-2:2',
    [toggle(plannedTraining)],
    { [PERSONAL_SQUAD_ID]: [] },
  ],
  [
    'a planned match, and then the same day again for a training, replaces the match',
    '-2:3,415:2',
    [toggle(plannedGame), toggle(plannedTraining)],
    { [PERSONAL_SQUAD_ID]: [plannedTraining], [SQUAD]: [plannedTraining] },
  ],
  [
    'a day that was played changes nothing',
    '-2:0',
    [toggle(plannedGame)],
    { [PERSONAL_SQUAD_ID]: [training] },
  ],
  ['a day that another squad has played changes nothing', '7:1', [toggle(plannedGame, SQUAD)], { 7: [game] }],
  [
    "a squad's day on which only its coach has trained plans a match",
    '-2:0',
    [toggle(plannedGame, SQUAD)],
    { [PERSONAL_SQUAD_ID]: [training], [SQUAD]: [plannedGame] },
  ],
])('tapping %s', (_case, before, taps, expected) => {
  expect(squadsOf(after(dayWith(before), ...taps))).toEqual(expected);
});

test('unsaved changes to the schedule stay when a month has loaded, until they are discarded or saved', () => {
  const chosen = [dayWith('-2:3'), toggle(plannedGame), toggle(plannedTraining), dayWith('-2:3')];
  expect(squadsOf(after(...chosen))).toEqual({ [PERSONAL_SQUAD_ID]: [plannedTraining] });
  expect(squadsOf(after(...chosen, RESET_SESSION_DAYS()))).toEqual({ [PERSONAL_SQUAD_ID]: [plannedGame] });
  const { unsavedPlans } = after(...chosen);
  expect(squadsOf(after(...chosen, SCHEDULE_SAVED(unsavedPlans), RESET_SESSION_DAYS()))).toEqual({
    [PERSONAL_SQUAD_ID]: [plannedTraining],
  });
});

test.each([SCHEDULE_SAVED, PLANS_GIVEN_UP])(
  'a late %s keeps the days that the user has changed since',
  (end) => {
    const { unsavedPlans: carried } = after(toggle(plannedGame));
    const other = TOGGLE_SESSION_DAY({ dayStart: DAY + 1, sessionType: plannedGame, squadId: SQUAD });
    expect(after(toggle(plannedGame), other, end(carried)).unsavedPlans).toEqual({
      [DAY + 1]: { [SQUAD]: [plannedGame] },
    });
    const changed = after(toggle(plannedGame), toggle(plannedGame), toggle(plannedTraining), end(carried));
    expect(squadsOf(changed)).toEqual({ [PERSONAL_SQUAD_ID]: [plannedTraining] });
  },
);

test('a new type of a planned session is an unsaved change too', () => {
  const session = assertDefined(
    parseData(PlannedSession, { plannedSessionId: 1, time: dayStart, sessionType: '1' }),
  );
  const changed = after(dayWith('-2:2,415:2'), CHANGE_PLANNED_SESSION_TYPE(session));
  expect(squadsOf(changed)).toEqual({ [PERSONAL_SQUAD_ID]: [plannedGame], [SQUAD]: [plannedTraining] });
  expect(squadsOf(calendarReducer(changed, RESET_SESSION_DAYS()))[PERSONAL_SQUAD_ID]).toEqual([
    plannedTraining,
  ]);
});

const card = (sessionId: number, hasBeenSetUp = 0) => ({
  sessionId,
  startTime: DAY + 1,
  sessionType: 0,
  title: 'Training',
  hasBeenSetUp,
});

test('for each planned match, the latest session without details is shown as a match', () => {
  const planned = { time: dayStart, sessionType: '1' };
  const { dayCards } = after(
    cards({
      cards: [card(1), card(2), card(3), card(4, 1), { title: 'damaged' }],
      plannedSessions: [{ ...planned, plannedSessionId: 1 }],
      squadSessions: [{ ...planned, plannedSessionId: 2 }],
    }),
  );
  expect(dayCards[DAY]?.cards.map(({ sessionType, title }) => [sessionType, title])).toEqual([
    [training, 'Training'],
    [game, undefined],
    [game, undefined],
    [training, 'Training'],
  ]);
});

test('a day keeps its mark until its last session is deleted, even if a workout remains', () => {
  const deleted = (sessionId: number) => SESSION_DELETE_SUCCESS({ sessionId, startTime: DAY + 1 });
  const trainingPlanWorkouts = [{ trainingPlanWorkoutID: 1, completed: 0 }];
  const one = after(dayWith('-2:0'), cards({ cards: [card(1), card(2)], trainingPlanWorkouts }), deleted(1));
  expect(one.dayCards[DAY]?.cards.map(({ sessionId }) => sessionId)).toEqual([2]);
  expect(one.sessionDays[DAY]).toBeDefined();
  expect(calendarReducer(one, deleted(2)).sessionDays).toEqual({});
});

test('a day that the server no longer lists is removed if the request covered it', () => {
  const before = after(dayWith('-2:3'));
  const answered = (from: number) => calendarReducer(before, daysBetween(from, from + MILLIS_IN_DAY));
  expect(answered(DAY).sessionDays).toEqual({});
  expect(answered(DAY + MILLIS_IN_DAY)).toBe(before);
  expect(answered(DAY - MILLIS_IN_DAY)).toBe(before);
});

/** The server's answer if the app asks, on the day `today`, for the next match from the day `from` on. */
const nextMatch = (today: number, from: number, match?: number) => {
  const game = match === undefined ? [] : [{ plannedSessionId: match, time: match, sessionType: '1' }];
  const plans = assertDefined(parseData(NextMatchDays, { game, training: [] }));
  return SHOW_NEXT_MATCH_DAY({ ...plans, from: from * 1000, today: today * 1000 });
};

test.each([
  ['the earliest match', [nextMatch(1, 4, 5), nextMatch(1, 1, 3)], 3, [3000, 5000]],
  ['the known one, when a later one comes', [nextMatch(1, 1, 3), nextMatch(1, 4, 5)], 3, [3000, 5000]],
  ['the known one, when no later one is planned', [nextMatch(1, 1, 3), nextMatch(1, 4)], 3, [3000]],
  ['the one after it, once its day is over', [nextMatch(1, 1, 3), nextMatch(4, 4, 5)], 5, [5000]],
  ['the one after it, once it is cancelled', [nextMatch(1, 1, 3), nextMatch(1, 1, 5)], 5, [5000]],
  ['none when the only one is cancelled', [nextMatch(1, 1, 3), nextMatch(1, 1)], undefined, []],
])('the next match is %s', (_case, answers, id, days) => {
  const { nextPlannedMatch, nextPlannedMatchDays } = after(...answers);
  expect([nextPlannedMatch?.plannedSessionId, nextPlannedMatchDays]).toEqual([id, days]);
});

test.each([
  ['ten hours ahead of UTC', -600, Date.UTC(2026, 4, 1, 22), DAY],
  ['eight hours behind UTC', 480, Date.UTC(2026, 4, 3, 2), DAY],
])("a sync marks the day in the user's time zone, %s", (_case, offset, startedAt, day) => {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset);
  const snapshot: PodSnapshot = {
    sessionNumber: 1,
    estimatedNumMessages: 1,
    snapshotBuffer: null,
    startTime: msToPodTime(startedAt),
  };
  const syncing = after(SYNC_START([snapshot]), dayWith('-2:0'));
  expect(syncing.sessionDays[day]).toMatchObject({
    isSyncing: true,
    squads: { [PERSONAL_SQUAD_ID]: [training] },
  });
  const done = calendarReducer(syncing, SYNC_SESSION_COMPLETE({ snapshot, sessionId: 7 }));
  expect(done.sessionDays[day]).toMatchObject({ isSyncing: false, isSyncComplete: true });
  const seen = calendarReducer(done, SET_SYNC_ANIMATION_COMPLETE(day));
  const deleted = ADD_SESSION_DAYS_TO_CALENDAR([{ from: day, to: day + MILLIS_IN_DAY, sessionDays: [] }]);
  expect(calendarReducer(seen, deleted).sessionDays).toEqual({});
  const unseen = [
    cards({ cards: [card(7), card(8)] }),
    SESSION_DELETE_SUCCESS({ sessionId: 7, startTime: day }),
  ];
  expect([...unseen, deleted].reduce(calendarReducer, done).sessionDays).toEqual({});
  const failed = calendarReducer(syncing, { type: SYNC_FAILED.type, payload: {} });
  expect(failed.sessionDays[day]?.isSyncing).toBe(false);
  jest.restoreAllMocks();
});

test('a training plan that was ended on another phone loses its marks on the days that an answer covers', () => {
  const workouts = (from: number, ...days: number[]) =>
    ADD_SESSION_DAYS_TO_CALENDAR([
      { from, to: from + 7 * MILLIS_IN_DAY, trainingPlanWorkoutDays: days.map((day) => ({ dayStart: day })) },
    ]);
  const nextWeek = DAY + 7 * MILLIS_IN_DAY;
  const calendar = after(workouts(DAY, DAY), workouts(nextWeek, nextWeek), workouts(DAY), dayWith(''));
  expect(calendar.trainingPlanWorkoutDays).toEqual({ [nextWeek]: true });
});
