import { isUserKiosk } from '@/core/kiosk';
import { logError } from '@/core/log';
import { openSettings } from '@/platform/device/deviceSettings';

/** Opens the app's page of the phone's settings. A kiosk's visitors stay in the app. */
export const openAppSettings = () => {
  if (!isUserKiosk()) {
    openSettings().catch(logError);
  }
};
