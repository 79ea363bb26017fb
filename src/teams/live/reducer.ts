import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess } from '../../auth/actions';

/** The devices that a coach follows live. */
export interface K5LiveState {
  devices: unknown[];
}

const initialState: K5LiveState = { devices: [] };

export const k5LiveReducer = createReducer(initialState, (builder) => {
  builder.addCase(logoutUserSuccess, () => initialState);
});
