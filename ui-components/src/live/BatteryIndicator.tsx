import { Icon } from 'ui-components/images/Icon';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { batteryIcon } from './indicatorRules';

/** `batteryLevel` is in percent. */
export const BatteryIndicator = ({ batteryLevel }: { batteryLevel: number | undefined }) => (
  <Icon name={batteryIcon(batteryLevel)} color={uiKitColors.PRIMARY_HALVORN_WHITE} />
);
