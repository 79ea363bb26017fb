import { showToast } from '@/core/events/showToast';
import { isUserKiosk } from '@/core/kiosk';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { ensureOnline } from './ensureOnline';

/**
 * Call this before a permanent change. Tells the user why and returns false if they are offline, in the demo or on
 * a shop's phone, where the next visitor would find the change.
 */
export const ensureChangesAllowed = (): AppThunk<boolean> => (_dispatch, getState) => {
  if (!ensureOnline() || isUserKiosk()) {
    return false;
  }
  const { isDemo } = getState().userData;
  if (isDemo) {
    showToast(translate('demoOverlayView.Nothing can be changed in demo mode'));
  }
  return !isDemo;
};
