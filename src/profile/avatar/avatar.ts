import { askAgainAfterSave } from '@/core/api/answers/answerAge';
import { failureOf } from '@/core/api/answers/RequestFailure';
import { PLAYER_AVATAR } from '@/core/api/endpoints';
import { OfflineModeEnabled } from '@/core/config/AppConfig';
import { PLAYER_AVATAR_KEY, removeAsyncKey, retrieveData, storeData } from '@/core/storage/keyValueStorage';
import type { AppThunk } from '@/core/store/AppThunk';
import { pictureForm } from '@/platform/files/pictureForm';
import { PICTURE_TIMEOUT_MS } from '@/platform/files/uploadLimits';
import {
  AVATAR_REMOVE_SUCCESS,
  AVATAR_SAVE_FAILED,
  AVATAR_SAVE_SUCCESS,
  AVATAR_UPDATE_IMAGE,
} from '@/profile/profileSlice';

const toBase64 = (bytes: ArrayBuffer) =>
  btoa(Array.from(new Uint8Array(bytes), (byte) => String.fromCharCode(byte)).join(''));

/**
 * Without the server, and for a player whose picture it no longer has, the phone's own copy shows. Resolves to true
 * when the server has answered, also that there is none.
 */
export const loadAvatar =
  (playerId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    try {
      const path = PLAYER_AVATAR({ playerId });
      const { data } = await askAgainAfterSave(path, () => api.get(path, { responseType: 'arraybuffer' }));
      if (!(data instanceof ArrayBuffer) || data.byteLength === 0) return true;
      const avatarUri = `data:image/jpeg;base64,${toBase64(data)}`;
      dispatch(AVATAR_UPDATE_IMAGE({ avatarUri }));
      if (OfflineModeEnabled) await storeData(PLAYER_AVATAR_KEY, avatarUri);
      return true;
    } catch (error) {
      const { kind } = failureOf(error);
      if (!OfflineModeEnabled || kind === 'ended') return false;
      const stored = await retrieveData(PLAYER_AVATAR_KEY);
      if (typeof stored === 'string') dispatch(AVATAR_UPDATE_IMAGE({ avatarUri: stored }));
      return kind === 'refused';
    }
  };

/** The new picture shows at once, and stays when the upload fails. */
export const saveAvatar =
  (playerId: number, imageUri: string): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(AVATAR_UPDATE_IMAGE({ avatarUri: imageUri }));
    try {
      const form = await pictureForm('image', imageUri, 'avatar.jpg');
      const response = await api.post(PLAYER_AVATAR({ playerId }), form, {
        headers: { Accept: 'application/json', 'Content-Type': 'multipart/form-data' },
        timeoutMs: PICTURE_TIMEOUT_MS,
        whenLost: 'repeat',
      });
      // The old picture may have been on its way to the phone.
      dispatch(AVATAR_UPDATE_IMAGE({ avatarUri: imageUri }));
      dispatch(AVATAR_SAVE_SUCCESS({ response }));
      return true;
    } catch (error) {
      dispatch(AVATAR_SAVE_FAILED({ error: failureOf(error) }));
      return false;
    }
  };

export const removeAvatar =
  (playerId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    dispatch(AVATAR_UPDATE_IMAGE({ avatarUri: null }));
    try {
      const response = await api.delete(PLAYER_AVATAR({ playerId }));
      dispatch(AVATAR_REMOVE_SUCCESS({ response }));
      await removeAsyncKey(PLAYER_AVATAR_KEY);
      return true;
    } catch (error) {
      dispatch(AVATAR_SAVE_FAILED({ error: failureOf(error) }));
      return false;
    }
  };
