import { SettingsSwitch } from 'ui-components';
import type { SettingsSwitchProps } from 'ui-components/lists/SettingsSwitch';

type SettingsToggleItemProps = Omit<SettingsSwitchProps, 'switchText'> & { text?: string };

const SettingsToggleItem = ({ text, ...props }: SettingsToggleItemProps) => (
  <SettingsSwitch {...props} switchText={text} />
);

export default SettingsToggleItem;
