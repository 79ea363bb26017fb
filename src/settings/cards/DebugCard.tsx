import { CommandRow, SettingsCard } from '@/common/settingsList/SettingsCard';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { useIsPodBusy } from '@/tabs/devices/info/withPodBusy';
import { openOnlineSetting, openSetting } from './openSetting';

/** Shown only to users whom the server has marked as testers. */
export const DebugCard = () => {
  const isPodBusy = useIsPodBusy();
  return (
    <SettingsCard icon="icon24PxPair" heading={translate('settingsScreen.Debug & Diagnostic')}>
      {!isPodBusy && (
        <CommandRow
          text={translate('settingsScreen.Debug Screen')}
          onPress={openSetting('settingsDebugScreen', 'Debug Screen Button Pressed')}
        />
      )}
      <CommandRow
        text={translate('settingsScreen.Synced Sessions')}
        onPress={openOnlineSetting('syncedSessions', 'Synced Sessions Button Pressed')}
      />
      <CommandRow
        text={translate('settingsScreen.App Notifications')}
        onPress={() => router.open('appNotifications')}
      />
    </SettingsCard>
  );
};
