import { showToast } from '@/core/events/showToast';
import { translate } from '@/i18n/translate';

let isKiosk = false;

export const setUserKiosk = (flag: boolean) => {
  isKiosk = flag;
};

export const showKioskToast = () =>
  showToast(translate('kioskUtil.Cannot perform this action in kiosk mode'));

/** Check this before an action that leaves the app or changes data. Unless `silent`, a toast gives the reason. */
export const isUserKiosk = (silent = false) => {
  if (isKiosk && !silent) {
    showKioskToast();
  }
  return isKiosk;
};
