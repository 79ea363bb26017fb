import { useRef } from 'react';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import { saveOrShowError } from '@/common/alerts/saveOrShowError';
import Analytics from '@/core/analytics/Analytics';
import { isUserKiosk } from '@/core/kiosk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Picture } from '@/platform/files/Picture';
import { choosePicture, takePicture } from '@/platform/files/picturePicker';
import { removeAvatar, saveAvatar } from './avatar';
import { ensureCameraAccess } from './cameraAccess';
import { checkPictureSize } from './checkPictureSize';
import { pickPictureFor } from './pendingPicture';
import { openPhotoMenu } from './photoMenu';

interface ProfileImageMenuOptions {
  isSquadBadge: boolean;
  /** The parent component saves the picture later, so this hook does not send it. */
  isSavedByParent: boolean;
  /** Called with the new picture's file, or with null when the picture was removed. */
  onImageChanged?: (path: string | null) => void;
}

/** Returns a function that lets the user take, choose or remove the picture. */
export const useProfileImageMenu = ({
  isSquadBadge,
  isSavedByParent,
  onImageChanged,
}: ProfileImageMenuOptions) => {
  const dispatch = useAppDispatch();
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  /** A second tap must not open a second menu on top of the first. */
  const isMenuOpen = useRef(false);

  /** The player whose avatar this hook saves. Null if the picture is not saved here. */
  const avatarPlayerId = isSquadBadge || isSavedByParent ? null : playerId;

  const track = (label: string) => Analytics.trackEvent(isSquadBadge ? 'SquadBadge' : 'ProfileImage', label);

  const accept = (picture: Picture) => {
    if (!checkPictureSize(picture)) return;
    const { uri } = picture;
    if (avatarPlayerId !== null) dispatch(saveOrShowError(saveAvatar(avatarPlayerId, uri)));
    onImageChanged?.(uri);
  };

  const takePhoto = async () => {
    if (!(await ensureCameraAccess())) return;
    const picture = await pickPictureFor(avatarPlayerId, takePicture);
    if (picture) accept(picture);
    else track('Cancel Button Pressed');
  };

  const choosePhoto = async () => {
    const picture = await pickPictureFor(avatarPlayerId, choosePicture);
    if (picture) accept(picture);
  };

  const removePhoto = () => {
    if (avatarPlayerId !== null) dispatch(saveOrShowError(removeAvatar(avatarPlayerId)));
    onImageChanged?.(null);
  };

  const closeMenuAnd = (action: () => unknown) => () => {
    isMenuOpen.current = false;
    return action();
  };

  return () => {
    if (isDemo || !ensureOnline()) return;
    track('Image Button Pressed');
    if (isUserKiosk() || isMenuOpen.current) return;
    isMenuOpen.current = true;
    openPhotoMenu(isSquadBadge, {
      // If the camera or the file fails, the picture stays as it was.
      takePhoto: closeMenuAnd(() => takePhoto().catch(console.log)),
      choosePhoto: closeMenuAnd(() => choosePhoto().catch(console.log)),
      removePhoto: closeMenuAnd(removePhoto),
      cancel: closeMenuAnd(() => {}),
    });
  };
};
