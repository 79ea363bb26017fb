import { showToast } from '@/core/events/showToast';
import { isUserKiosk } from '@/core/kiosk';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { ensureOnline } from './ensureOnline';

/**
 * Call this before a permanent change. If the user is offline, in the demo or on a shop's phone, it tells them so
 * and returns false. The next visitor of the demo or the shop must not find the change.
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
