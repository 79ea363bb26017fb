import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';

/** Resolves to true once the server has taken it. */
export const sendChange =
  (send: (api: Api) => Promise<unknown>): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      await send(api);
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };
