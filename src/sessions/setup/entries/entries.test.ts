import { firstError, type Validator } from '@/common/forms/Validator';
import type { SetupRecord } from '@/sessions/setup/SetupRecord';
import { initialHalfValues, initialPosition, initialTrainingValues } from './initialValues';
import { momentsOf } from './sessionTimes';
import { setupRequest } from './setupRequest';
import { matchRules, trainingRules } from './timeRules';

const DAY = Date.UTC(2026, 2, 4);

/** Converts a time such as "18:58:20" on `DAY`, or "1+00:15:00" on the next day, to milliseconds. */
const at = (time: string) => {
  const [clock = '', days = 0] = time.split('+').reverse();
  const [hours = 0, minutes = 0, seconds = 0] = clock.split(':').map(Number);
  return DAY + (((Number(days) * 24 + hours) * 60 + minutes) * 60 + seconds) * 1000;
};

const recorded = (start: string, end: string, fields: Partial<SetupRecord> = {}): SetupRecord => ({
  sessionId: 7,
  startTime: at(start) / 1000,
  sessionTimestampStart: at(start),
  sessionTimestampEnd: at(end),
  isDamaged: false,
  isBenchmark: false,
  isWatchSession: false,
  isUsingGameActivity: false,
  firstHalfIsDirectionUp: false,
  secondHalfIsDirectionUp: false,
  ...fields,
});

const match = recorded('18:58:20', '20:45:10');
const lateMatch = recorded('23:10:30', '1+01:02:00');
const training = recorded('10:05:37', '11:00:10');
const evenTraining = recorded('10:00:00', '11:00:30');

const withKickOff = { firstHalfStartTime: '18:58', firstHalfDuration: '45' };

type Rules = Record<string, readonly Validator[]>;

test.each<[string, Rules, string, string, Record<string, string>, string | undefined]>([
  [
    'a kick-off a minute before the recording',
    matchRules(match),
    'firstHalfStartTime',
    '18:57',
    {},
    undefined,
  ],
  ['an earlier kick-off', matchRules(match), 'firstHalfStartTime', '18:56', {}, 'Session started at 18:58'],
  ['a kick-off at the end', matchRules(match), 'firstHalfStartTime', '20:44', {}, 'Session ended at 20:45'],
  ['the longest half', matchRules(match), 'firstHalfDuration', '106', withKickOff, undefined],
  ['a longer half', matchRules(match), 'firstHalfDuration', "107'", withKickOff, 'Session ended at 20:45'],
  [
    'a second half without a break',
    matchRules(match),
    'secondHalfStartTime',
    '19:43',
    withKickOff,
    undefined,
  ],
  [
    'a second half that begins during the first',
    matchRules(match),
    'secondHalfStartTime',
    '19:42',
    withKickOff,
    'First half ended at 19:43',
  ],
  ['a half after midnight', matchRules(lateMatch), 'secondHalfStartTime', '00:15', {}, undefined],
  [
    'a half after the end',
    matchRules(lateMatch),
    'secondHalfStartTime',
    '01:02',
    {},
    'Session ended at 01:02',
  ],
  ['a start in the first minute', trainingRules(training), 'trainingStartTime', '10:05', {}, undefined],
  [
    'a start too early',
    trainingRules(training),
    'trainingStartTime',
    '10:04',
    {},
    'Session started at 10:05',
  ],
  ['a start too late', trainingRules(training), 'trainingStartTime', '11:00', {}, 'Session ended at 11:00'],
  ['the longest training', trainingRules(evenTraining), 'trainingDuration', '60', {}, undefined],
  ['a longer training', trainingRules(evenTraining), 'trainingDuration', '61', {}, 'Session ended at 11:00'],
  ['a single minute', trainingRules(evenTraining), 'trainingDuration', '1', {}, undefined],
  ['a training of 0 minutes', trainingRules(evenTraining), 'trainingDuration', '0', {}, 'HOW LONG WAS IT?'],
  [
    'two halves of 0 minutes',
    matchRules(match),
    'secondHalfDuration',
    '0',
    { firstHalfDuration: '0' },
    'HOW LONG WAS IT?',
  ],
  ['one half of 0 minutes', matchRules(match), 'secondHalfDuration', '0', withKickOff, undefined],
  ['a duration of "4x"', trainingRules(evenTraining), 'trainingDuration', '4x', {}, 'HOW LONG WAS IT?'],
])('the rules for the times check %s', (_case, rules, field, value, entered, message) => {
  expect(firstError(rules[field] ?? [], field, { ...entered, [field]: value })).toBe(message);
});

