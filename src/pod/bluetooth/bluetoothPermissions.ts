import { showAlert } from '@/common/alerts/alertUtil';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { isUserKiosk } from '@/core/kiosk';
import { translate } from '@/i18n/translate';
import { openBluetoothSettings } from '@/platform/device/deviceSettings';
import { askForBluetooth } from '@/platform/pod/podPermissions';
import { PodError } from '@/pod/podFailure';

/** Resolves to true when the app may search for pods and talk to them. */
export const requestBluetoothPermissions = askForBluetooth;

export const showBluetoothPermissionAlertError = () =>
  showAlert(translate('error.bluetooth-error'), translate('error.bluetooth-error-permission'));

/** Fails, and tells the user why, when the app may not talk to pods. */
export const assertBluetoothPermissions = async () => {
  if (!(await requestBluetoothPermissions())) {
    showBluetoothPermissionAlertError();
    throw new PodError('permission', 'Bluetooth permissions to scan and connect not granted');
  }
};

export const openNativeBluetoothSettings = async (screenName = '') => {
  const event = new AnalyticsEvent(AnalyticsEventNames.trackerTurnOnBluetoothPress);
  Analytics.trackEvent(screenName, 'Turn on Bluetooth button pressed', event);
  if (!isUserKiosk()) {
    await openBluetoothSettings();
  }
};
