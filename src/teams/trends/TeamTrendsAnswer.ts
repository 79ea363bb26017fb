import * as v from 'valibot';
import { flag, listOf, maybe, numeric, strictOptional } from '@/core/data/schemas';
import { perMetric } from '@/core/reference/metrics';

const TeamFigure = v.object({ value: numeric, unit: maybe(v.string()) });

const TeamFigures = v.object(perMetric(maybe(TeamFigure)));

const TeamTrendSession = v.object({
  /** Milliseconds. */
  startTime: numeric,
  /** 0 for a training, 1 for a game. */
  sessionType: maybe(numeric),
  isMatchAndTraining: flag,
  avgMetrics: maybe(TeamFigures),
  sumMetrics: maybe(TeamFigures),
});

/** The trends of the squads in the user's teams. */
export const TeamTrendsAnswer = v.object({
  sessionCount: numeric,
  /** By squad id. Null when a squad's trend could not be read. */
  trends: v.nullish(
    v.record(
      v.string(),
      v.union([
        strictOptional(v.object({ sessions: strictOptional(listOf(TeamTrendSession)) })),
        v.pipe(
          v.unknown(),
          v.transform(() => null),
        ),
      ]),
    ),
    {},
  ),
});
export type TeamTrendsAnswer = v.InferOutput<typeof TeamTrendsAnswer>;
