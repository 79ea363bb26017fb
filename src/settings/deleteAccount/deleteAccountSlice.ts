import { createReducer } from '@reduxjs/toolkit';

export interface DeleteAccountState {
  isLoading: boolean;
}

const initialState: DeleteAccountState = { isLoading: false };

export const deleteAccountReducer = createReducer(initialState, () => {});
