import { reset } from '@/common/forms/formActions';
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

/** What was typed to get in is nobody's business afterwards. */
export const resetSignInForms = (): AppThunk => (dispatch) => {
  for (const form of [MAGIC_SIGNIN_FORM, SIGNIN_FORM, REGISTER_FORM] as const) {
    dispatch(reset(form));
  }
};
