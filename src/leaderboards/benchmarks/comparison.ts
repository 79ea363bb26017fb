import { round } from '@/core/figures';
import type { MetricKey } from '@/core/reference/metrics';
import type { TranslationKey } from '@/i18n/tables/en';
import type { BenchmarkRecord } from './BenchmarkRecord';
import type { BenchmarksState } from './benchmarksSlice';

export interface BenchmarkComparisonEntry {
  name: TranslationKey;
  test: BenchmarkRecord;
  /** Undefined when the metric was not measured in this test. */
  value?: number;
  unit: string;
  /** The bar's height, in percent of the highest bar. */
  percentage: number;
  /** Change since the first test, in percent. Undefined for the first test itself. */
  percentageDifference?: number;
}

const differenceOf = (value?: number, initial?: number) => {
  if (value === undefined || initial === undefined) {
    return undefined;
  }
  if (initial > 0) {
    return round(((value - initial) / initial) * 100, 2);
  }
  // There is no percentage of zero, so any growth from it counts as 100 percent.
  return value === initial ? 0 : 100;
};

/** The first test, the chosen one and the latest, without duplicates. Empty if the first is unknown. */
export const compareBenchmarks = (
  { benchmarks, notableBenchmarks }: BenchmarksState,
  sessionId: number,
  metric: MetricKey,
): BenchmarkComparisonEntry[] => {
  const testOf = (id: number | undefined) => benchmarks?.find((benchmark) => benchmark.sessionId === id);
  const initial = testOf(notableBenchmarks?.initialBenchmarkId);
  if (!initial) {
    return [];
  }
  const candidates: [TranslationKey, BenchmarkRecord | undefined][] = [
    ['benchmarkDetailsScreen.Initial', initial],
    ['benchmarkDetailsScreen.selected', testOf(sessionId)],
    ['benchmarkDetailsScreen.last', testOf(notableBenchmarks?.recentBenchmarkId)],
  ];
  const shown = candidates.flatMap(([name, test], index) =>
    test && candidates.findIndex(([, other]) => other === test) === index ? [{ name, test }] : [],
  );
  const highest = Math.max(...shown.map(({ test }) => test.metrics[metric]?.value ?? 0));
  return shown.map(({ name, test }) => {
    const { value, unit = '' } = test.metrics[metric] ?? {};
    return {
      name,
      test,
      value,
      unit,
      percentage: highest > 0 ? ((value ?? 0) / highest) * 100 : 0,
      percentageDifference:
        test === initial ? undefined : differenceOf(value, initial.metrics[metric]?.value),
    };
  });
};
