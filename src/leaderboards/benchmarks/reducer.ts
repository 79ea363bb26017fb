import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess } from '../../auth/actions';

export interface BenchmarksState {
  benchmarks: unknown[];
}

const initialState: BenchmarksState = { benchmarks: [] };

export const benchmarksReducer = createReducer(initialState, (builder) => {
  builder.addCase(logoutUserSuccess, () => initialState);
});
