import { createAction } from '@reduxjs/toolkit';

export const LOGOUT_USER_SUCCESS = 'logoutUserSuccess';

/** The last step of every sign-out. The root reducer then clears the user's data. */
export const logoutUserSuccess = createAction(LOGOUT_USER_SUCCESS);
export const LOGOUT_USER_FAILED = createAction<string>('logoutUserFailed');
