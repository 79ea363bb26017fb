import { formation } from '../data/positions';
import { athleteOf, runningStyleOn } from './athletes';
import { DAY_MS, MINUTE_MS } from './clock';
import { addFigures, type Figures, figuresOf, type Span } from './figures';
import { type Occasion, phasesOf } from './recording/phases';
import type { Placement, Track } from './recording/placement';
import { seededRandom } from './recording/random';
import { speedsOf } from './recording/speeds';
import { trackOf } from './recording/track';

/** All times are wall-clock times in milliseconds, stored as if they were UTC. */
export interface Part {
  startedAt: number;
  /** Null if the part lasts until the recording ends. */
  minutes: number | null;
}

/** What a player enters about a session. */
export interface SetUp {
  isMatch: boolean;
  isBenchmark: boolean;
  title: string;
  sportId: number;
  positionId: number;
  subPositionId: number;
  /** The halves of a match, or all of a training. */
  parts: readonly Part[];
  /** Only the halves of the match count, not the warm-up and the break. */
  isMatchDataOnly: boolean;
  gameFormatId: number;
  opponentName: string;
  /** Negative when no score was entered. */
  ourGoals: number;
  theirGoals: number;
  /** -1 until the pitch was placed. */
  pitchId: number;
  isFirstHalfUp: boolean;
}

export interface Session {
  sessionId: number;
  playerId: number;
  occasion: Occasion;
  startedAt: number;
  /** The recording's length. */
  minutes: number;
  /** The pitch on which the session was really played, even if the player places it elsewhere. */
  ground: Placement;
  /** A suggestion until `isSetUp`, then the player's entries. */
  setUp: SetUp;
  isSetUp: boolean;
}

export const endOf = ({ startedAt, minutes }: Session) => startedAt + minutes * MINUTE_MS;

/** Computes a result only once for each session object. Each set-up makes a new object, which gets a new result. */
const memoizeBySession = <Result>(work: (session: Session) => Result) => {
  const known = new WeakMap<Session, Result>();
  return (session: Session): Result => {
    const result = known.get(session) ?? work(session);
    known.set(session, result);
    return result;
  };
};

const recordSpeeds = ({ playerId, occasion, startedAt, minutes }: Session) => {
  const style = runningStyleOn(athleteOf(playerId), Math.floor(startedAt / DAY_MS));
  return speedsOf(phasesOf(occasion, minutes), style, seededRandom(playerId, startedAt / MINUTE_MS));
};

/** The speed and the place at every second. A track is computed only for a session that somebody opens. */
export const recordingOf = memoizeBySession((session): { speeds: Float32Array; track: Track } => {
  const { playerId, occasion, startedAt, minutes, ground } = session;
  const speeds = recordSpeeds(session);
  const { subPositionId } = athleteOf(playerId);
  const { x, y } = formation.find((place) => place.subPositionId === subPositionId) ?? { x: 0.5, y: 0.5 };
  const minute = startedAt / MINUTE_MS;
  const stage = { pitch: ground, home: { along: 1 - y, across: 1 - x }, ballSeed: minute };
  const track = trackOf(speeds, phasesOf(occasion, minutes), stage, seededRandom(playerId, minute, 2));
  return { speeds, track };
});

/** The parts that the player has entered, cut to the length of the recording. */
export const partsOf = ({ startedAt, minutes, setUp }: Session) =>
  setUp.parts.map((part): Span => {
    const secondOf = (moment: number) =>
      Math.round(Math.max(0, Math.min((moment - startedAt) / 1000, minutes * 60)));
    const end = part.minutes === null ? Number.POSITIVE_INFINITY : part.startedAt + part.minutes * MINUTE_MS;
    return { from: secondOf(part.startedAt), to: secondOf(end) };
  });

const isWhole = ({ isSetUp, setUp }: Session) => !isSetUp || (setUp.isMatch && !setUp.isMatchDataOnly);

export const wholeOf = ({ minutes }: Session): Span => ({ from: 0, to: minutes * 60 });

/** The parts that count for the whole session's figures. */
export const countedSpans = (session: Session) => (isWhole(session) ? [wholeOf(session)] : partsOf(session));

export const figuresOfParts = memoizeBySession((session) => {
  const speeds = recordSpeeds(session);
  return partsOf(session).map((part) => figuresOf(speeds, part));
});

export const figuresOfSession = memoizeBySession(
  (session): Figures =>
    isWhole(session)
      ? figuresOf(recordSpeeds(session), wholeOf(session))
      : addFigures(figuresOfParts(session)),
);
