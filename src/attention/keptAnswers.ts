import * as v from 'valibot';
import { retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';

const KeptAnswer = v.object({ isYes: v.boolean(), isSent: v.boolean() });

type TellServer = (isYes: boolean) => AppThunk<Promise<boolean>>;

const keyOf = (userId: number | null, question: string) => `ANSWERED_${userId}_${question}`;

/**
 * Keeps the user's answer on the phone until they sign out, so that no question comes back because the server
 * could not be told.
 */
export const giveAnswer =
  (question: string, isYes: boolean, tellServer: TellServer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const key = keyOf(getState().userData.userId, question);
    await storeData(key, { isYes, isSent: false });
    if (await dispatch(tellServer(isYes))) {
      await storeData(key, { isYes, isSent: true });
    }
  };

/** Resolves to true for a question that has its answer; one that never reached the server is sent again. */
export const hasAnswer =
  (question: string, tellServer: TellServer): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const kept = await retrieveData(keyOf(getState().userData.userId, question));
    if (!v.is(KeptAnswer, kept)) {
      return false;
    }
    if (!kept.isSent) {
      dispatch(giveAnswer(question, kept.isYes, tellServer));
    }
    return true;
  };
