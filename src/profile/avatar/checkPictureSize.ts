import { showAlert } from '@/common/alerts/alertUtil';
import { translate } from '@/i18n/translate';
import type { Picture } from '@/platform/files/Picture';

const MAX_PICTURE_BYTES = 1_000_000;

/** Whether the picture is small enough for the server. If it is not, the user gets a message. */
export const checkPictureSize = ({ size }: Picture) => {
  if (size <= MAX_PICTURE_BYTES) return true;
  showAlert(
    translate('profileImage.Max file size reached'),
    translate('profileImage.The selected image was too large Please use a smaller image and try again'),
  );
  return false;
};
