import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { KinetagStatusView } from '@/pod/tracker/views/KinetagStatusView';
import { PodTypeChooserView } from '@/pod/tracker/views/PodTypeChooserView';
import { DeviceComponentType } from './DeviceComponentType';
import { getCTAData } from './getCTAData';
import { getDeviceComponentTypeToShow, getSafeBatteryLevel } from './shownDevice';
import { trackDontHaveKinetagPress } from './trackerAnalytics';
import type { Tracker } from './useTracker';

const handleNoKinetagPressed = () => {
  trackDontHaveKinetagPress();
  router.open('kinetagKinetagOptionScreen');
};

/** What the user has to do before the app can talk to a pod. */
export const NoPodCard = ({ tracker }: { tracker: Tracker }) => {
  const pod = useAppSelector((state) => state.pod);
  const bleStatus = useAppSelector((state) => state.bleStatus);
  const isTeamAccount = useAppSelector(({ userData }) => isStrvSubAccount(userData.userType));
  const { actions, selectedDeviceComponentType, showPodInVestMessage } = tracker;
  const isPodPaired = pod.pairedPod !== null;

  if (!isPodPaired && selectedDeviceComponentType === DeviceComponentType.NONE) {
    return <PodTypeChooserView hideLearnMore={isTeamAccount} primaryCTAOnPress={tracker.choosePods} />;
  }
  const call = getCTAData({ bleStatus, isPodPaired, showPodInVestMessage }, actions);
  return (
    <KinetagStatusView
      isBluetoothOn={bleStatus.bluetoothAdapterEnabled}
      deviceComponentType={getDeviceComponentTypeToShow(pod, selectedDeviceComponentType)}
      batteryLevel={getSafeBatteryLevel(pod)}
      headingText={call?.headingText}
      bodyText={call?.instructionText}
      buttonText={call?.buttonText}
      buttonAction={call?.onPress}
      buttonIcon={call?.icon}
      buttonDisabled={pod.isBusy || pod.silentLoading}
      secondaryButtonText={
        isPodPaired || isTeamAccount
          ? undefined
          : translate('common.Learn more about the Halvorn One Pod').toUpperCase()
      }
      secondaryButtonAction={handleNoKinetagPressed}
    />
  );
};
