import { averageOf, bestOf, type Measure, rounded } from '../metrics';
import { figuresOfSession, type Session } from '../Session';

const isOfKind = (a: Session, b: Session) =>
  a.setUp.isMatch === b.setUp.isMatch && a.setUp.isBenchmark === b.setUp.isBenchmark;

/** What a session is compared with: the earlier ones of its kind. */
export const earlierThan = (session: Session, sessions: readonly Session[]) =>
  sessions.filter(
    (other) => other.isSetUp && other.startedAt < session.startedAt && isOfKind(other, session),
  );

export const valuesOf = (sessions: readonly Session[], { read }: Measure) =>
  sessions.map((session) => read(figuresOfSession(session)));

/** The target for a session: a single value for a match, a range for a training. */
export interface Aim {
  min: number;
  max: number;
}

const RECENT = 10;

/** Derives the aim from the average of the latest sessions. */
export const aimOf = (values: readonly number[], isMatch: boolean, { digits }: Measure): Aim => {
  const usual = averageOf(values.slice(-RECENT), digits);
  return isMatch
    ? { min: rounded(usual * 1.04, digits), max: rounded(usual * 1.04, digits) }
    : { min: rounded(usual * 0.95, digits), max: rounded(usual * 1.1, digits) };
};

/** A session's value beside the player's best, average and aim. */
export const comparisonOf = (session: Session, earlier: readonly Session[], measure: Measure) => {
  const value = measure.read(figuresOfSession(session));
  const before = valuesOf(earlier, measure);
  // The first session of its kind is compared with itself.
  const values = before.length > 0 ? before : [value];
  return {
    value,
    best: bestOf(values),
    average: averageOf(values, measure.digits),
    aim: aimOf(values, session.setUp.isMatch, measure),
  };
};
