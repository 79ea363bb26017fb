import { isUserKiosk } from '@/core/kiosk';
import { logError } from '@/core/log';
import { openDeviceSettings } from '@/platform/device/deviceSettings';

/** Shows the user where to switch Bluetooth on, because apps are not allowed to do it themselves. */
export const handleTurnOnBluetooth = () => {
  if (!isUserKiosk()) {
    openDeviceSettings().catch(logError);
  }
};
