import { untilAnswered } from '@/core/api/changes/untilAnswered';
import { LEADERBOARD_PRIVACY } from '@/core/api/endpoints';
import { check } from '@/core/data/check';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { PrivacyAnswer } from './LeaderboardRecord';
import { lookForLeaderboards } from './leaderboardsPoll';
import { LEADERBOARDS_PRIVACY_SUCCESS } from './leaderboardsSlice';

/** Shows the player to others in leaderboards, or hides them. Resolves to false when the server did not agree. */
export const updateLeaderboardsPrivacy =
  (enabled: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const { data } = await untilAnswered(() => api.put(LEADERBOARD_PRIVACY, { enabled }));
      const answer = check(PrivacyAnswer, data);
      if (!answer) {
        return false;
      }
      dispatch(LEADERBOARDS_PRIVACY_SUCCESS(answer));
      if (answer.enabled) {
        dispatch(lookForLeaderboards());
      }
      return answer.enabled === enabled;
    } catch (error) {
      logError(error);
      return false;
    }
  };
