import { AppEventBus, TOAST } from '@/core/events/AppEventBus';
import { translate } from '@/i18n/translate';

const TOAST_MS = 2000;

let isKiosk = false;

export const setUserKiosk = (flag: boolean) => {
  isKiosk = flag;
};

export const sayKioskRefuses = () => {
  const toastText = translate('kioskUtil.Cannot perform this action in kiosk mode');
  AppEventBus.emit(TOAST, { toastText, duration: TOAST_MS });
};

/** Check this before an action that leaves the app or changes data. Unless silent, it tells a kiosk user so. */
export const isUserKiosk = (silent = false) => {
  if (isKiosk && !silent) {
    sayKioskRefuses();
  }
  return isKiosk;
};
