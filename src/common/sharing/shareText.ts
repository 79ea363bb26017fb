import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import { translate } from '@/i18n/translate';
import { leadOn } from '@/platform/controls/strayTaps';
import { shareTextThroughSheet } from '@/platform/files/share';

/** Calls `onShared` with the app that the user shared through, where the system names it. */
export const shareText = async (title = '', message = '', subject = '', onShared?: (app: string) => void) => {
  leadOn();
  try {
    const { app, isCopied } = await shareTextThroughSheet({ title, message, subject });
    if (app) onShared?.(app);
    if (isCopied) {
      AppEventBus.emit(TOAST, { toastText: translate('settingsScreen.copied-to-clipboard'), duration: 1500 });
    }
  } catch (error) {
    await logError(error);
  }
};
