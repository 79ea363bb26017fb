import type * as v from 'valibot';
import type { RootState } from '@/app/rootReducer';
import { check } from '@/core/data/check';
import { logError } from '@/core/log';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import type { RenderBatchQueue } from './RenderBatchQueue';

interface BatchOptions<Answer> {
  queue: RenderBatchQueue<Answer>;
  received: (answers: Answer[]) => AppAction;
  /** True when the user is looking at it, so that it is stored at once. */
  isShown?: (state: RootState) => boolean;
}

/** Like `load`, but stores answers together that arrive close together. */
export const loadInBatch =
  <const Schema extends v.GenericSchema>(
    path: string,
    schema: Schema,
    { queue, received, isShown }: BatchOptions<v.InferOutput<Schema>>,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    try {
      const { data } = await api.get(path);
      const answer = check(schema, data);
      if (answer === undefined) {
        return false;
      }
      if (isShown?.(getState())) {
        dispatch(received([answer]));
      } else {
        await queue.push(api.signal, answer, (answers) => dispatch(received(answers)));
      }
      return true;
    } catch (error) {
      logError(error);
      return false;
    }
  };
