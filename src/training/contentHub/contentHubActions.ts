import * as v from 'valibot';
import { load } from '@/core/api/answers/load';
import { sendChange } from '@/core/api/changes/sendChange';
import { getCachedAnswer } from '@/core/api/offlineCache';
import { parseData } from '@/core/data/parseData';
import { logError } from '@/core/log';
import type { AppThunk } from '@/core/store/AppThunk';
import { ContentAnswer } from './ContentAnswer';
import { CONTENTFUL_GET_ALL_CONTENT, CONTENTHUB_ARTICLE_FEEDBACK } from './contentHubEndpoints';
import { CONTENTHUB_DATA_RECEIVED } from './contentHubSlice';

const showCachedContent =
  (path: string, randomNumber: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const cached = await getCachedAnswer(path);
    const answer = cached && parseData(ContentAnswer, cached.data);
    if (answer && getState().contentHub.tabsList.length === 0) {
      dispatch(CONTENTHUB_DATA_RECEIVED({ answer, randomNumber }));
    }
  };

/** Loads the articles. Until they arrive, the last stored ones are shown. */
export const getContentHubContent = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  if (!CONTENTFUL_GET_ALL_CONTENT) {
    return false;
  }
  // Chooses the home screen's article. It is the same for both answers, so that the article changes only if it must.
  const randomNumber = Math.random();
  dispatch(showCachedContent(CONTENTFUL_GET_ALL_CONTENT, randomNumber));
  return dispatch(
    load(CONTENTFUL_GET_ALL_CONTENT, ContentAnswer, (answer) =>
      CONTENTHUB_DATA_RECEIVED({ answer, randomNumber }),
    ),
  );
};

const Feedback = v.object({ liked: v.boolean() });

/** Resolves to the user's rating of an article. Null if there is none, or if it could not be loaded. */
export const getArticleFeedback =
  (articleId: string): AppThunk<Promise<boolean | null>> =>
  async (_dispatch, _getState, { api }) => {
    try {
      const { data } = await api.get(CONTENTHUB_ARTICLE_FEEDBACK({ articleId }));
      return parseData(Feedback, data)?.liked ?? null;
    } catch (error) {
      logError(error);
      return null;
    }
  };

/** Saves the user's rating of an article. Resolves to true when the server has it. */
export const setArticleFeedback = (articleId: string, liked: boolean, title: string) =>
  sendChange((api) => api.put(CONTENTHUB_ARTICLE_FEEDBACK({ articleId }), { liked, title }));
