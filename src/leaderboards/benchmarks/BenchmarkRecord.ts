import * as v from 'valibot';
import { maybe, numeric } from '@/core/data/schemas';
import { perMetric } from '@/core/reference/metrics';

const BenchmarkFigure = maybe(v.object({ value: numeric, unit: maybe(v.string()) }));

/** One benchmark test: a session that the player marked as one. */
export const BenchmarkRecord = v.object({
  sessionId: numeric,
  /** Unix seconds. */
  startTimestamp: numeric,
  metrics: v.object(perMetric(BenchmarkFigure)),
});
export type BenchmarkRecord = v.InferOutput<typeof BenchmarkRecord>;

/** The session ids of the first and of the latest test, if there is one. */
export const NotableBenchmarks = v.object({
  initialBenchmarkId: maybe(numeric),
  recentBenchmarkId: maybe(numeric),
});
export type NotableBenchmarks = v.InferOutput<typeof NotableBenchmarks>;
