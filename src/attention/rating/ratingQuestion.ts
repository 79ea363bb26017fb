import { ATTENTION_WANTED } from '@/attention/attentionSlice';
import { giveAnswer, hasAnswer } from '@/attention/keptAnswers';
import { showRatingRequest } from '@/common/alerts/alertUtil';
import { EnvConfig } from '@/core/config/EnvConfig';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { askInApp, canRateInStore } from '@/platform/services/storeRating';
import { userHasReviewedApp, userWillNeverReviewedApp } from './review';
import { getTimeInApp } from './timeInApp';

/** The store's own sheet asks the same as our alert, so that one answer is enough for both. */
const QUESTION = 'rating';

const tellServer = (isYes: boolean) => (isYes ? userHasReviewedApp() : userWillNeverReviewedApp());

/** Queues the question for users whom the server wants to be asked. */
export const wantRating = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isWanted = getState().userData.userReviewEnable && canRateInStore();
  if (isWanted && !(await dispatch(hasAnswer(QUESTION, tellServer)))) {
    dispatch(ATTENTION_WANTED({ kind: 'rating' }));
  }
};

/** "Remind me later" is no answer: the next start asks again. */
export const askForRating = (): AppThunk<Promise<void>> => async (dispatch) => {
  const answer = await showRatingRequest();
  if (answer !== 'later') {
    dispatch(giveAnswer(QUESTION, answer === 'rated', tellServer));
  }
};

/** After so many sessions a player knows the app well enough to rate it. */
const MANY_SESSIONS = 10;
const LONG_TIME_MS = 120 * MILLIS_IN_MINUTE;

/** Queues the store's own sheet for users who know the app well and whom the server does not ask. */
export const wantStoreSheet = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { userData, profile } = getState();
  const isAskedOtherwise = userData.isDemo || userData.userReviewEnable;
  if (!EnvConfig.APP_REVIEW_ENABLED || isAskedOtherwise) {
    return;
  }
  const sessionCount = profile.profileData?.sessionCount ?? 0;
  const knowsApp = sessionCount > MANY_SESSIONS || (await getTimeInApp()) >= LONG_TIME_MS;
  if (knowsApp && !(await dispatch(hasAnswer(QUESTION, tellServer)))) {
    dispatch(ATTENTION_WANTED({ kind: 'storeSheet' }));
  }
};

/** The store does not tell the user's answer, so showing the sheet counts as one. */
export const showStoreSheet = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (await askInApp()) {
    dispatch(giveAnswer(QUESTION, true, () => async () => true));
  }
};
