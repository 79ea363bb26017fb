import { createReducer } from '@reduxjs/toolkit';
import { logoutUserSuccess } from '../../auth/actions';

export interface DeleteAccountState {
  isLoading: boolean;
}

const initialState: DeleteAccountState = { isLoading: false };

export const deleteAccountReducer = createReducer(initialState, (builder) => {
  builder.addCase(logoutUserSuccess, () => initialState);
});
