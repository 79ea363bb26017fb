import { createAction, createReducer } from '@reduxjs/toolkit';

export const SWITCH_TO_DEMO = createAction<boolean>('SWITCH_TO_DEMO');

export interface DemoInfoState {
  /** Somebody with an account of his own looks at the demo and can go back to it. */
  isInDemo: boolean;
}

const initialState: DemoInfoState = { isInDemo: false };

export const demoInfoReducer = createReducer(initialState, (builder) => {
  builder.addCase(SWITCH_TO_DEMO, (state, { payload }) => {
    state.isInDemo = payload;
  });
});
