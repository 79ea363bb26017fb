import type { RootState } from '@/app/rootReducer';
import type { Question } from '@/core/api/answers/answerAge';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import type { RenderBatchQueue } from './RenderBatchQueue';

/** An answer that waits to be stored. */
export interface Waiting<Answer> {
  answer: Answer;
  question: Question;
}

interface BatchOptions<Answer> {
  queue: RenderBatchQueue<Waiting<Answer>>;
  received: (answers: Answer[]) => AppAction;
  /** What of an answer no later request has told. */
  latestOf: (answer: Answer, question: Question) => Answer[];
  /** True when the user is looking at it, so that it is stored at once. */
  isShown?: (state: RootState) => boolean;
  /** What arrived is stored in any case, but counts as arrived only when this is true. */
  isEnough?: (answer: Answer, question: Question) => boolean;
}

/** A way for `load` to store answers together that arrive close together. */
export const storeInBatch =
  <Answer>({ queue, received, latestOf, isShown, isEnough }: BatchOptions<Answer>) =>
  (answer: Answer, question: Question): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const store = (waiting: Waiting<Answer>[]) => {
      const news = waiting.flatMap((each) =>
        each.question.isOvertaken() ? [] : latestOf(each.answer, each.question),
      );
      if (news.length > 0) {
        dispatch(received(news));
      }
    };
    if (isShown?.(getState())) {
      store([{ answer, question }]);
    } else {
      await queue.push(api.signal, { answer, question }, store);
    }
    return isEnough?.(answer, question) ?? true;
  };
