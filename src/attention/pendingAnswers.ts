import * as v from 'valibot';
import { removeAsyncKey, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';

const PendingAnswer = v.object({ isYes: v.boolean() });

type SendAnswer = (isYes: boolean) => AppThunk<Promise<boolean>>;

const keyOf = (userId: number | null, popUpId: string) => `ANSWERED_${userId}_${popUpId}`;

/**
 * Sends the user's answer to a pop-up. Keeps it on the phone until the server has received it, so that an
 * answered pop-up does not come back. After that, the server alone decides which pop-ups appear.
 */
export const submitAnswer =
  (popUpId: string, isYes: boolean, sendAnswer: SendAnswer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const key = keyOf(getState().userData.userId, popUpId);
    await storeData(key, { isYes });
    if (await dispatch(sendAnswer(isYes))) {
      await removeAsyncKey(key);
    }
  };

/** If the server does not have the user's answer to a pop-up yet, sends it again and resolves to true. */
export const resendPendingAnswer =
  (popUpId: string, sendAnswer: SendAnswer): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const pending = await retrieveData(keyOf(getState().userData.userId, popUpId));
    if (!v.is(PendingAnswer, pending)) {
      return false;
    }
    dispatch(submitAnswer(popUpId, pending.isYes, sendAnswer));
    return true;
  };
