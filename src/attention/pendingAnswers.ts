import * as v from 'valibot';
import { removeAsyncKey, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';

const PendingAnswer = v.object({ isYes: v.boolean() });

type SendAnswer = (isYes: boolean) => AppThunk<Promise<boolean>>;

const keyOf = (userId: number | null, question: string) => `ANSWERED_${userId}_${question}`;

/**
 * Keeps the user's answer on the phone until the server has received it, so that an answered question does not come
 * back. After that, the server alone decides what is asked.
 */
export const submitAnswer =
  (question: string, isYes: boolean, sendAnswer: SendAnswer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const key = keyOf(getState().userData.userId, question);
    await storeData(key, { isYes });
    if (await dispatch(sendAnswer(isYes))) {
      await removeAsyncKey(key);
    }
  };

/** If the server does not have the user's answer to a question yet, sends it again and resolves to true. */
export const resendPendingAnswer =
  (question: string, sendAnswer: SendAnswer): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const pending = await retrieveData(keyOf(getState().userData.userId, question));
    if (!v.is(PendingAnswer, pending)) {
      return false;
    }
    dispatch(submitAnswer(question, pending.isYes, sendAnswer));
    return true;
  };
