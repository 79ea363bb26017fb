import { showToast } from '@/core/events/showToast';
import { logError } from '@/core/log';
import { translate } from '@/i18n/translate';
import { copyText } from '@/platform/device/clipboard';

export const showCopiedToast = () => showToast(translate('settingsScreen.copied-to-clipboard'), 1500);

/** Copies the text and confirms it with a toast. */
export const copyToClipboard = (text: string) => copyText(text).then(showCopiedToast).catch(logError);
