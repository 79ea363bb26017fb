import { addError } from '@/core/errors/errorSlice';
import type { AppThunk } from '@/core/store/AppThunk';

/** Adds a diagnostic line. A sync writes hundreds of them, so the screen is redrawn only where they are shown. */
export const logDiagnostic =
  (line: string): AppThunk =>
  (dispatch, getState) => {
    if (getState().error.enabled) {
      dispatch(addError(line));
    }
  };
