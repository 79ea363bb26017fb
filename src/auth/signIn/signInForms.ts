import { change, reset } from '@/common/forms/formActions';
import type { AppThunk } from '@/core/store/AppThunk';

export const MAGIC_SIGNIN_FORM = 'magicSignInForm';
export const SIGNIN_FORM = 'signInForm';
export const REGISTER_FORM = 'registrationForm';

declare module '@/common/forms/Forms' {
  interface Forms {
    magicSignInForm: { email: string };
    signInForm: { email: string; password: string };
    /** Shared by the first sign-up screen and the password screen; `country` is a country code. */
    registrationForm: {
      email: string;
      firstName: string;
      lastName: string;
      country: string;
      password: string;
    };
    requestPasswordReset: { email: string };
    forgotPassword: { code: string; password: string; passwordConfirm: string };
  }
}

const FORMS_WITH_EMAIL = [MAGIC_SIGNIN_FORM, REGISTER_FORM, 'requestPasswordReset'] as const;
export type FormWithEmail = (typeof FORMS_WITH_EMAIL)[number];

/** Enters the address in several forms at once, so that the user types it only once. */
export const typeEmail =
  (email: string): AppThunk =>
  (dispatch) => {
    for (const form of FORMS_WITH_EMAIL) {
      dispatch(change(form, 'email', email));
    }
  };

/** Clears all sign-in forms, including the passwords. */
export const resetSignInForms = (): AppThunk => (dispatch) => {
  for (const form of [...FORMS_WITH_EMAIL, SIGNIN_FORM] as const) {
    dispatch(reset(form));
  }
};
