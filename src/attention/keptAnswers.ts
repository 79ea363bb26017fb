import * as v from 'valibot';
import { removeAsyncKey, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';

const KeptAnswer = v.object({ isYes: v.boolean() });

type TellServer = (isYes: boolean) => AppThunk<Promise<boolean>>;

const keyOf = (userId: number | null, question: string) => `ANSWERED_${userId}_${question}`;

/**
 * Keeps the user's answer on the phone until the server has it, so that no question comes back because the server
 * could not be told. From then on the server alone decides what is asked.
 */
export const giveAnswer =
  (question: string, isYes: boolean, tellServer: TellServer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const key = keyOf(getState().userData.userId, question);
    await storeData(key, { isYes });
    if (await dispatch(tellServer(isYes))) {
      await removeAsyncKey(key);
    }
  };

/** Resolves to true for a question whose answer has not reached the server yet, and sends that again. */
export const hasAnswer =
  (question: string, tellServer: TellServer): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const kept = await retrieveData(keyOf(getState().userData.userId, question));
    if (!v.is(KeptAnswer, kept)) {
      return false;
    }
    dispatch(giveAnswer(question, kept.isYes, tellServer));
    return true;
  };
