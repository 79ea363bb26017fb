import { TREVANI_SESSION_RATING } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';

interface AdviceRating {
  thumbsUp: boolean;
  /** True if this rating replaces one that was sent since the tip was opened. */
  isRatingChange: boolean;
}

/** Sends the player's rating of a session's tip. Resolves to true when the server has it. */
export const rateAdvice =
  (sessionId: number, rating: AdviceRating): AppThunk<Promise<boolean>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      const { status } = await api.post(TREVANI_SESSION_RATING({ sessionId }), rating);
      return status === 200;
    } catch (error) {
      logError(error);
      return false;
    }
  };
