import { Icon } from 'ui-components/images/Icon';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { signalIcon } from './indicatorRules';

interface SignalIndicatorProps {
  /** In dBm. */
  signalStrength: number | undefined;
  secondsSinceSeen: number | undefined;
}

export const SignalIndicator = ({ signalStrength, secondsSinceSeen }: SignalIndicatorProps) => (
  <Icon name={signalIcon(signalStrength, secondsSinceSeen)} color={uiKitColors.PRIMARY_HALVORN_WHITE} />
);
