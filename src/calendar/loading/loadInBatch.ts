import type * as v from 'valibot';
import type { RootState } from '@/app/rootReducer';
import type { Api } from '@/core/api/Api';
import { askAgainAfterSave, type Question } from '@/core/api/answers/answerAge';
import { check } from '@/core/data/check';
import { logError } from '@/core/log';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import type { RenderBatchQueue } from './RenderBatchQueue';

/** An answer that waits to be stored. */
export interface Waiting<Answer> {
  answer: Answer;
  question: Question;
}

interface BatchOptions<Answer> {
  /** In place of a request of its own. */
  ask?: (api: Api) => Promise<unknown>;
  queue: RenderBatchQueue<Waiting<Answer>>;
  received: (answers: Answer[]) => AppAction;
  /** What of an answer no later request has told. */
  latestOf: (answer: Answer, question: Question) => Answer[];
  /** True when the user is looking at it, so that it is stored at once. */
  isShown?: (state: RootState) => boolean;
  /** What arrived is stored in any case, but counts as arrived only when this is true. */
  isEnough?: (answer: Answer) => boolean;
}

/** Like `load`, but stores answers together that arrive close together. */
export const loadInBatch =
  <const Schema extends v.GenericSchema>(
    path: string,
    schema: Schema,
    {
      ask = async (api) => (await api.get(path)).data,
      queue,
      received,
      latestOf,
      isShown,
      isEnough = () => true,
    }: BatchOptions<v.InferOutput<Schema>>,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const store = (waiting: Waiting<v.InferOutput<Schema>>[]) => {
      const news = waiting.flatMap(({ answer, question }) =>
        question.isOvertaken() ? [] : latestOf(answer, question),
      );
      if (news.length > 0) {
        dispatch(received(news));
      }
    };
    try {
      return await askAgainAfterSave(path, async (question) => {
        const answer = check(schema, await ask(api));
        if (answer === undefined) {
          return false;
        }
        if (isShown?.(getState())) {
          store([{ answer, question }]);
        } else {
          await queue.push(api.signal, { answer, question }, store);
        }
        return isEnough(answer);
      });
    } catch (error) {
      logError(error);
      return false;
    }
  };
