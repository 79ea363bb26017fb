import { isUserKiosk } from '@/core/kiosk';
import { logError } from '@/core/log';
import { openSettings } from '@/platform/device/deviceSettings';

/** Opens the app's page in the phone's settings, except in a kiosk, whose visitors must stay in the app. */
export const openAppSettings = () => {
  if (!isUserKiosk()) {
    openSettings().catch(logError);
  }
};
