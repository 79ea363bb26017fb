import { metricDefinitions } from '@/core/reference/metrics';
import type { SessionDetailsCards } from '@/sessions/details/SessionDetailsCards';
import type {
  FiveMinuteSeries,
  HeatPoint,
  SessionHeatmapData,
  SessionPositionalSplits,
  SessionPowerPlays,
  SplitActivityStats,
} from '@/sessions/details/SessionSplits';
import { professionalOf } from '../athletes';
import { addFigures, type Figures, figuresOf, type Span } from '../figures';
import {
  averageOf,
  bestOf,
  type Measure,
  measuresIn,
  measuresPerMinuteIn,
  rounded,
  type Units,
} from '../metrics';
import type { Placement } from '../recording/placement';
import {
  countedSpans,
  figuresOfParts,
  figuresOfSession,
  partsOf,
  recordingOf,
  type Session,
  wholeOf,
} from '../Session';
import { comparisonOf, earlierThan } from './history';
import { arrowsOf, bandsOf, heatOf, type Resolution, topSpeedOf } from './maps';

type Split = 'firstHalf' | 'secondHalf' | 'all';

/** A match is split into halves, a training is not. */
const splitsOf = (session: Session): [Split, Span][] => {
  const [first, second] = partsOf(session);
  const isInHalves = session.isSetUp && session.setUp.isMatch && first && second;
  return isInHalves
    ? [
        ['firstHalf', first],
        ['secondHalf', second],
      ]
    : countedSpans(session).map((span) => ['all', span]);
};

const bySplit = <Part>(parts: readonly (readonly [Split, Part])[]): Partial<Record<Split, Part>> =>
  Object.fromEntries(parts);

/** The same session as a professional would have played it. */
const asProfessional = (session: Session): Session => ({
  ...session,
  playerId: professionalOf(session.playerId),
});

export const cardsOf = (
  session: Session,
  sessions: readonly Session[],
  units: Units,
): Omit<SessionDetailsCards, 'hasGaps'> => {
  const earlier = earlierThan(session, sessions);
  const professional = figuresOfSession(asProfessional(session));

  const metricCardOf = (measure: Measure) => {
    const { name, unit, digits } = measure;
    const { value, best, average, target } = comparisonOf(session, earlier, measure);
    return {
      metricName: name,
      value,
      unit,
      personalBest: best,
      differencePersonalBest: rounded(value - best, digits),
      average,
      differenceAverage: rounded(value - average, digits),
      target: target.min,
      targetMinValue: target.min,
      targetMaxValue: target.max,
      differenceTarget: rounded(value - target.min, digits),
    };
  };
  const comparisonCardOf = (measure: Measure) => {
    const { value, target } = comparisonOf(session, earlier, measure);
    const pro = measure.read(professional);
    const highest = Math.max(value, target.min, pro) || 1;
    const percentOf = (part: number) => Math.round((95 * part) / highest);
    return {
      metricName: measure.name,
      value,
      unit: measure.unit,
      youPercentage: percentOf(value),
      community: target.min,
      communityPercentage: percentOf(target.min),
      pro,
      proPercentage: percentOf(pro),
    };
  };
  const measures = measuresIn(units);
  return {
    metricCards: [...measures, ...measuresPerMinuteIn(units)].map(metricCardOf),
    comparisonCards: session.setUp.isMatch ? measures.map(comparisonCardOf) : [],
  };
};

/** In seconds. */
const FIVE_MINUTES = 300;

/** The parts of the recording between two seconds of the counted time. Breaks don't count. */
const spansBetween = (counted: readonly Span[], start: number, end: number): Span[] => {
  let before = 0;
  return counted.flatMap(({ from, to }) => {
    const part = { from: from + Math.max(0, start - before), to: Math.min(to, from + end - before) };
    before += to - from;
    return part.from < part.to ? [part] : [];
  });
};

/** Divides the counted time into blocks of five minutes. What is left over belongs to the last block. */
const fiveMinuteBlocksOf = (counted: readonly Span[]): Span[][] => {
  const seconds = counted.reduce((sum, { from, to }) => sum + to - from, 0);
  const count = Math.max(1, Math.floor(seconds / FIVE_MINUTES));
  return Array.from({ length: count }, (_, index) =>
    spansBetween(counted, index * FIVE_MINUTES, index === count - 1 ? seconds : (index + 1) * FIVE_MINUTES),
  );
};

export const fiveMinutesOf = (session: Session, units: Units): FiveMinuteSeries[] => {
  const { speeds } = recordingOf(session);
  const figures = fiveMinuteBlocksOf(countedSpans(session)).map((spans) =>
    addFigures(spans.map((span) => figuresOf(speeds, span))),
  );
  return measuresIn(units).map(({ name, read }) => ({ metric: name, data: figures.map(read) }));
};

/** The figures of each half and of the whole session, compared with the same part of earlier sessions. */
export const statisticsOf = (
  session: Session,
  sessions: readonly Session[],
  units: Units,
): SplitActivityStats => {
  const earlier = earlierThan(session, sessions);
  const compareStatistics = (own: Figures, others: readonly Figures[]) =>
    Object.fromEntries(
      measuresIn(units).flatMap(({ name, digits, read }) => {
        const values = others.map(read);
        const { activityValueKey } = metricDefinitions[name].map;
        return [
          [activityValueKey, read(own)],
          [`${activityValueKey}PB`, bestOf(values)],
          [`${activityValueKey}Average`, averageOf(values, digits)],
        ];
      }),
    );
  const { speeds } = recordingOf(session);
  const halves = splitsOf(session)
    .filter(([split]) => split !== 'all')
    .map(([split, span], index) => {
      const sameHalves = earlier.flatMap((other) => figuresOfParts(other)[index] ?? []);
      return [split, compareStatistics(figuresOf(speeds, span), sameHalves)] as const;
    });
  return bySplit([
    ...halves,
    ['all', compareStatistics(figuresOfSession(session), earlier.map(figuresOfSession))],
  ]);
};

export const heatmapOf = (session: Session, pitch: Placement, grid: Resolution): SessionHeatmapData => {
  const { track } = recordingOf(session);
  return bySplit(
    splitsOf(session).map(([split, span]) => [
      split,
      {
        activityType: split,
        heatmap: { data: heatOf(track, span, pitch, grid) },
        zonal: bandsOf(track, span, pitch),
      },
    ]),
  );
};

export const powerPlaysOf = (session: Session, pitch: Placement): SessionPowerPlays => {
  const { speeds, track } = recordingOf(session);
  return {
    powerPlaysData: splitsOf(session).map(([split, span]) => ({
      activityType: split,
      powerPlays: arrowsOf(speeds, track, span, pitch),
    })),
    pitch: { width: rounded(pitch.width, 1), length: rounded(pitch.length, 1) },
  };
};

export const topSpeedsOf = (session: Session, pitch: Placement): SessionPositionalSplits => {
  const { speeds, track } = recordingOf(session);
  return {
    positionalData: splitsOf(session).map(([split, span]) => ({
      activityType: split,
      topSpeedPoint: topSpeedOf(speeds, track, span, pitch),
    })),
  };
};

/** The player's heat, and that of a professional in the same position. */
export const heatOfPlayerAndProfessional = (
  session: Session,
  pitch: Placement,
  grid: Resolution,
): { player: HeatPoint[]; professional: HeatPoint[] } => {
  const heat = (of: Session) => {
    const span = splitsOf(of)[0]?.[1] ?? wholeOf(of);
    return heatOf(recordingOf(of).track, span, pitch, grid);
  };
  return { player: heat(session), professional: heat(asProfessional(session)) };
};
