import HiddenInKioskMode from '@/common/components/HiddenInKioskMode';
import { CommandRow, SettingsCard, SettingsRow } from '@/common/settingsList/SettingsCard';
import { AppVersion, TargetServer } from '@/core/config/AppConfig';
import { BASE_URL } from '@/core/serverAddress/baseUrl';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { LanguageRow } from './LanguageRow';
import { openOnlineSetting } from './openSetting';

/** Who is signed in, and how the app speaks to him. */
export const AccountCard = () => {
  const email = useAppSelector(({ userData }) => userData.email);
  // Another service keeps the one's password, and nobody owns the demo.
  const ownsSignIn = useAppSelector(({ userData }) => !userData.isSocialSignIn && !userData.isDemo);
  return (
    <SettingsCard icon="profile" heading={translate('settingsScreen.Account & App')}>
      <SettingsRow
        textOnly
        heading={translate('settingsScreen.Email')}
        text={email ?? ''}
        maxNumberOfLines={2}
        accessibilityLabelForText="emailSettingButtonValue"
      />
      {ownsSignIn && (
        <HiddenInKioskMode>
          <CommandRow
            text={translate('settingsScreen.Change Email Address')}
            accessibilityLabel="changeEmailAddressSettingButton"
            onPress={openOnlineSetting('changeEmail', 'Change Email Button Pressed')}
          />
          <CommandRow
            text={translate('common.Change Password')}
            accessibilityLabel="changePasswordSettingButton"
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
