import { createReducer } from '@reduxjs/toolkit';

export interface SettingsState {
  /** The unit chosen for each metric. */
  metricUnits: Readonly<Record<string, string>>;
}

const initialState: SettingsState = { metricUnits: {} };

export const settingsReducer = createReducer(initialState, () => {});
