import * as v from 'valibot';
import { showAlert } from '@/common/alerts/alertUtil';
import { saveOrTell } from '@/common/alerts/saveOrTell';
import { check } from '@/core/data/check';
import { PICTURE_PURPOSE, removeAsyncKey, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import type { Picture } from '@/platform/files/Picture';
import { pendingPicture } from '@/platform/files/picturePicker';
import { saveAvatar } from './avatar';
import { isSmallEnough } from './isSmallEnough';

/** Whose own picture it becomes; null for a badge, or one that a form would have saved. */
const Purpose = v.object({ playerId: v.nullable(v.number()) });

/**
 * Android may end the app while its camera is open, and hands the photo to the next start. What it is for is
 * therefore noted first.
 */
export const pickFor = async (playerId: number | null, pick: () => Promise<Picture | null>) => {
  await storeData(PICTURE_PURPOSE, { playerId });
  return pick().finally(() => removeAsyncKey(PICTURE_PURPOSE));
};

/** Saves the player's own photo of the last run. For any other the screen that wanted it is gone. */
export const savePendingPicture = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const purpose = check(v.nullable(Purpose), await retrieveData(PICTURE_PURPOSE));
  if (!purpose) return;
  await removeAsyncKey(PICTURE_PURPOSE);
  const picture = await pendingPicture();
  if (!picture) return;
  const { playerId } = purpose;
  if (playerId !== null && playerId === getState().userData.playerId) {
    if (isSmallEnough(picture)) await dispatch(saveOrTell(saveAvatar(playerId, picture.uri)));
  } else {
    showAlert(
      translate('profileImage.Photo not saved'),
      translate('profileImage.Your phone closed the app while you took the photo Please take it again'),
    );
  }
};
