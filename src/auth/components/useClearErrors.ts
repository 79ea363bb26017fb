import { RESET_LOGIN_ERRORS } from '@/auth/signIn/loginSlice';
import type { FormWithEmail } from '@/auth/signIn/signInForms';
import { RESET_REGISTER_ERRORS } from '@/auth/signUp/registerSlice';
import { untouch } from '@/common/forms/formActions';
import { useOnOpening } from '@/core/router/useOnOpening';
import { useAppDispatch } from '@/core/store/hooks';

/**
 * Clears the errors of other screens when this one opens. `forgotPasswordScreen` must not use this, since it would
 * also clear the token of the pending reset.
 */
export const useClearErrors = (form: FormWithEmail) => {
  const dispatch = useAppDispatch();
  useOnOpening(() => {
    dispatch(RESET_LOGIN_ERRORS());
    dispatch(RESET_REGISTER_ERRORS());
    dispatch(untouch(form));
  });
};
