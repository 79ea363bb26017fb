import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { announceChange, type Change } from './change';

/** What to dispatch once the server has saved the change, for example to store it or to load related data. */
type AfterSave<Answer> = AppAction | ((answer: Answer) => AppAction | AppThunk<unknown>);

/**
 * Sends a change to the server. Resolves to true once the server has saved it and `afterSave` is done. By then,
 * screens that show the changed data have been told to load it again.
 */
export const sendChange =
  <Answer>(
    send: (api: Api) => Promise<Answer>,
    afterSave?: AfterSave<Answer>,
    change?: Change,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    let answer: Answer;
    try {
      answer = await send(api);
    } catch (error) {
      logError(error);
      if (change) {
        await dispatch(announceChange(change, false));
      }
      return false;
    }
    const done =
      afterSave &&
      dispatch((typeof afterSave === 'function' ? afterSave(answer) : afterSave) as AppThunk<unknown>);
    await Promise.all([done, change && dispatch(announceChange(change))]);
    return true;
  };
