import { createAction, createReducer } from '@reduxjs/toolkit';
import type { UnitTable } from '@/core/reference/UnitTable';

export const SYSTEM_METRICS_RECEIVED = createAction<UnitTable>('systemMetricsReceived');
export const USER_METRICS_RECEIVED = createAction<UnitTable>('userMetricsReceived');

export interface SettingsState {
  /** The units that the server offers. */
  systemMetrics: UnitTable;
  /** The units that the user has chosen. The first one of each metric is in use. */
  userMetrics: UnitTable;
}

const initialState: SettingsState = { systemMetrics: {}, userMetrics: {} };

export const settingsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(SYSTEM_METRICS_RECEIVED, (state, { payload }) => {
      state.systemMetrics = payload;
    })
    .addCase(USER_METRICS_RECEIVED, (state, { payload }) => {
      state.userMetrics = payload;
    });
});
