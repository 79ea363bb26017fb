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
  /** Returns the parts of an answer that no later request has covered. */
  latestOf: (answer: Answer, question: Question) => Answer[];
  /** Whether the answer is for what the user is looking at. It is then stored at once, not in a batch. */
  isShown?: (state: RootState) => boolean;
  /** Where this returns false, the answer is stored all the same, but the load counts as failed. */
  isEnough?: (answer: Answer, question: Question) => boolean;
}

/** Lets `load` store answers that arrive close together in one batch. */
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
