import { getMetricDisplayNameLocalised, mainMetrics } from '@/core/reference/metrics';

/** The tabs of leaderboards and benchmarks. */
export const metricTabs = () =>
  mainMetrics.map(({ Key }) => ({ key: Key, name: getMetricDisplayNameLocalised(Key) }));
