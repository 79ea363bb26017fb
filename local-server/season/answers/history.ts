import { averageOf, bestOf, type Measure, rounded } from '../metrics';
import { figuresOfSession, type Session } from '../Session';

const isOfSameKind = (a: Session, b: Session) =>
  a.setUp.isMatch === b.setUp.isMatch && a.setUp.isBenchmark === b.setUp.isBenchmark;

/** The earlier sessions of the same kind, with which a session is compared. */
export const earlierThan = (session: Session, sessions: readonly Session[]) =>
  sessions.filter(
    (other) => other.isSetUp && other.startedAt < session.startedAt && isOfSameKind(other, session),
  );

export const valuesOf = (sessions: readonly Session[], { read }: Measure) =>
  sessions.map((session) => read(figuresOfSession(session)));

/** The target for a session: a single value for a match, a range for a training. */
export interface Target {
  min: number;
  max: number;
}

const RECENT_SESSIONS = 10;

export const targetOf = (values: readonly number[], isMatch: boolean, { digits }: Measure): Target => {
  const usual = averageOf(values.slice(-RECENT_SESSIONS), digits);
  return isMatch
    ? { min: rounded(usual * 1.04, digits), max: rounded(usual * 1.04, digits) }
    : { min: rounded(usual * 0.95, digits), max: rounded(usual * 1.1, digits) };
};

/** A session's value, with the best, the average and the target that earlier sessions give. */
export const comparisonOf = (session: Session, earlier: readonly Session[], measure: Measure) => {
  const value = measure.read(figuresOfSession(session));
  const before = valuesOf(earlier, measure);
  // The first session of its kind is compared with itself.
  const values = before.length > 0 ? before : [value];
  return {
    value,
    best: bestOf(values),
    average: averageOf(values, measure.digits),
    target: targetOf(values, session.setUp.isMatch, measure),
  };
};
