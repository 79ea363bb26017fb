import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess, SWITCH_TO_DEMO } from './actions';

export interface DemoInfoState {
  /** Somebody with an account of his own looks at the demo and can go back to it. */
  isInDemo: boolean;
}

const initialState: DemoInfoState = { isInDemo: false };

export const demoInfoReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(SWITCH_TO_DEMO, (state, { payload }) => {
      state.isInDemo = payload;
    })
    .addCase(logoutUserSuccess, () => initialState);
});
