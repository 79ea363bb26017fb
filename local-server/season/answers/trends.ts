import type { PersonalBests } from '@/profile/PersonalBests';
import type { TrendData, TrendFigure, TrendSeries } from '@/profile/trends/TrendData';
import { gameFormats } from '../../data/sports';
import { DAY_MS, dayStartOf } from '../clock';
import { addFigures } from '../figures';
import { averageOf, bestOf, type Measure, measuresIn, type Units } from '../metrics';
import { figuresOfSession, type Session } from '../Session';
import { valuesOf } from './history';

type Kind = (session: Session) => boolean;

const anyKind: Kind = () => true;
const isMatch: Kind = ({ setUp }) => setUp.isMatch;
const isTraining: Kind = ({ setUp }) => !setUp.isMatch;
const isOfFormat =
  (gameFormatId: number): Kind =>
  ({ setUp }) =>
    setUp.isMatch && setUp.gameFormatId === gameFormatId;

const byGameFormat = <Result>(work: (kind: Kind) => Result) =>
  Object.fromEntries(gameFormats.map(({ gameFormatId }) => [gameFormatId, work(isOfFormat(gameFormatId))]));

export const personalBestsOf = (sessions: readonly Session[], units: Units): PersonalBests => {
  const bests = (kind: Kind) =>
    measuresIn(units).map((measure) => ({
      metric: measure.name,
      data: bestOf(valuesOf(sessions.filter(kind), measure)),
      unit: measure.unit,
    }));
  return {
    metrics: bests(anyKind),
    gameMetrics: bests(isMatch),
    trainingMetrics: bests(isTraining),
    gameFormatsMetrics: byGameFormat(bests),
  };
};

const dayRecordsOf = (sessions: readonly Session[], measures: readonly Measure[]) => {
  const days = new Set(sessions.map(({ startedAt }) => dayStartOf(startedAt)));
  return [...days].map((day) => {
    const ofDay = sessions.filter(({ startedAt }) => dayStartOf(startedAt) === day);
    const figures = addFigures(ofDay.map(figuresOfSession));
    return {
      dayStartTime: new Date(day).toISOString().slice(0, 10),
      ...Object.fromEntries(measures.map(({ name, read }) => [name, read(figures)])),
    };
  });
};

type Summary = (sessions: readonly Session[], measure: Measure) => number;

const total: Summary = (sessions, { read }) => read(addFigures(sessions.map(figuresOfSession)));
const average: Summary = (sessions, measure) => averageOf(valuesOf(sessions, measure), measure.digits);
const best: Summary = (sessions, measure) => bestOf(valuesOf(sessions, measure));

const seriesOf = (
  sessions: readonly Session[],
  before: readonly Session[],
  measures: readonly Measure[],
): TrendSeries => {
  const summaryOf = (summary: Summary, keyOf = ({ name }: Measure) => name) =>
    Object.fromEntries(
      measures.map((measure): [string, TrendFigure] => {
        const [value, former] = [summary(sessions, measure), summary(before, measure)];
        const percentageDifference = former === 0 ? undefined : Math.round((100 * (value - former)) / former);
        return [keyOf(measure), { value, unit: measure.unit, percentageDifference }];
      }),
    );
  return {
    sessions: dayRecordsOf(sessions, measures),
    totalData: summaryOf(total),
    averageData: summaryOf(average, ({ name }) => (name === 'topSpeed' ? 'topSpeedAverage' : name)),
    bestData: summaryOf(best),
  };
};

/** The trend of the last `days` days, compared with as many days before them. */
export const trendsOf = (
  sessions: readonly Session[],
  until: number,
  days: number,
  units: Units,
): TrendData => {
  const from = dayStartOf(until) - (days - 1) * DAY_MS;
  const shown = sessions.filter(({ startedAt }) => startedAt >= from && startedAt <= until);
  const before = sessions.filter(({ startedAt }) => startedAt >= from - days * DAY_MS && startedAt < from);
  const series = (kind: Kind) => seriesOf(shown.filter(kind), before.filter(kind), measuresIn(units));
  return {
    dayFilter: days,
    allSessionData: series(anyKind),
    gamesData: series(isMatch),
    trainingData: series(isTraining),
    gameFormatsData: byGameFormat(series),
  };
};

const RANGES = [30, 90, 180, 365];
const MAX_RANGE_DAYS = 365;

/**
 * The shortest range, in days, that reaches back to the latest session of this type: 0 for trainings, 1 for matches,
 * any other number for both.
 */
export const latestRangeOf = (sessions: readonly Session[], until: number, sessionType: number) => {
  const kind = [isTraining, isMatch][sessionType] ?? anyKind;
  const latest = sessions.findLast((session) => kind(session) && session.startedAt <= until);
  const days = latest ? (dayStartOf(until) - dayStartOf(latest.startedAt)) / DAY_MS + 1 : 0;
  return RANGES.find((range) => days <= range) ?? MAX_RANGE_DAYS;
};
