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
  /** Replaces the request to `path`, for example by one of a client in `ServerApiClient`. */
  ask?: (api: Api) => Promise<ServerAnswer>;
  /** Returns an action to dispatch after a failure, for screens that show why nothing arrived. */
  failed?: (failure: RequestFailure, api: Api) => AppAction | null | Promise<AppAction | null>;
  /** Marks the load as running in the `loading` slice, under this id. */
  loadingId?: string;
  /**
   * True when the slice holds only the thing that was opened last, such as one session. A stored answer may then be
   * shown again, although a newer answer has been shown before.
   */
  isForgotten?: boolean;
}

/** An answer from the server is newer than any stored one. Of stored answers, the one stored last is the newest. */
const rankOf = ({ storedAt }: ServerAnswer, { rank }: Question) =>
  storedAt === undefined ? rank : storedAt - Number.MAX_SAFE_INTEGER;

/**
 * Loads, checks and stores one thing. Resolves to true when it has arrived; outdated answers are dropped.
 * `received` may return a thunk that stores the answer itself and resolves to whether that was enough.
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
      // Only the app server gets the token, so another service's refusal says nothing about it.
      if (api.token && isOnAppServer(path) && isTokenRefused(failureOf(error))) {
        AppEventBus.emit(TOKEN_REFUSED);
      }
      return false;
    } finally {
      loaded?.();
    }
  };
