import { useLoad } from '@/common/loading/useLoad';
import { useReloadAfter } from '@/common/loading/useReloadAfter';
import { load } from '@/core/api/answers/load';
import { BENCHMARKS, NOTABLE_BENCHMARKS } from '@/core/api/endpoints';
import { listOf } from '@/core/data/readers';
import type { AppThunk } from '@/core/store/AppThunk';
import { BenchmarkRecord, NotableBenchmarks } from './BenchmarkRecord';
import { BENCHMARK_ALL_SUCCESS, BENCHMARK_NOTABLE_SUCCESS } from './benchmarksSlice';

const getAllBenchmarks = () => load(BENCHMARKS, listOf(BenchmarkRecord), BENCHMARK_ALL_SUCCESS);

const getNotableBenchmarkIds = () => load(NOTABLE_BENCHMARKS, NotableBenchmarks, BENCHMARK_NOTABLE_SUCCESS);

/** Loads the player's tests, and which are the first and the latest. Resolves to true when all has arrived. */
export const refreshBenchmarks = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const arrivals = await Promise.all([dispatch(getAllBenchmarks()), dispatch(getNotableBenchmarkIds())]);
  return arrivals.every(Boolean);
};

export const useBenchmarksLoad = () => useReloadAfter(['sessions', 'units'], useLoad(refreshBenchmarks));
