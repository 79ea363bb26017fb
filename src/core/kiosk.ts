import { showToast } from '@/core/events/showToast';
import { translate } from '@/i18n/translate';

let isKiosk = false;

export const setUserKiosk = (flag: boolean) => {
  isKiosk = flag;
};

export const sayKioskRefuses = () =>
  showToast(translate('kioskUtil.Cannot perform this action in kiosk mode'));

/** Check this before an action that leaves the app or changes data. Unless silent, it tells a kiosk user so. */
export const isUserKiosk = (silent = false) => {
  if (isKiosk && !silent) {
    sayKioskRefuses();
  }
  return isKiosk;
};