test('the second half follows the first one until it has its own start', () => {
  expect(initialHalfValues(match, false)).toMatchObject({ firstHalfStartTime: '18:58' });
  expect(initialHalfValues(match, false).secondHalfStartTime).toBeUndefined();
  expect(initialHalfValues(match, false, withKickOff).secondHalfStartTime).toBe('19:43');

  const stored = recorded('23:10:30', '1+01:02:00', {
    sessionType: 1,
    firstHalfStartTime: at('23:15:00') / 1000,
    firstHalfDuration: 45,
    secondHalfStartTime: at('1+00:05:00') / 1000,
    secondHalfDuration: 45,
    isUsingGameActivity: true,
  });
  const shown = { firstHalfStartTime: '23:15', firstHalfDuration: '45', secondHalfStartTime: '00:05' };
  expect(initialHalfValues(stored, true)).toEqual({
    ...shown,
    secondHalfDuration: '45',
    isUsingGameActivity: true,
  });
  expect(initialHalfValues(stored, true, { ...shown, firstHalfDuration: '55' }).secondHalfStartTime).toBe(
    '00:10',
  );
  // A damaged start is no time of day, so the field must not show it.
  expect(initialHalfValues({ ...stored, secondHalfStartTime: 1e15 }, true).secondHalfStartTime).toBe('00:00');
  // A player who left at half-time can still edit the match.
  expect(initialHalfValues({ ...stored, secondHalfDuration: 0 }, true).secondHalfDuration).toBe('0');
});

test('the first entries of a training are valid, whatever was stored', () => {
  const opened = (fields: Partial<SetupRecord>) =>
    initialTrainingValues(recorded('10:00:00', '11:00:30', { title: 'Sprints', ...fields }), true);
  expect(opened({ trainingStartTime: at('10:20:00') / 1000, trainingDuration: 30 })).toEqual({
    sessionName: 'Sprints',
    trainingStartTime: '10:20',
    trainingDuration: '30',
  });
  expect(opened({ trainingStartTime: at('12:00:00') / 1000, trainingDuration: 90 })).toMatchObject({
    trainingStartTime: '10:00',
    trainingDuration: '60',
  });
  expect(opened({ trainingDuration: -5 }).trainingDuration).toBeUndefined();
  expect(opened({ isBenchmark: true }).sessionName).toBe('March 04, 2026');
  expect(opened({ sessionType: 1, title: 'vs. Rovers' }).sessionName).toBe('March 04, 2026');
});

test('times of day are sent as timestamps within the session, in whole seconds', () => {
  const late = { ...lateMatch, sessionTimestampStart: lateMatch.sessionTimestampStart + 500 };
  const common = { positions: [], playerId: 5, pitchId: 0, isDirectionPlayUp: null, isBenchmark: false };
  const halves = {
    firstHalfStartTime: '23:15',
    firstHalfDuration: "45'",
    secondHalfStartTime: '00:05',
    secondHalfDuration: '',
  };
  const sent = setupRequest({ sportId: 1, ...halves }, { ...common, session: late, sessionType: 1 });
  expect(sent).toMatchObject({
    pitchId: -1,
    firstHalfStartTime: at('23:15:30'),
    firstHalfDuration: 2_700_000,
    secondHalfStartTime: at('1+00:05:30'),
    secondHalfDuration: null,
  });
  expect(sent).not.toHaveProperty('isBenchmark');
  // The player chose the position before changing to a sport without positions.
  const tennis = { sportId: 7, subPositionId: 3, ...halves };
  const known = { ...common, positions: [], session: late, sessionType: 1 } as const;
  expect(setupRequest(tennis, known).subPositionId).toBeUndefined();
  expect(() => setupRequest({}, { ...common, session: late, sessionType: 0 })).toThrow('missing');
});

test.each([
  [
    'the server gives the real UTC time of a start in Tokyo',
    at('10:00:00') - 9 * 3_600_000,
    at('10:00:00') - 9 * 3_600_000,
  ],
  ['the server gives only the wall-clock time', at('10:00:00'), at('10:00:00') - 2 * 3_600_000],
  ['the server gives a start that was entered later', at('10:20:10'), at('10:00:00') - 2 * 3_600_000],
])('a phone two hours ahead of UTC finds out when a session was played if %s', (_case, startTime, start) => {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-120);
  const moments = momentsOf({ ...evenTraining, startTime: startTime / 1000 });
  jest.restoreAllMocks();
  expect(moments).toEqual({ start: start / 1000, end: start / 1000 + 3630 });
});

test.each([
  ['a match in another sport', { sportID: 2, subPositionId: 20 }],
  ['a match in another position', { sportID: 1, subPositionId: 8 }],
])("%s that is changed to a training gets the player's own position", (_, saved) => {
  const session = recorded('10:00:00', '11:00:00', saved);
  const positions = [7, 8].map((subPositionId) => ({ subPositionId, subPosition: 'Midfielder' }));
  const profile = { sportID: 1, subPositionID: 7 };
  const context = { isMatch: false, isEditExisting: true, sportId: 1, positions, profile };
  expect(initialPosition(session, context)).toBe(7);
});

test.each([
  ['its own position', { sessionType: 1, subPositionId: 8 }, 8],
  ["the player's own position, where it has none", { sessionType: 1 }, 7],
  ["no position that the sport doesn't have", { sessionType: 1, subPositionId: 20 }, undefined],
  ["the player's own position after it was a training", { sessionType: 0, subPositionId: 8 }, 7],
])('a match that is edited begins with %s', (_, saved, expected) => {
  const session = recorded('10:00:00', '11:00:00', saved);
  const positions = [7, 8].map((subPositionId) => ({ subPositionId, subPosition: 'Midfielder' }));
  const profile = { sportID: 1, subPositionID: 7 };
  const context = { isMatch: true, isEditExisting: true, sportId: 1, positions, profile };
  expect(initialPosition(session, context)).toBe(expected);
});
