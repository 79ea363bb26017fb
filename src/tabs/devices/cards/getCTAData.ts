import type { IconName } from 'ui-components';
import { translate } from '@/i18n/translate';
import { isAndroid, isIOS } from '@/platform/device/os';
import type { BleStatusState } from '@/pod/bluetooth/bleStatusSlice';
import type { PodFailureReason } from '@/pod/podFailure';
import type { TrackerActions } from '@/tabs/devices/TrackerActions';
import { adviceOn, causeOf, reasonText } from './cardTexts';

/** What the user has to do before the app can talk to their pod. */
interface CallToAction {
  headingText: string;
  instructionText: string;
  buttonText: string;
  onPress: () => void;
  icon?: IconName;
}

interface Situation {
  bleStatus: Pick<BleStatusState, 'bluetoothAdapterEnabled' | 'locationPermissionEnabled'>;
  isPodPaired: boolean;
  /** Why the app has no pod although the user may own one, such as a failed request. */
  noPodReason?: PodFailureReason | null;
  /** True when two readings in a row have found the pod recording. */
  showPodInVestMessage: boolean;
}

/** Only Android needs its location service to find pods. */
const lacksLocation = ({ locationPermissionEnabled }: Situation['bleStatus']) =>
  isAndroid() && !locationPermissionEnabled;

export const arePrerequisitesMissing = (bleStatus: Situation['bleStatus']) =>
  !bleStatus.bluetoothAdapterEnabled || lacksLocation(bleStatus);

/** Returns null if nothing is missing. The tracker then shows a `PodStateCard` instead. */
export const getCTAData = (
  { bleStatus, isPodPaired, noPodReason, showPodInVestMessage }: Situation,
  actions: TrackerActions,
): CallToAction | null => {
  if (!bleStatus.bluetoothAdapterEnabled) {
    return {
      headingText: translate('common.Bluetooth required'),
      instructionText: translate(
        isIOS()
          ? 'trackerScreen.Turn it on in the Control Center or in Settings > Bluetooth'
          : 'common.Please make sure bluetooth is on',
      ),
      buttonText: translate('common.Turn On').toUpperCase(),
      onPress: actions.handleTurnOnBluetooth,
    };
  }
  if (lacksLocation(bleStatus)) {
    return {
      headingText: translate('common.location-required'),
      instructionText: translate('common.location-required-message'),
      buttonText: translate('common.location-required-button').toUpperCase(),
      onPress: actions.openAndroidSettings,
    };
  }
  if (isPodPaired && showPodInVestMessage) {
    return {
      headingText: translate('trackerScreen.Halvorn One Pod is still in vest'),
      instructionText: translate('common.To end the session it needs to be removed'),
      buttonText: translate('common.Ok, got it').toUpperCase(),
      onPress: actions.resetPodInVestState,
    };
  }
  if (noPodReason === 'notYours') {
    return {
      headingText: causeOf(noPodReason),
      instructionText: adviceOn(noPodReason),
      buttonText: translate('trackerScreen.Pair device').toUpperCase(),
      icon: 'icon24PxPair',
      onPress: actions.handleStartPairing,
    };
  }
  if (noPodReason) {
    return {
      headingText: translate('trackerScreen.Your pod could not be loaded'),
      instructionText: reasonText(noPodReason),
      buttonText: translate('common.Try again').toUpperCase(),
      onPress: actions.loadMissingPod,
    };
  }
  if (!isPodPaired) {
    return {
      headingText: translate('common.No Halvorn One Pod paired'),
      instructionText: translate(
        'common.Turn on your Halvorn One Pod and tap pair device below to get started',
      ),
      buttonText: translate('trackerScreen.Pair device').toUpperCase(),
      icon: 'icon24PxPair',
      onPress: actions.handleStartPairing,
    };
  }
  return null;
};
