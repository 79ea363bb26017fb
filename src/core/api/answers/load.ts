import type * as v from 'valibot';
import type { Api } from '@/core/api/Api';
import { check } from '@/core/data/check';
import { AppEventBus, TOKEN_REFUSED } from '@/core/events/AppEventBus';
import { loadingStart } from '@/core/loading/loadingSlice';
import { logError } from '@/core/log';
import { isOnAppServer } from '@/core/serverAddress/baseUrl';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { askAgainAfterSave, isLatest, type Question } from './answerAge';
import { failureOf, type RequestFailure, type ServerAnswer } from './RequestFailure';
import { isTokenRefused } from './serverErrors';

interface LoadOptions {
  /** Asks by POST, with this body. */
  body?: unknown;
  /** In place of a request of its own. */
  ask?: (api: Api) => Promise<ServerAnswer>;
  /** What a failure tells, for whoever shows more of it than that nothing arrived. */
  failed?: (failure: RequestFailure, api: Api) => AppAction | null | Promise<AppAction | null>;
  /** Marks the load as running in the `loading` slice, under this id. */
  loadingId?: string;
  /** The store forgets it when another one opens. What the phone has kept of it then counts again. */
  isForgotten?: boolean;
}

/** Any answer of the server's own is newer than a stored one, and of those the one that was stored last. */
const rankOf = ({ storedAt }: ServerAnswer, { rank }: Question) =>
  storedAt === undefined ? rank : storedAt - Number.MAX_SAFE_INTEGER;

/**
 * Asks for one thing, checks it and stores it. Resolves to true when it has arrived. An answer to an earlier
 * request never replaces that to a later one, nor what was saved meanwhile. `received` may also give a thunk, which
 * stores the answer in its own way and resolves to whether it is enough.
 */
export const load =
  <const Schema extends v.GenericSchema>(
    path: string,
    schema: Schema,
    received: (data: v.InferOutput<Schema>, question: Question) => AppAction | AppThunk<Promise<boolean>>,
    { body, ask, failed, loadingId, isForgotten }: LoadOptions = {},
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const loaded = loadingId === undefined ? undefined : dispatch(loadingStart(loadingId));
    const take = async (question: Question) => {
      const answer = await (ask?.(api) ?? (body === undefined ? api.get(path) : api.ask(path, body)));
      const data = check(schema, answer.data);
      if (data === undefined || question.isOvertaken()) {
        return false;
      }
      const dated = { ...question, rank: rankOf(answer, question) };
      const taken = received(data, dated);
      if (typeof taken === 'function') {
        return dispatch(taken);
      }
      const countsAgain = isForgotten && answer.storedAt !== undefined;
      if (countsAgain || isLatest(JSON.stringify([taken.type, path, body]), dated)) {
        dispatch(taken);
      }
      return true;
    };
    const takeOrTell = async (question: Question) => {
      try {
        return await take(question);
      } catch (error) {
        const told = await failed?.(failureOf(error), api);
        if (told && !question.isOvertaken()) {
          dispatch(told);
        }
        throw error;
      }
    };
    try {
      return await askAgainAfterSave(path, takeOrTell);
    } catch (error) {
      logError(error);
      // Other services have never seen the token.
      if (api.token && isOnAppServer(path) && isTokenRefused(failureOf(error))) {
        AppEventBus.emit(TOKEN_REFUSED);
      }
      return false;
    } finally {
      loaded?.();
    }
  };
