import { createReducer } from '@reduxjs/toolkit';

/** The devices that a coach follows live. */
export interface K5LiveState {
  devices: unknown[];
}

const initialState: K5LiveState = { devices: [] };

export const k5LiveReducer = createReducer(initialState, () => {});
