import { createReducer } from '@reduxjs/toolkit';

export interface BenchmarksState {
  benchmarks: unknown[];
}

const initialState: BenchmarksState = { benchmarks: [] };

export const benchmarksReducer = createReducer(initialState, () => {});
