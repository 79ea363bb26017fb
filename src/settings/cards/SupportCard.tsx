import { CommandRow, SettingsCard } from '@/common/settingsList/SettingsCard';
import { translate } from '@/i18n/translate';
import { openOnlineSetting, openSetting } from './openSetting';

export const SupportCard = () => (
  <SettingsCard icon="icon24PxHelp" heading={translate('settingsScreen.Support')}>
    <CommandRow
      text={translate('common.Contact Us')}
      testID="supportContactFormButton"
      onPress={openOnlineSetting('customerSupport', 'Customer Support Button Pressed')}
    />
    <CommandRow
      text={translate('common.Useful Information')}
      onPress={openSetting(
        'settingsCustomerSupportInfo',
        'Customer Support Useful Information Button Pressed',
      )}
    />
    <CommandRow
      text={translate('common.Product Support')}
      onPress={openSetting('settingProductSupport', 'Product Support Button Pressed')}
    />
  </SettingsCard>
);
