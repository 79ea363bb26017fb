import { readAnswer } from '@/core/api/answers/readAnswer';
import { sendChange } from '@/core/api/changes/sendChange';
import { LEADERBOARD_PRIVACY } from '@/core/api/endpoints';
import type { AppThunk } from '@/core/store/AppThunk';
import { PrivacyAnswer } from './LeaderboardRecord';
import { LEADERBOARDS_PRIVACY_SUCCESS } from './leaderboardsSlice';

/** Shows the player to others in leaderboards, or hides them. Resolves to true if the server agreed. */
export const updateLeaderboardsPrivacy =
  (enabled: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    let isAgreed = false;
    const save = sendChange(
      async (api) =>
        readAnswer(PrivacyAnswer, await api.put(LEADERBOARD_PRIVACY, { enabled }, { expectsData: true })),
      (answer) => {
        isAgreed = answer.enabled === enabled;
        return LEADERBOARDS_PRIVACY_SUCCESS(answer);
      },
      { subject: 'profile' },
    );
    return (await dispatch(save)) && isAgreed;
  };
