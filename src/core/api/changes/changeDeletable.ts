import type { Api } from '@/core/api/Api';
import type { DeletableResult } from '@/core/api/answers/loadDeletable';
import { isGone } from '@/core/api/answers/RequestFailure';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import type { Change } from './change';
import { sendChange } from './sendChange';

interface DeletableChange {
  send: (api: Api) => Promise<unknown>;
  /** Dispatched once the server has saved the change, and also if the item was deleted. */
  afterSave: AppAction | (() => AppThunk<unknown>);
  change: Change;
  /** Asks the server whether the item was deleted. A refusal may also mean that the entries are invalid. */
  checkIfDeleted: AppThunk<Promise<boolean>>;
}

/** Like `sendChange`, for an item that another phone may have deleted. Resolves to null in that case. */
export const changeDeletable =
  ({ send, afterSave, change, checkIfDeleted }: DeletableChange): AppThunk<Promise<DeletableResult>> =>
  async (dispatch) => {
    let isDeleted = false;
    const sendOrFindDeleted = async (api: Api) => {
      try {
        await send(api);
      } catch (error) {
        isDeleted = isGone(error) && (await dispatch(checkIfDeleted).catch(() => false));
        if (!isDeleted) {
          throw error;
        }
      }
    };
    const isSaved = await dispatch(sendChange(sendOrFindDeleted, afterSave, change));
    return isDeleted ? null : isSaved;
  };
