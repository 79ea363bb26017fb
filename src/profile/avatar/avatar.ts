import { type Api, createApi } from '@/core/api/Api';
import { fetchUpToDate } from '@/core/api/answers/answerAge';
import { failureOf, type ServerAnswer } from '@/core/api/answers/RequestFailure';
import { PLAYER_AVATAR } from '@/core/api/endpoints';
import { OfflineModeEnabled } from '@/core/config/AppConfig';
import { createSession, type Session } from '@/core/session/session';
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
 * Loads the player's picture. If that fails, the phone's copy is shown, unless a picture is already shown,
 * which may be newer. Resolves to true when the server has answered, even if it has no picture.
 */
export const loadAvatar =
  (playerId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState, { api }) => {
    try {
      const path = PLAYER_AVATAR({ playerId });
      const { data } = await fetchUpToDate(path, () => api.get(path, { responseType: 'arraybuffer' }));
      if (!(data instanceof ArrayBuffer) || data.byteLength === 0) return true;
      const avatarUri = `data:image/jpeg;base64,${toBase64(data)}`;
      dispatch(AVATAR_UPDATE_IMAGE({ avatarUri }));
      if (OfflineModeEnabled) await storeData(PLAYER_AVATAR_KEY, avatarUri);
      return true;
    } catch (error) {
      const { kind } = failureOf(error);
      if (!OfflineModeEnabled || kind === 'cancelled') return false;
      const stored = await retrieveData(PLAYER_AVATAR_KEY);
      if (typeof stored === 'string' && !getState().profile.avatar) {
        dispatch(AVATAR_UPDATE_IMAGE({ avatarUri: stored }));
      }
      return kind === 'refused';
    }
  };

/** The latest change of the avatar. The next change cancels its request. */
let lastChange: Session | undefined;

/**
 * Shows the change at once, and keeps showing it if the save fails. An upload that is still running is cancelled, as
 * it could undo the change. Resolves to true when the server has this change, or a later one has replaced it.
 */
const changeAvatar =
  (avatarUri: string | null, send: (api: Api) => Promise<ServerAnswer>): AppThunk<Promise<boolean>> =>
  async (dispatch, _getState, { api }) => {
    // The request gets a session of its own, so that the next change can cancel this request alone.
    const change = createSession(api.token);
    api.signal.addEventListener('abort', () => change.abortController.abort());
    lastChange?.abortController.abort();
    lastChange = change;
    const show = () => dispatch(AVATAR_UPDATE_IMAGE({ avatarUri }));
    show();
    try {
      const response = await send(createApi(() => change));
      // A load that was running during the save may have shown the old picture again.
      show();
      dispatch((avatarUri ? AVATAR_SAVE_SUCCESS : AVATAR_REMOVE_SUCCESS)({ response }));
      return true;
    } catch (error) {
      dispatch(AVATAR_SAVE_FAILED({ error: failureOf(error) }));
      return lastChange !== change;
    }
  };

export const saveAvatar = (playerId: number, imageUri: string) =>
  changeAvatar(imageUri, async (api) =>
    api.post(PLAYER_AVATAR({ playerId }), await pictureForm('image', imageUri, 'avatar.jpg'), {
      headers: { Accept: 'application/json', 'Content-Type': 'multipart/form-data' },
      timeoutMs: PICTURE_TIMEOUT_MS,
      retryPolicy: 'repeat',
    }),
  );

export const removeAvatar =
  (playerId: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const isRemoved = await dispatch(changeAvatar(null, (api) => api.delete(PLAYER_AVATAR({ playerId }))));
    if (isRemoved) await removeAsyncKey(PLAYER_AVATAR_KEY);
    return isRemoved;
  };
