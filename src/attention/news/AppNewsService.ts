import { Image } from 'react-native';
import { ATTENTION_WANTED } from '@/attention/attentionSlice';
import { resendPendingAnswer, submitAnswer } from '@/attention/pendingAnswers';
import { findPicture } from '@/common/pictures/findPicture';
import type { TrackedRequest } from '@/core/api/answers/answerAge';
import { load } from '@/core/api/answers/load';
import { sendChange } from '@/core/api/changes/sendChange';
import { GET_APP_NEWS, SET_APP_NEWS_DISMISSED, SET_APP_NEWS_SEEN } from '@/core/api/endpoints';
import { listOf } from '@/core/data/schemas';
import type { AppThunk } from '@/core/store/AppThunk';
import { sleep } from '@/core/time/waiting';
import { isIOS } from '@/platform/device/os';
import { AppNewsContentType, AppNewsItem } from './AppNewsItem';

type GroupId = AppNewsItem['appNewsGroupID'];

const isForThisPhone = ({ showIOS, showAndroid }: AppNewsItem) => (isIOS() ? showIOS : showAndroid) !== 0;

const popUpIdOf = (groupId: GroupId) => `news_${groupId}`;

const sendAnswer =
  (appNewsGroupId: GroupId) =>
  (isYes: boolean): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const { userId } = getState().userData;
    const path = isYes ? SET_APP_NEWS_SEEN : SET_APP_NEWS_DISMISSED;
    return dispatch(sendChange((api) => api.patch(path, { userId, appNewsGroupId })));
  };

/** Leaves out answered items, and sends the answers again that the server does not have yet. */
const removeAnswered =
  (items: readonly AppNewsItem[]): AppThunk<Promise<AppNewsItem[]>> =>
  async (dispatch) => {
    const answered = await Promise.all(
      items.map(({ appNewsGroupID: id }) => dispatch(resendPendingAnswer(popUpIdOf(id), sendAnswer(id)))),
    );
    return items.filter((_item, index) => !answered[index]);
  };

/** If the pictures take longer than this to load, the news appears without them. */
const MAX_WAIT_FOR_PICTURES_MS = 4000;

const fetchPictures = (items: readonly AppNewsItem[]) => {
  const pictures = items.map(({ imageUrl }) => findPicture(imageUrl));
  // The other pictures are part of the app.
  const addresses = pictures.filter((picture) => typeof picture === 'string');
  return Promise.allSettled(addresses.map(async (address) => Image.prefetch(address)));
};

const queueItems =
  (kind: keyof typeof AppNewsContentType, items: readonly AppNewsItem[]): AppThunk =>
  (dispatch, getState) => {
    const ofKind = items.filter(({ newsContentType }) => newsContentType === AppNewsContentType[kind]);
    // The demo only asks for ratings of its features, and shows no other news.
    if (ofKind.length > 0 && (kind === 'featureRating' || !getState().userData.isDemo)) {
      dispatch(ATTENTION_WANTED({ kind, items: ofKind }));
    }
  };

/** Resolves to true in any case, since the server has answered. */
const queueNews =
  (news: AppNewsItem[], request: TrackedRequest): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const itemsForPhone = news.filter(isForThisPhone);
    // Waits before the stored answers are read, since the user may answer earlier news in the meantime.
    await Promise.race([fetchPictures(itemsForPhone), sleep(MAX_WAIT_FOR_PICTURES_MS)]);
    const items = await dispatch(removeAnswered(itemsForPhone));
    // If the user has answered an item in the meantime, this list is outdated, and `load` requests a new one.
    if (!request.isSuperseded()) {
      for (const kind of ['news', 'review', 'featureRating'] as const) {
        dispatch(queueItems(kind, items));
      }
    }
    return true;
  };

/** Checks the server for app news and reports the user's answers. */
export const AppNewsService = {
  /**
   * Loads the news for any screen, or only the news with this id, which belongs to a screen that the user has
   * just left. Resolves to true when the server has answered. Never uses the cache, which would bring back
   * old news.
   */
  checkForAppNews: (appNewsContentID?: number) => {
    // The server expects the word "null" in the path of the request for all news.
    const path = GET_APP_NEWS({ appNewsContentID: appNewsContentID ?? 'null' });
    return load(path, listOf(AppNewsItem), queueNews, { sendRequest: (api) => api.direct.get(path) });
  },

  /** Reports that the user has accepted the item's offer. */
  setPositiveButtonClicked: (groupId: GroupId) => submitAnswer(popUpIdOf(groupId), true, sendAnswer(groupId)),

  setDismissedClicked: (groupId: GroupId) => submitAnswer(popUpIdOf(groupId), false, sendAnswer(groupId)),
};
