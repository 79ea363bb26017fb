import * as Sharing from 'expo-sharing';
import { Share } from 'react-native';
import { isIOS } from '@/platform/device/os';

export interface PictureToShare {
  message: string;
  /** The address that `takeSnapshot` has returned. */
  url: string;
  title: string;
}

export interface TextToShare {
  title: string;
  message: string;
  subject: string;
}

export interface TextShareAnswer {
  /** The app that the user shared through, where the system names it. */
  app?: string;
  /** There was no share sheet, so that the text now lies in the clipboard. */
  isCopied?: boolean;
}

const sharePictureOnIOS = async ({ message, url, title }: PictureToShare) => {
  // Some apps take an empty message for the content and leave the picture out.
  const { action } = await Share.share({ url, title, ...(message && { message }) });
  return action === Share.sharedAction;
};

/** Android's own sheet for texts takes no file; the one for files takes no message. */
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
  // Android reads a mail's subject from the content's title.
  const answer = await Share.share({ title: subject, message }, { subject, dialogTitle: title });
  return answer.action === Share.sharedAction && answer.activityType ? { app: answer.activityType } : {};
};
