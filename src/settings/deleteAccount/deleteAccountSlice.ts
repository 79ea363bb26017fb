import { createAction, createReducer } from '@reduxjs/toolkit';

export const DELETE_ACCOUNT_SET_LOADING = createAction<boolean>('DELETE_ACCOUNT_SET_LOADING');

export interface DeleteAccountState {
  /** True while the app waits for the server to delete the account. */
  isLoading: boolean;
}

const initialState: DeleteAccountState = { isLoading: false };

export const deleteAccountReducer = createReducer(initialState, (builder) => {
  builder.addCase(DELETE_ACCOUNT_SET_LOADING, (state, { payload }) => {
    state.isLoading = payload;
  });
});
