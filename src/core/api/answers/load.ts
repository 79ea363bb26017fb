import type * as v from 'valibot';
import { check } from '@/core/data/check';
import { loadingStart } from '@/core/loading/loadingSlice';
import { logError } from '@/core/log';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import { askAgainAfterSave, isLatest, type Question } from './answerAge';

interface LoadOptions {
  /** Asks by POST, with this body. */
  body?: unknown;
  /** Marks the load as running in the `loading` slice, under this id. */
  loadingId?: string;
}

/**
 * Asks for one thing, checks it and stores it. Resolves to true when it has arrived. An answer to an earlier
 * request never replaces that to a later one, nor what was saved meanwhile.
 */
export const load =
  <const Schema extends v.GenericSchema>(
    path: string,
    schema: Schema,
    received: (data: v.InferOutput<Schema>, question: Question) => AppAction,
    { body, loadingId }: LoadOptions = {},
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    const loaded = loadingId === undefined ? undefined : dispatch(loadingStart(loadingId));
    try {
      return await askAgainAfterSave(path, async (question) => {
        const { data } = await (body === undefined ? api.get(path) : api.ask(path, body));
        const checked = check(schema, data);
        if (checked === undefined || question.isOvertaken()) {
          return false;
        }
        const action = received(checked, question);
        // An answer from the phone's store may be all that there is for now.
        if (question.rank === 0 || isLatest(JSON.stringify([action.type, path, body]), question)) {
          dispatch(action);
        }
        return true;
      });
    } catch (error) {
      logError(error);
      return false;
    } finally {
      loaded?.();
    }
  };
