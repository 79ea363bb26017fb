import type { RootState } from '@/app/rootReducer';
import { ATTENTION_WANTED } from '@/attention/attentionSlice';
import { giveAnswer, hasAnswer } from '@/attention/keptAnswers';
import { showRatingRequest } from '@/common/alerts/alertUtil';
import { EnvConfig } from '@/core/config/EnvConfig';
import { isUserKiosk } from '@/core/kiosk';
import { retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { MILLIS_IN_MINUTE } from '@/core/time/time';
import { SET_USER_DATA } from '@/core/user/userDataSlice';
import { askInApp, canRateInStore } from '@/platform/services/storeRating';
import { userHasReviewedApp, userWillNeverReviewedApp } from './review';
import { getTimeInApp } from './timeInApp';

const QUESTION = 'rating';

/** Once the server has the answer, its wish to ask is fulfilled. Only a new wish brings the question back. */
const tellServer =
  (isYes: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isTold = await dispatch(isYes ? userHasReviewedApp() : userWillNeverReviewedApp());
    if (isTold) {
      dispatch(SET_USER_DATA({ userReviewEnable: false }));
    }
    return isTold;
  };

/** The store's own sheet is shown once, and never to somebody who has answered our alert, which asks the same. */
const sheetKey = ({ userData }: RootState) => `STORE_SHEET_DONE_${userData.userId}`;

/** Queues the question for users whom the server wants to be asked. */
export const wantRating = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isWanted = getState().userData.userReviewEnable && canRateInStore() && !isUserKiosk(true);
  if (isWanted && !(await dispatch(hasAnswer(QUESTION, tellServer)))) {
    dispatch(ATTENTION_WANTED({ kind: 'rating' }));
  }
};

/** "Remind me later" is no answer: the next start asks again. */
export const askForRating = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const answer = await showRatingRequest();
  if (answer !== 'later') {
    storeData(sheetKey(getState()), true);
    dispatch(giveAnswer(QUESTION, answer === 'rated', tellServer));
  }
};

/** After so many sessions a player knows the app well enough to rate it. */
const MANY_SESSIONS = 10;
const LONG_TIME_MS = 120 * MILLIS_IN_MINUTE;

/** Queues the store's own sheet for users who know the app well and whom the server does not ask. */
export const wantStoreSheet = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { userData, profile } = getState();
  const isAskedOtherwise = userData.isDemo || userData.userReviewEnable !== false;
  if (!EnvConfig.APP_REVIEW_ENABLED || isAskedOtherwise || isUserKiosk(true)) {
    return;
  }
  const sessionCount = profile.profileData?.sessionCount ?? 0;
  const knowsApp = sessionCount > MANY_SESSIONS || (await getTimeInApp()) >= LONG_TIME_MS;
  if (knowsApp && !(await retrieveData(sheetKey(getState())))) {
    dispatch(ATTENTION_WANTED({ kind: 'storeSheet' }));
  }
};

/** The store does not tell the user's answer, so showing the sheet counts as one. */
export const showStoreSheet = (): AppThunk<Promise<void>> => async (_dispatch, getState) => {
  if (await askInApp()) {
    await storeData(sheetKey(getState()), true);
  }
};
