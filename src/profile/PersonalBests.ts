import * as v from 'valibot';
import { listOf, maybe, strictOptional } from '@/core/data/schemas';
import { getGameFormatIdBySessionTypeFilter, SessionTypeFilter } from '@/core/reference/gameFormats';
import { MetricEntry } from '@/core/reference/UnitTable';

/** A player's best figures of all sessions, and of each kind of session. */
export const PersonalBests = v.object({
  metrics: strictOptional(listOf(MetricEntry)),
  gameMetrics: maybe(listOf(MetricEntry)),
  trainingMetrics: maybe(listOf(MetricEntry)),
  /** The best figures in each game format. */
  gameFormatsMetrics: maybe(
    v.object({
      1: maybe(listOf(MetricEntry)),
      2: maybe(listOf(MetricEntry)),
      3: maybe(listOf(MetricEntry)),
    }),
  ),
});
export type PersonalBests = v.InferOutput<typeof PersonalBests>;

/** False before the first session and while the bests are loading, because all of them are 0 then. */
export const hasBests = ({ metrics = [] }: PersonalBests) => metrics.some(({ data = 0 }) => data > 0);

/** The bests of one kind of session. Without `gameFormatsMetrics`, a game format gets those of all sessions. */
export const getPersonalBestMetrics = (bests: PersonalBests, filter: SessionTypeFilter) => {
  const gameFormatId = getGameFormatIdBySessionTypeFilter(filter);
  if (gameFormatId && bests.gameFormatsMetrics) {
    return bests.gameFormatsMetrics[gameFormatId];
  }
  switch (filter) {
    case SessionTypeFilter.GAMES:
      return bests.gameMetrics;
    case SessionTypeFilter.TRAINING:
      return bests.trainingMetrics;
    default:
      return bests.metrics;
  }
};
