import type { RootState } from '@/app/rootReducer';
import { ATTENTION_WANTED } from '@/attention/attentionSlice';
import { resendPendingAnswer, submitAnswer } from '@/attention/pendingAnswers';
import { showRatingRequest } from '@/common/alerts/alertUtil';
import { EnvConfig } from '@/core/config/EnvConfig';
import { isUserKiosk } from '@/core/kiosk';
import { retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { canRateInStore, requestInAppReview } from '@/platform/services/storeRating';
import { userHasReviewedApp, userWillNeverReviewedApp } from './review';
import { getTimeInApp } from './timeInApp';

/*
 * The app asks for a rating in one of two ways. Users whom the server wants to be asked get the app's own question.
 * All others get the store's dialog, once they know the app well.
 */

const POP_UP_ID = 'rating';

/** Once the server has the answer, the app does not ask again until the server wants a new rating. */
const sendAnswer =
  (isYes: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isSaved = await dispatch(isYes ? userHasReviewedApp() : userWillNeverReviewedApp());
    if (isSaved) {
      dispatch(SET_USER_DATA({ userReviewEnable: false }));
    }
    return isSaved;
  };

/** The key of a flag that is set once the user has answered the question or seen the store's dialog. */
const hasBeenAskedKey = ({ userData }: RootState) => `STORE_SHEET_DONE_${userData.userId}`;

/** Queues the app's own question. */
export const queueRatingQuestion = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isWanted = getState().userData.userReviewEnable && canRateInStore() && !isUserKiosk(true);
  if (isWanted && !(await dispatch(resendPendingAnswer(POP_UP_ID, sendAnswer)))) {
    dispatch(ATTENTION_WANTED({ kind: 'rating' }));
  }
};

/**
 * Shows the app's own question. "Remind me later" does not count as an answer: the app asks again at its next
 * start.
 */
export const askForRating = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const answer = await showRatingRequest();
  if (answer !== 'later') {
    storeData(hasBeenAskedKey(getState()), true);
    dispatch(submitAnswer(POP_UP_ID, answer === 'rated', sendAnswer));
  }
};

/** Players with more sessions than this, or this much time in the app, know it well enough to rate it. */
const MANY_SESSIONS = 10;
const LONG_TIME_MS = 120 * MILLIS_IN_MINUTE;

/** Queues the store's dialog for users who know the app well, unless the app's own question may reach them. */
export const queueStoreRatingDialog = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { userData, profile } = getState();
  // Undefined means that the server has not said yet whether it wants this user to be asked.
  const mayGetQuestion = userData.userReviewEnable !== false;
  if (!EnvConfig.APP_REVIEW_ENABLED || userData.isDemo || mayGetQuestion || isUserKiosk(true)) {
    return;
  }
  const sessionCount = profile.profileData?.sessionCount ?? 0;
  const knowsApp = sessionCount > MANY_SESSIONS || (await getTimeInApp()) >= LONG_TIME_MS;
  if (knowsApp && !(await retrieveData(hasBeenAskedKey(getState())))) {
    dispatch(ATTENTION_WANTED({ kind: 'storeRatingDialog' }));
  }
};

/** The store does not report the answer, so the user counts as asked once the dialog was shown. */
export const showStoreRatingDialog = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  if (await requestInAppReview()) {
    await storeData(hasBeenAskedKey(getState()), true);
  }
};
