import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { logError } from '@/core/log';
import { translate } from '@/i18n/translate';
import { copyText } from '@/platform/device/clipboard';

const TOAST_MS = 1500;

/** A toast says so once the text lies there. */
export const copyToClipboard = (text: string, duration = TOAST_MS) =>
  copyText(text)
    .then(() =>
      AppEventBus.emit(TOAST, { toastText: translate('settingsScreen.copied-to-clipboard'), duration }),
    )
    .catch(logError);
