import { useRef } from 'react';
import { canReachServer } from '@/common/alerts/canReachServer';
import { saveOrTell } from '@/common/alerts/saveOrTell';
import Analytics from '@/core/analytics/Analytics';
import { isUserKiosk } from '@/core/kiosk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import type { Picture } from '@/platform/files/Picture';
import { choosePicture, takePicture } from '@/platform/files/picturePicker';
import { removeAvatar, saveAvatar } from './avatar';
import { mayUseCamera } from './cameraAccess';
import { isSmallEnough } from './isSmallEnough';
import { pickFor } from './pendingPicture';
import { openPhotoMenu } from './photoMenu';

interface ProfileImageMenuOptions {
  isSquadBadge: boolean;
  /** The component that shows the picture saves it later, so this hook does not send it. */
  isSavedByOwner: boolean;
  /** Null: the picture was removed. */
  onImageChanged?: (path: string | null) => void;
}

/** Returns a function that lets the user take, choose or remove the picture. */
export const useProfileImageMenu = ({
  isSquadBadge,
  isSavedByOwner,
  onImageChanged,
}: ProfileImageMenuOptions) => {
  const dispatch = useAppDispatch();
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const isMenuOpen = useRef(false);

  const ownPlayerId = isSquadBadge || isSavedByOwner ? null : playerId;

  const track = (label: string) => Analytics.trackEvent(isSquadBadge ? 'SquadBadge' : 'ProfileImage', label);

  const accept = (picture: Picture) => {
    if (!isSmallEnough(picture)) return;
    const { uri } = picture;
    if (ownPlayerId !== null) dispatch(saveOrTell(saveAvatar(ownPlayerId, uri)));
    onImageChanged?.(uri);
  };

  const takePhoto = async () => {
    if (!(await mayUseCamera())) return;
    const picture = await pickFor(ownPlayerId, takePicture);
    if (picture) accept(picture);
    else track('Cancel Button Pressed');
  };

  const choosePhoto = async () => {
    const picture = await pickFor(ownPlayerId, choosePicture);
    if (picture) accept(picture);
  };

  const removePhoto = () => {
    if (ownPlayerId !== null) dispatch(saveOrTell(removeAvatar(ownPlayerId)));
    onImageChanged?.(null);
  };

  const closing = (action: () => unknown) => () => {
    isMenuOpen.current = false;
    return action();
  };

  return () => {
    if (isDemo || !canReachServer()) return;
    track('Image Button Pressed');
    if (isUserKiosk() || isMenuOpen.current) return;
    isMenuOpen.current = true;
    openPhotoMenu(isSquadBadge, {
      // A camera or a file that fails leaves everything as it was.
      takePhoto: closing(() => takePhoto().catch(console.log)),
      choosePhoto: closing(() => choosePhoto().catch(console.log)),
      removePhoto: closing(removePhoto),
      cancel: closing(() => {}),
    });
  };
};
