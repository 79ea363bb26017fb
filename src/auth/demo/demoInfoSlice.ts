import { createAction, createReducer } from '@reduxjs/toolkit';

export const SWITCH_TO_DEMO = createAction<boolean>('SWITCH_TO_DEMO');

export interface DemoInfoState {
  /** True if the demo is open and the user has their own account to return to. */
  isInDemo: boolean;
}

const initialState: DemoInfoState = { isInDemo: false };

export const demoInfoReducer = createReducer(initialState, (builder) => {
  builder.addCase(SWITCH_TO_DEMO, (state, { payload }) => {
    state.isInDemo = payload;
  });
});
