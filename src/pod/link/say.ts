import { addError } from '@/core/errors/errorSlice';
import type { AppThunk } from '@/core/store/AppThunk';

/** A line for who looks into a fault. A sync has hundreds of them, so they cost nobody else a redraw. */
export const say =
  (line: string): AppThunk =>
  (dispatch, getState) => {
    if (getState().error.enabled) {
      dispatch(addError(line));
    }
  };
