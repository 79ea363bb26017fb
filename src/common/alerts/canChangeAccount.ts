import { showToast } from '@/core/events/showToast';
import { isUserKiosk } from '@/core/kiosk';
import type { AppThunk } from '@/core/store/AppThunk';
import { translate } from '@/i18n/translate';
import { canReachServer } from './canReachServer';

/**
 * Check this before anything that is saved for good: where it can't be, the user is told why. What one visitor of the demo
 * or of a shop's phone changes, the next one would find.
 */
export const canChangeAccount = (): AppThunk<boolean> => (_dispatch, getState) => {
  if (!canReachServer() || isUserKiosk()) {
    return false;
  }
  const { isDemo } = getState().userData;
  if (isDemo) {
    showToast(translate('demoOverlayView.Nothing can be changed in demo mode'));
  }
  return !isDemo;
};
