import { subPositions } from '../data/positions';
import { SOCCER } from '../data/sports';
import { teammates } from '../data/teammates';
import { athleteOf } from './athletes';
import { DAY_MS, MINUTE_MS } from './clock';
import { matchTimes, type Occasion } from './recording/phases';
import type { Placement } from './recording/placement';
import { oneOf, seededRandom } from './recording/random';
import { endOf, type Session, type SetUp } from './Session';

/** The id of a pitch that nobody has placed. */
export const NO_PITCH = -1;
const HOME_GROUND = 1;
const AWAY_GROUND = 2;

export const HOME_PITCH: Placement = { x: 0, y: 0, turn: 14, length: 104, width: 67 };

export const GROUNDS: Readonly<Record<number, Placement>> = {
  [HOME_GROUND]: HOME_PITCH,
  [AWAY_GROUND]: { x: 0, y: 0, turn: 76, length: 100, width: 64 },
};

const OPPONENTS = [
  'Harrowgate Rovers',
  'Lindmark United',
  'Port Vaska',
  'Glenmoor Athletic',
  'Saint Orla',
  'Tarnbeck Town',
  'Ardfinn City',
  'Westholm',
] as const;

/** The days of a team's week, counted from Monday. */
const WEEK: readonly (Occasion | null)[] = [null, 'training', null, 'training', null, null, 'match'];
const WEDNESDAY = 2;
const THURSDAY = 3;
const WEEKS_BETWEEN_BENCHMARKS = 4;

/** Days are counted from 1 January 1970, which was a Thursday. */
const weekdayOf = (day: number) => (day + 3) % 7;
const weekOf = (day: number) => Math.floor((day + 3) / 7);

/** What the team does on a day, past or to come. */
export const occasionOf = (day: number) =>
  weekdayOf(day) === WEDNESDAY && weekOf(day) % WEEKS_BETWEEN_BENCHMARKS === 0
    ? 'benchmark'
    : (WEEK[weekdayOf(day)] ?? null);

const UNDER_23_PLAYERS = new Set<number>(
  teammates.filter(({ squad }) => squad === 'Under 23').map(({ playerId }) => playerId),
);

/** What one of the team's players does on a day: the Under 23 have Thursdays off. */
export const occasionFor = (playerId: number, day: number) =>
  UNDER_23_PLAYERS.has(playerId) && weekdayOf(day) === THURSDAY ? null : occasionOf(day);

export const opponentOn = (day: number) => oneOf(seededRandom(day), OPPONENTS);

const KICK_OFF = 14 * 60;
const TRAINING_START = 10 * 60 + 30;

/** When the pod is switched on, and for how long, in minutes. */
const RECORDING_TIMES: Readonly<Record<Occasion, { start: number; minutes: number }>> = {
  match: { start: KICK_OFF - matchTimes(117).warmUp, minutes: 117 },
  training: { start: TRAINING_START, minutes: 75 },
  benchmark: { start: TRAINING_START, minutes: 30 },
};

export const kickOffOn = (day: number) => day * DAY_MS + KICK_OFF * MINUTE_MS;

const halvesOf = (startedAt: number, minutes: number) => {
  const { warmUp, secondHalfStart, half } = matchTimes(minutes);
  return [warmUp, secondHalfStart].map((start) => ({
    startedAt: startedAt + start * MINUTE_MS,
    minutes: half,
  }));
};

type Recorded = Pick<Session, 'playerId' | 'occasion' | 'startedAt' | 'minutes'>;

interface PlayerPosition {
  subPositionId: number;
  sportId?: number;
}

/** The most likely details of a recording, which the app suggests when the player sets it up. */
export const likelySetUp = (
  { occasion, startedAt, minutes }: Omit<Recorded, 'playerId'>,
  { subPositionId, sportId = SOCCER }: PlayerPosition,
): SetUp => {
  const isMatch = occasion === 'match';
  return {
    isMatch,
    isBenchmark: occasion === 'benchmark',
    title: isMatch ? 'Match' : 'Training',
    sportId,
    positionId: subPositions.find((place) => place.subPositionId === subPositionId)?.positionId ?? 0,
    subPositionId,
    parts: isMatch ? halvesOf(startedAt, minutes) : [{ startedAt, minutes }],
    isMatchDataOnly: true,
    gameFormatId: 1,
    opponentName: '',
    ourGoals: -1,
    theirGoals: -1,
    pitchId: NO_PITCH,
    isFirstHalfUp: true,
  };
};

const TRAINING_TITLES = [
  'Team training',
  'Passing and pressing',
  'Speed and finishing',
  'Small-sided games',
] as const;

/** What the team's players enter about a session of this kind on this day. */
const entriesOn = (occasion: Occasion, day: number): Partial<SetUp> => {
  if (occasion !== 'match') {
    const title = occasion === 'benchmark' ? 'Benchmark Test' : oneOf(seededRandom(day), TRAINING_TITLES);
    return { title, pitchId: HOME_GROUND };
  }
  const random = seededRandom(day, 3);
  const opponentName = opponentOn(day);
  return {
    opponentName,
    title: `vs. ${opponentName}`,
    ourGoals: Math.floor(random() * 4),
    theirGoals: Math.floor(random() * 3.5),
    pitchId: weekOf(day) % 2 === 0 ? HOME_GROUND : AWAY_GROUND,
  };
};

const sessionsById = new Map<number, Session>();

const newSession = (sessionId: number, playerId: number, day: number, occasion: Occasion): Session => {
  const { start, minutes } = RECORDING_TIMES[occasion];
  const recorded = { playerId, occasion, startedAt: day * DAY_MS + start * MINUTE_MS, minutes };
  const setUp = { ...likelySetUp(recorded, athleteOf(playerId)), ...entriesOn(occasion, day) };
  return {
    ...recorded,
    sessionId,
    ground: GROUNDS[setUp.pitchId] ?? HOME_PITCH,
    setUp,
    isSetUp: true,
  };
};

const FORGETFUL_PLAYERS = new Set<number>(teammates.slice(1).map(({ playerId }) => playerId));

/** A session's id contains its player's id and its day, so that both can be read from it. */
const MAX_DAYS = 100_000;

export const sessionIdOn = (playerId: number, day: number) => playerId * MAX_DAYS + day;

export const playerOfSeason = (sessionId: number) => Math.floor(sessionId / MAX_DAYS);

/** Mara's teammates, except the coach, forget to sync now and then. */
const isLeftOnPod = (playerId: number, day: number) =>
  FORGETFUL_PLAYERS.has(playerId) && seededRandom(playerId, day, 5)() < 0.15;

/** A player's session on a day, always the same object, or null if there is none. */
const sessionOn = (playerId: number, day: number) => {
  const sessionId = sessionIdOn(playerId, day);
  const occasion = isLeftOnPod(playerId, day) ? null : occasionFor(playerId, day);
  const session = sessionsById.get(sessionId) ?? (occasion && newSession(sessionId, playerId, day, occasion));
  if (session) {
    sessionsById.set(sessionId, session);
  }
  return session;
};

/** The player's made-up sessions between two moments, oldest first. */
export const seasonOf = (playerId: number, from: number, to: number) => {
  const sessions: Session[] = [];
  for (let day = Math.floor(from / DAY_MS); day * DAY_MS < to; day += 1) {
    const session = sessionOn(playerId, day);
    if (session && session.startedAt >= from && endOf(session) <= to) {
      sessions.push(session);
    }
  }
  return sessions;
};
