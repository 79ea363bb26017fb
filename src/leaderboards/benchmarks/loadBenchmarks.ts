import { useLoad } from '@/common/loading/useLoad';
import { useReloadAfter } from '@/common/loading/useReloadAfter';
import { checkIfDeletedAt } from '@/core/api/answers/checkIfDeletedAt';
import { load } from '@/core/api/answers/load';
import type { DeletableResult } from '@/core/api/answers/loadDeletable';
import { BENCHMARKS, NOTABLE_BENCHMARKS, SESSION_DETAILS } from '@/core/api/endpoints';
import { listOf } from '@/core/data/schemas';
import type { AppThunk } from '@/core/store/AppThunk';
import { BenchmarkRecord, NotableBenchmarks } from './BenchmarkRecord';
import { BENCHMARK_ALL_SUCCESS, BENCHMARK_NOTABLE_SUCCESS } from './benchmarksSlice';

const getAllBenchmarks = () => load(BENCHMARKS, listOf(BenchmarkRecord), BENCHMARK_ALL_SUCCESS);

const getNotableBenchmarkIds = () => load(NOTABLE_BENCHMARKS, NotableBenchmarks, BENCHMARK_NOTABLE_SUCCESS);

/** Loads the player's tests, and which are the first and the latest. Resolves to true if all arrived. */
export const refreshBenchmarks = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  const arrivals = await Promise.all([dispatch(getAllBenchmarks()), dispatch(getNotableBenchmarkIds())]);
  return arrivals.every(Boolean);
};

/** Loads the player's tests for the screen of one of them. Resolves to null if its session was deleted. */
const loadBenchmarkDetails =
  (sessionId: number): AppThunk<Promise<DeletableResult>> =>
  async (dispatch, getState) => {
    const hasArrived = await dispatch(refreshBenchmarks());
    const isListed = getState().benchmarks.benchmarks?.some((test) => test.sessionId === sessionId);
    const isGone =
      hasArrived && !isListed && (await dispatch(checkIfDeletedAt(SESSION_DETAILS({ sessionId }))));
    return isGone ? null : hasArrived;
  };

const RELOAD_AFTER = ['sessions', 'units'] as const;

export const useBenchmarksLoad = () => useReloadAfter(RELOAD_AFTER, useLoad(refreshBenchmarks));

export const useBenchmarkDetailsLoad = (sessionId: number) =>
  useReloadAfter(RELOAD_AFTER, useLoad(loadBenchmarkDetails, sessionId));
