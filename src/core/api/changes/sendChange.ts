import type { Api } from '@/core/api/Api';
import { logError } from '@/core/log';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { type Change, tellChange } from './change';

/** What the phone does with a change that the server has, such as to store it or to load what follows from it. */
type Taken<Answer> = AppAction | ((answer: Answer) => AppAction | AppThunk<unknown>);

/**
 * Sends a change to the server. Resolves to true once the server has it and `taken` is done. By then, screens that
 * show the changed data have been told to load it again.
 */
export const sendChange =
  <Answer>(
    send: (api: Api) => Promise<Answer>,
    taken?: Taken<Answer>,
    change?: Change,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    let answer: Answer;
    try {
      answer = await send(api);
    } catch (error) {
      logError(error);
      if (change) {
        await dispatch(tellChange(change, false));
      }
      return false;
    }
    const done =
      taken && dispatch((typeof taken === 'function' ? taken(answer) : taken) as AppThunk<unknown>);
    await Promise.all([done, change && dispatch(tellChange(change))]);
    return true;
  };
