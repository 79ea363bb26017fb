import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { translate } from '@/i18n/translate';

const TOAST_MS = 2000;

let isKiosk = false;

export const setUserKiosk = (flag: boolean) => {
  isKiosk = flag;
};

/** Asked before what would leave the app or change data; unless silent, it says so to a kiosk user. */
export const isUserKiosk = (silent = false) => {
  if (isKiosk && !silent) {
    const toastText = translate('kioskUtil.Cannot perform this action in kiosk mode');
    AppEventBus.emit(TOAST, { toastText, duration: TOAST_MS });
  }
  return isKiosk;
};
