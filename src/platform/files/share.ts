import * as Sharing from 'expo-sharing';
import { Share } from 'react-native';
import { isIOS } from '@/platform/device/os';

export interface PictureToShare {
  message: string;
  /** The address that `captureImage` has returned. */
  url: string;
  title: string;
}

export interface TextToShare {
  title: string;
  message: string;
  subject: string;
}

export interface TextShareAnswer {
  /** The app that the user chose in the share sheet, if the system reports it. */
  app?: string;
  /** True if there was no share sheet, so the text was copied to the clipboard. */
  isCopied?: boolean;
}

const sharePictureOnIOS = async ({ message, url, title }: PictureToShare) => {
  // Some apps would share an empty message instead of the picture.
  const { action } = await Share.share({ url, title, ...(message && { message }) });
  return action === Share.sharedAction;
};

/** On Android, `Share` accepts no file and `Sharing` no message, so the picture is shared without its message. */
const sharePictureOnAndroid = async ({ url, title }: PictureToShare) => {
  await Sharing.shareAsync(url, { mimeType: 'image/jpeg', dialogTitle: title });
  return false;
};

/** Opens the share sheet. Resolves to true if the picture was certainly shared, which only iOS reports. */
export const sharePicture = (picture: PictureToShare): Promise<boolean> =>
  isIOS() ? sharePictureOnIOS(picture) : sharePictureOnAndroid(picture);

export const shareTextThroughSheet = async ({
  title,
  message,
  subject,
}: TextToShare): Promise<TextShareAnswer> => {
  // On Android, a mail gets its subject from the content's title.
  const answer = await Share.share({ title: subject, message }, { subject, dialogTitle: title });
  return answer.action === Share.sharedAction && answer.activityType ? { app: answer.activityType } : {};
};
