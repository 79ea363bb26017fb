import type { PictureToShare, TextShareAnswer, TextToShare } from './share';

const isDismissal = (error: unknown) => error instanceof DOMException && error.name === 'AbortError';

/**
 * Resolves to true if the user has shared this or closed the share sheet. Resolves to false if the browser can't share
 * it, or refuses because the user's tap was too long ago.
 */
const shareThroughBrowser = async (data: ShareData) => {
  if (!navigator.canShare?.(data)) return false;
  try {
    await navigator.share(data);
    return true;
  } catch (error) {
    return isDismissal(error);
  }
};

const download = (file: File) => {
  const address = URL.createObjectURL(file);
  const link = document.createElement('a');
  link.href = address;
  link.download = file.name;
  link.click();
  URL.revokeObjectURL(address);
};

const pictureFile = async (url: string) => {
  const picture = await (await fetch(url)).blob();
  return new File([picture], `Runvik-${Date.now()}.jpg`, { type: 'image/jpeg' });
};

/**
 * Shares the picture, or downloads it if the browser can't share it. Resolves to false, because only iOS reports for
 * certain that a picture was shared.
 */
export const sharePicture = async ({ message, url, title }: PictureToShare) => {
  const file = await pictureFile(url);
  const isHandled = await shareThroughBrowser({ files: [file], title, ...(message && { text: message }) });
  if (!isHandled) download(file);
  return false;
};

export const shareTextThroughSheet = async ({
  message,
  subject,
  title,
}: TextToShare): Promise<TextShareAnswer> => {
  if (await shareThroughBrowser({ title: subject || title, text: message })) return {};
  await navigator.clipboard.writeText(message);
  return { isCopied: true };
};
