import type { DaySessionCard } from '@/calendar/DayCards';
import { SessionTypes } from '@/calendar/SessionTypes';
import { metricDefinitions } from '@/core/reference/metrics';
import type { LatestSession } from '@/sessions/latest/LatestSessionInfo';
import { type Measure, measuresIn, measuresPerMinuteIn, type Units } from '../metrics';
import { figuresOfSession, type Session } from '../Session';
import { adviceAfter, intensityOf, loadOf } from './coaching';
import { comparisonOf, earlierThan, type Target } from './history';

export const minutesOf = (session: Session) => Math.round(figuresOfSession(session).seconds / 60);

const durationOf = (session: Session) => `${minutesOf(session)}’`;

export const typeOf = ({ setUp }: Session) => (setUp.isMatch ? SessionTypes.game : SessionTypes.training);

const scoreOf = ({ setUp: { ourGoals, theirGoals } }: Session) => ({ ourGoals, theirGoals });

/** Where the target range ends on an arc, in percent. */
const TARGET_END = { match: 100, training: 80 };

/** An arc shows how a value compares with the target range, not how much of the target was reached. */
const arcOf = (value: number, { min, max }: Target, isMatch: boolean) => {
  const whole = isMatch ? min * 1.4 : (max * 100) / TARGET_END.training;
  const percentOf = (part: number) => (whole === 0 ? 0 : Math.min(100, Math.round((100 * part) / whole)));
  return {
    targetPercentage: percentOf(value),
    targetMinPercentage: percentOf(min),
    targetMaxPercentage: isMatch ? TARGET_END.match : percentOf(max),
  };
};

/** The card of a played session in the calendar. */
export const dayCardOf = (
  session: Session,
  sessions: readonly Session[],
  units: Units,
  rating: number,
): DaySessionCard => {
  const { sessionId, startedAt, isSetUp, setUp } = session;
  const earlier = earlierThan(session, sessions);
  const compare = (measure: Measure) => {
    const { value, target } = comparisonOf(session, earlier, measure);
    return { name: measure.name, unit: measure.unit, value, target };
  };
  const metrics = measuresIn(units).map(compare);
  const [distance] = metrics;
  const [distancePerMinute] = measuresPerMinuteIn(units).map(compare);
  return {
    sessionId,
    startTime: startedAt,
    sessionType: typeOf(session),
    title: setUp.title,
    hasBeenSetUp: isSetUp,
    sportID: setUp.sportId,
    subPositionId: setUp.subPositionId,
    gameFormatId: setUp.isMatch ? setUp.gameFormatId : undefined,
    duration: durationOf(session),
    ...scoreOf(session),
    isBenchmark: setUp.isBenchmark,
    metrics: metrics.map(({ name, unit, value }) => ({ name, unit, value })),
    insightsData: {
      metrics: metrics.map(({ name, unit, value, target }) => ({
        metricName: name,
        value,
        unit,
        ...arcOf(value, target, setUp.isMatch),
      })),
    },
    volume: distance && loadOf(distance.value, distance.target),
    intensity: distancePerMinute && intensityOf(distancePerMinute.value, distancePerMinute.target),
    adviceCards: isSetUp ? adviceAfter(session, rating) : [],
    uploadedInTime: true,
    hasProMatch: isSetUp && setUp.isMatch,
  };
};

export const latestSessionOf = (session: Session, units: Units): LatestSession => ({
  sessionId: session.sessionId,
  startTime: session.startedAt,
  sessionType: typeOf(session),
  title: session.isSetUp ? session.setUp.title : 'Uncategorised',
  duration: durationOf(session),
  ...scoreOf(session),
  metrics: measuresIn(units).map(({ name, unit, read }) => ({
    key: name,
    name: metricDefinitions[name].DisplayName,
    value: read(figuresOfSession(session)),
    // Only this answer gives a unit to counts.
    unit: unit || metricDefinitions[name].DefaultUnit,
  })),
});

/** An entry of the list of all sessions. */
export const listEntryOf = (session: Session, units: Units) => ({
  sessionId: session.sessionId,
  timestampStart: session.startedAt,
  hasBeenSetup: session.isSetUp ? 1 : 0,
  sessionType: typeOf(session),
  gameFormatId: session.setUp.gameFormatId,
  sportID: session.setUp.sportId,
  title: session.setUp.title,
  ...scoreOf(session),
  minsPlayed: minutesOf(session),
  metrics: measuresIn(units).map(({ name, unit, read }) => ({
    metricName: name,
    displayName: metricDefinitions[name].DisplayName,
    value: read(figuresOfSession(session)),
    unit,
  })),
});
