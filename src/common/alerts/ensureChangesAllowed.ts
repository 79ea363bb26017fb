import { showToast } from '@/core/events/showToast';
import { isUserKiosk } from '@/core/kiosk';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { ensureOnline } from './ensureOnline';

/**
 * Check this before a permanent change. It is false offline, and in the demo and on a shop's phone, where the next
 * visitor would find the change. The user then sees why.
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
