import { createAction, createReducer } from '@reduxjs/toolkit';

export const SWITCH_TO_DEMO = createAction<boolean>('SWITCH_TO_DEMO');

export interface DemoInfoState {
  /** The demo is open, and the user has an account of their own to return to. */
  isInDemo: boolean;
}

const initialState: DemoInfoState = { isInDemo: false };

export const demoInfoReducer = createReducer(initialState, (builder) => {
  builder.addCase(SWITCH_TO_DEMO, (state, { payload }) => {
    state.isInDemo = payload;
  });
});
