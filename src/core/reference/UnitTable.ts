import * as v from 'valibot';
import { listOf, maybe, numeric, strictOptional } from '@/core/data/schemas';
import { perMetric } from './metrics';

export const MetricEntry = v.object({ metric: v.string(), data: maybe(numeric), unit: maybe(v.string()) });
export type MetricEntry = v.InferOutput<typeof MetricEntry>;

export const MetricUnit = v.object({
  unitId: v.pipe(v.union([v.string(), v.number()]), v.transform(String)),
  unit: v.string(),
});
export type MetricUnit = v.InferOutput<typeof MetricUnit>;

/** Units by metric. In a user's own table, the first unit of each metric is the chosen one. */
export const UnitTable = v.object(perMetric(strictOptional(listOf(MetricUnit))));
export type UnitTable = v.InferOutput<typeof UnitTable>;
