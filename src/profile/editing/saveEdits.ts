import type { AppThunk } from '@/core/store/AppThunk';
import { removeAvatar, saveAvatar } from '@/profile/avatar/avatar';
import { type ProfileChanges, updateProfile } from '@/profile/saveProfile';

interface ProfileEdits {
  /** Undefined when only the picture was changed. */
  changes?: ProfileChanges;
  /** The new picture's file. Null removes the picture, undefined keeps it. */
  picture?: string | null;
}

/** Saves the picture, then the other changes. Resolves to true when the server has accepted everything. */
export const saveEdits =
  (playerId: number, { changes, picture }: ProfileEdits): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (picture !== undefined) {
      const isPictureSaved = await dispatch(
        picture === null ? removeAvatar(playerId) : saveAvatar(playerId, picture),
      );
      if (!isPictureSaved) {
        return false;
      }
    }
    return changes === undefined || dispatch(updateProfile(playerId, changes));
  };
