import { logError } from '@/core/log';
import { leadOn } from '@/platform/controls/strayTaps';
import { shareTextThroughSheet } from '@/platform/files/share';
import { sayCopied } from './copyToClipboard';

/** Calls `onShared` with the app that the user shared through, where the system names it. */
export const shareText = async (title = '', message = '', subject = '', onShared?: (app: string) => void) => {
  leadOn();
  try {
    const { app, isCopied } = await shareTextThroughSheet({ title, message, subject });
    if (app) onShared?.(app);
    if (isCopied) sayCopied();
  } catch (error) {
    await logError(error);
  }
};
