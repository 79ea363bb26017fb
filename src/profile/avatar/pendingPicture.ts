import * as v from 'valibot';
import { showAlert } from '@/common/alerts/alertUtil';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import { parseData } from '@/core/data/parseData';
import { PICTURE_PURPOSE, removeAsyncKey, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import type { Picture } from '@/platform/files/Picture';
import { pendingPicture } from '@/platform/files/picturePicker';
import { saveAvatar } from './avatar';
import { checkPictureSize } from './checkPictureSize';

/** The player whose avatar the photo becomes. Null for a badge, and for a picture that a form saves. */
const Purpose = v.object({ playerId: v.nullable(v.number()) });

/**
 * Android may close the app while the camera is open, and then hands over the photo at the app's next start.
 * So the app stores what the photo is for before it opens the camera.
 */
export const pickPictureFor = async (playerId: number | null, pick: () => Promise<Picture | null>) => {
  await storeData(PICTURE_PURPOSE, { playerId });
  return pick().finally(() => removeAsyncKey(PICTURE_PURPOSE));
};

/**
 * Saves the photo that was taken while the app was closed, if it is for the player's avatar. Any other photo
 * is lost, because the screen that asked for it is no longer open.
 */
export const savePendingPicture = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const purpose = parseData(v.nullable(Purpose), await retrieveData(PICTURE_PURPOSE));
  if (!purpose) return;
  await removeAsyncKey(PICTURE_PURPOSE);
  const picture = await pendingPicture();
  if (!picture) return;
  const { playerId } = purpose;
  if (playerId !== null && playerId === getState().userData.playerId) {
    if (checkPictureSize(picture)) await dispatch(saveOrShowError(saveAvatar(playerId, picture.uri)));
  } else {
    showAlert(
      translate('profileImage.Photo not saved'),
      translate('profileImage.Your phone closed the app while you took the photo Please take it again'),
    );
  }
};
