import { createAction, createReducer } from '@reduxjs/toolkit';
import type { BenchmarkRecord, NotableBenchmarks } from './BenchmarkRecord';

export const BENCHMARK_ALL_SUCCESS = createAction<BenchmarkRecord[]>('BENCHMARK_ALL_SUCCESS');
export const BENCHMARK_NOTABLE_SUCCESS = createAction<NotableBenchmarks>('BENCHMARK_NOTABLE_SUCCESS');

export interface BenchmarksState {
  /** The tests in the server's order. Null until they are loaded. */
  benchmarks: BenchmarkRecord[] | null;
  notableBenchmarks: NotableBenchmarks | null;
}

const initialState: BenchmarksState = { benchmarks: null, notableBenchmarks: null };

export const benchmarksReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(BENCHMARK_ALL_SUCCESS, (state, { payload }) => {
      state.benchmarks = payload;
    })
    .addCase(BENCHMARK_NOTABLE_SUCCESS, (state, { payload }) => {
      state.notableBenchmarks = payload;
    });
});
