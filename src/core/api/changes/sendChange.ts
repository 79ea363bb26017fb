import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';

/**
 * Sends a change to the server, and dispatches `taken` once the server has it. Resolves to true when it was taken.
 */
export const sendChange =
  (send: (api: Api) => Promise<unknown>, taken?: AppAction): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      await send(api);
    } catch (error) {
      logError(error);
      return false;
    }
    if (taken) {
      dispatch(taken);
    }
    return true;
  };
