import HiddenInKioskMode from '@/common/components/HiddenInKioskMode';
import { CommandRow, SettingsCard, SettingsRow } from '@/common/settingsList/SettingsCard';
import { AppVersion, TargetServer } from '@/core/config/AppConfig';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { LanguageRow } from './LanguageRow';
import { openOnlineSetting } from './openSetting';

/** The account's e-mail address, how to change it and the password, and the app's language. */
export const AccountCard = () => {
  const email = useAppSelector(({ userData }) => userData.email);
  // After a social sign-in the password is the other service's, and the demo account is shared.
  const ownsSignIn = useAppSelector(({ userData }) => !userData.isSocialSignIn && !userData.isDemo);
  return (
    <SettingsCard icon="profile" heading={translate('settingsScreen.Account & App')}>
      <SettingsRow
        textOnly
        heading={translate('settingsScreen.Email')}
        text={email ?? ''}
        maxNumberOfLines={2}
        testIDForText="emailSettingButtonValue"
      />
      {ownsSignIn && (
        <HiddenInKioskMode>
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
        </HiddenInKioskMode>
      )}
      <LanguageRow />
      <SettingsRow textOnly heading={translate('settingsScreen.App Version')} text={`v ${AppVersion}`} />
      {TargetServer === 'T' && (
        <SettingsRow
          textOnly
          heading={translate('settingsScreen.Server')}
          text={BASE_URL}
          maxNumberOfLines={2}
        />
      )}
    </SettingsCard>
  );
};
