import HiddenInKioskMode from '@/common/components/HiddenInKioskMode';
import { CommandRow, SettingsCard, SettingsRow } from '@/common/settingsList/SettingsCard';
import { screens } from '@/core/analytics/screens';
import { AppVersion, TargetServer } from '@/core/config/AppConfig';
import { logError } from '@/core/log';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import { openNativeBluetoothSettings } from '@/pod/bluetooth/bluetoothPermissions';
import { LanguageRow } from './LanguageRow';
import { openOnlineSetting, openPhoneSetting } from './openSetting';
import { trackSetting } from './trackSetting';

const openBluetooth = () => {
  // Analytics counts this tap as the same event as a tap on the notifications row.
  trackSetting('Enable Notification Button Pressed');
  openNativeBluetoothSettings(screens.SettingsScreen).catch(logError);
};

/** Shows the app's language and version, the player's sign-in, and links to the phone's settings for the app. */
export const AccountCard = () => {
  const email = useAppSelector(({ userData }) => userData.email);
  // A social sign-in uses the other service's password, and everybody shares the demo account.
  const ownsSignIn = useAppSelector(({ userData }) => !userData.isSocialSignIn && !userData.isDemo);
  return (
    <SettingsCard icon="profile" heading={translate('settingsScreen.Account & App')}>
      <LanguageRow />
      <SettingsRow textOnly heading={translate('settingsScreen.App Version')} text={`v ${AppVersion}`} />
      <SettingsRow
        textOnly
        heading={translate('settingsScreen.Email')}
        text={email ?? ''}
        maxNumberOfLines={2}
        testIDForText="emailSettingButtonValue"
      />
      {TargetServer === 'T' && (
        <SettingsRow
          textOnly
          heading={translate('settingsScreen.Server')}
          text={BASE_URL}
          maxNumberOfLines={2}
        />
      )}
      <HiddenInKioskMode>
        {ownsSignIn && (
          <>
            <CommandRow
              text={translate('settingsScreen.Change Email Address')}
              testID="changeEmailAddressSettingButton"
              onPress={openOnlineSetting('changeEmail', 'Change Email Button Pressed')}
            />
            <CommandRow
              text={translate('common.Change Password')}
              testID="changePasswordSettingButton"
              onPress={openOnlineSetting('changePassword', 'Change Password Button Pressed')}
            />
          </>
        )}
        <CommandRow text={translate('settingsScreen.Bluetooth')} onPress={openBluetooth} />
        <CommandRow
          text={translate('common.Share Feedback')}
          onPress={openOnlineSetting('feedback', 'Share Feedback Button Pressed')}
        />
        <CommandRow
          text={translate('settingsScreen.Enable Notifications')}
          onPress={openPhoneSetting('Enable Notification Button Pressed')}
        />
        {/* Only Android needs the location permission to find pods. */}
        {!isIOS() && (
          <CommandRow
            text={translate('settingsScreen.Enable Location')}
            onPress={openPhoneSetting('Enable Location Button Pressed')}
          />
        )}
      </HiddenInKioskMode>
    </SettingsCard>
  );
};
