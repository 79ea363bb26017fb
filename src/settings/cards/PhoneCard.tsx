import { openAppSettings } from '@/common/alerts/openAppSettings';
import { CommandRow, SettingsCard } from '@/common/settingsList/SettingsCard';
import { screens } from '@/core/analytics/screens';
import { logError } from '@/core/log';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { openNativeBluetoothSettings } from '@/pod/bluetooth/bluetoothPermissions';
import { trackSetting } from './trackSetting';

const openBluetooth = () => {
  // Counted together with the other permissions.
  trackSetting('Enable Notification Button Pressed');
  openNativeBluetoothSettings(screens.SettingsScreen).catch(logError);
};

const openAppPage = (label: string) => () => {
  trackSetting(label);
  openAppSettings();
};

/** Permissions that are changed in the phone's settings. */
export const PhoneCard = () => (
  <SettingsCard icon="icon24PxGear" heading={translate('settingsScreen.Permissions')}>
    <CommandRow
      text={translate('settingsScreen.Enable Notifications')}
      onPress={openAppPage('Enable Notification Button Pressed')}
    />
    {/* An iPhone is never asked for its location. */}
    {!isIOS() && (
      <CommandRow
        text={translate('settingsScreen.Enable Location')}
        onPress={openAppPage('Enable Location Button Pressed')}
      />
    )}
    <CommandRow text={translate('settingsScreen.Bluetooth')} onPress={openBluetooth} />
  </SettingsCard>
);
