import { isUserKiosk } from '@/core/kiosk';
import { logError } from '@/core/log';
import { openDeviceSettings } from '@/platform/device/deviceSettings';

/** No app may switch Bluetooth on by itself; this shows the user where to do it. */
export const handleTurnOnBluetooth = () => {
  if (!isUserKiosk()) {
    openDeviceSettings().catch(logError);
  }
};
