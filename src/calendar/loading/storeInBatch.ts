import type { RootState } from '@/app/rootReducer';
import type { TrackedRequest } from '@/core/api/answers/answerAge';
import type { AppAction, AppThunk } from '@/core/store/AppThunk';
import type { RenderBatchQueue } from './RenderBatchQueue';

/** An answer that waits to be stored. */
export interface PendingAnswer<Answer> {
  answer: Answer;
  request: TrackedRequest;
}

interface BatchOptions<Answer> {
  queue: RenderBatchQueue<PendingAnswer<Answer>>;
  /** Returns the action that stores these answers. */
  toAction: (answers: Answer[]) => AppAction;
  /** Returns the parts of an answer that no later request has covered. */
  latestOf: (answer: Answer, request: TrackedRequest) => Answer[];
  /** Whether the answer is for the day on screen. Such an answer is stored at once, not in a batch. */
  isShown?: (state: RootState) => boolean;
  /** If this returns false, the load counts as failed, but the answer is stored anyway. */
  isEnough?: (answer: Answer, request: TrackedRequest) => boolean;
}

/** Returns a function for `load` that stores answers in one batch if they arrive close together. */
export const storeInBatch =
  <Answer>({ queue, toAction, latestOf, isShown, isEnough }: BatchOptions<Answer>) =>
  (answer: Answer, request: TrackedRequest): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    const store = (batch: PendingAnswer<Answer>[]) => {
      const latestAnswers = batch
        .filter((pending) => !pending.request.isSuperseded())
        .flatMap((pending) => latestOf(pending.answer, pending.request));
      if (latestAnswers.length > 0) {
        dispatch(toAction(latestAnswers));
      }
    };
    if (isShown?.(getState())) {
      store([{ answer, request }]);
    } else {
      await queue.push(api.signal, { answer, request }, store);
    }
    return isEnough?.(answer, request) ?? true;
  };
