import { logError } from '@/core/log';
import { blockDoubleTap } from '@/platform/controls/strayTaps';
import { shareTextThroughSheet } from '@/platform/files/share';
import { showCopiedToast } from './copyToClipboard';

/** Calls `onShared` with the app that the user chose, if the system tells its name. */
export const shareText = async (title = '', message = '', subject = '', onShared?: (app: string) => void) => {
  blockDoubleTap();
  try {
    const { app, isCopied } = await shareTextThroughSheet({ title, message, subject });
    if (app) onShared?.(app);
    if (isCopied) showCopiedToast();
  } catch (error) {
    await logError(error);
  }
};
