import type { Api } from '@/core/api/Api';
import type { DeletableResult } from '@/core/api/answers/loadDeletable';
import { isRefused } from '@/core/api/answers/RequestFailure';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import type { Change } from './change';
import { sendChange } from './sendChange';

interface DeletableChange {
  send: (api: Api) => Promise<unknown>;
  /** Dispatched once the server has saved the change, and also if the item is gone. */
  afterSave: AppAction | (() => AppThunk<unknown>);
  change: Change;
  /** Asks the server whether the item is gone. A refusal alone does not say so: the entries may be invalid. */
  checkIfDeleted: AppThunk<Promise<boolean>>;
}

/** Like `sendChange`, for an item that somebody may delete on another phone. Resolves to null if it is gone. */
export const changeDeletable =
  ({
    send,
    afterSave,
    change,
    checkIfDeleted: isGone,
  }: DeletableChange): AppThunk<Promise<DeletableResult>> =>
  async (dispatch) => {
    let isDeleted = false;
    const sendOrFindDeleted = async (api: Api) => {
      try {
        await send(api);
      } catch (error) {
        isDeleted = isRefused(error) && (await dispatch(isGone).catch(() => false));
        if (!isDeleted) {
          throw error;
        }
      }
    };
    const isSaved = await dispatch(sendChange(sendOrFindDeleted, afterSave, change));
    return isDeleted ? null : isSaved;
  };
