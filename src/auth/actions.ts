import { createAction } from '@reduxjs/toolkit';
import type { CountryRecord } from './CountryRecord';
import type { HealthKitStatus } from './healthKitStatusReducer';
import type { ClubBadge } from './introReducer';
import type { PendingReset } from './loginReducer';
import type { RegisterParams } from './RegisterParams';
import type { StoredResetToken } from './StoredResetToken';

export const LOGOUT_USER_SUCCESS = 'logoutUserSuccess';

/** The last step of every sign-out: each slice then forgets what belonged to the user. */
export const logoutUserSuccess = createAction(LOGOUT_USER_SUCCESS);
export const LOGOUT_USER_FAILED = createAction<string>('logoutUserFailed');

export const RESET_LOGIN_ERRORS = createAction('resetLoginErrors');
/** With the server's own words; without any where it did not answer. */
export const LOGIN_USER_FAILED = createAction<string | undefined>('loginUserFailed');
export const SEND_MAGIC_SIGNIN_FAILED = createAction('sendMagicSendInFailed');

export const REQUEST_RESET_PASSWORD_SUCCESS = createAction<PendingReset>('requestResetPasswordSuccess');
export const REQUEST_RESET_PASSWORD_FAILED = createAction<string | undefined>('resetPasswordError');
/** A new password ends in the same two actions as the request for its code. */
export const RESET_PASSWORD_SUCCESS = REQUEST_RESET_PASSWORD_SUCCESS;
export const RESET_PASSWORD_FAILED = REQUEST_RESET_PASSWORD_FAILED;
export const RESET_PASSWORD_STORED = createAction<StoredResetToken>('resetPasswordStored');

export const RESET_REGISTER_ERRORS = createAction('resetRegisterErrors');
export const SET_REGISTER_PARAMS = createAction<RegisterParams>('SET_REGISTER_PARAMS');
export const REGISTER_USER_SUCCESS = createAction('registerUserSuccess');
export const REGISTER_USER_FAILED = createAction('registerUserFailed');
export const REGISTER_LOADING_CHANGE = createAction<boolean>('REGISTER_LOADING_CHANGE');

export const COUNTRIES = createAction<CountryRecord[]>('COUNTRIES');
export const SELECTED_COUNTRY = createAction<CountryRecord | null>('SELECTED_COUNTRY');

export const SWITCH_TO_DEMO = createAction<boolean>('SWITCH_TO_DEMO');

export const CLUB_IMAGES_INFO = createAction<ClubBadge[]>('CLUB_IMAGES_INFO');
export const HEALTHKIT_STATUS_CHANGE = createAction<Partial<HealthKitStatus>>('HEALTHKIT_STATUS_CHANGE');
