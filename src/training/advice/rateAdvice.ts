import { TREVANI_SESSION_RATING } from '@/core/api/endpoints';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';

interface AdviceRating {
  thumbsUp: boolean;
  /** Whether this rating replaces an earlier one. */
  isRatingChange: boolean;
}

/** Resolves to true when the server has the player's opinion of a session's tip. */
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
