import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { DeviceComponentType } from '@/tabs/devices/picture/DeviceComponentType';
import { getDeviceComponentTypeToShow, getSafeBatteryLevel } from '@/tabs/devices/picture/shownDevice';
import { trackDontHaveKinetagPress } from '@/tabs/devices/trackerAnalytics';
import type { Tracker } from '@/tabs/devices/useTracker';
import { KinetagStatusView } from '@/tabs/devices/views/KinetagStatusView';
import { PodTypeChooserView } from '@/tabs/devices/views/PodTypeChooserView';
import { isPodInUse } from './cardTexts';
import { getCTAData } from './getCTAData';

const handleNoKinetagPressed = () => {
  trackDontHaveKinetagPress();
  router.open('kinetagKinetagOptionScreen');
};

/** What the user has to do before the app can talk to a pod, such as pair one or turn on Bluetooth. */
export const CallToActionCard = ({ tracker }: { tracker: Tracker }) => {
  const pod = useAppSelector((state) => state.pod);
  const bleStatus = useAppSelector((state) => state.bleStatus);
  const isManaged = useAppSelector(({ userData }) => isStrvSubAccount(userData.userType));
  const { actions, selectedDeviceComponentType, showPodInVestMessage } = tracker;
  const isPodPaired = pod.pairedPod !== null;
  const ownsNoPod = !isPodPaired && !pod.noPodReason;

  if (!isPodPaired && pod.silentLoading) {
    return (
      <KinetagStatusView
        isBluetoothOn
        deviceComponentType={DeviceComponentType.RUNVIK_STRIVON}
        headingText={translate('common.Loading')}
        showLoading
      />
    );
  }
  if (ownsNoPod && selectedDeviceComponentType === DeviceComponentType.NONE) {
    return <PodTypeChooserView hideLearnMore={isManaged} primaryCTAOnPress={tracker.choosePods} />;
  }
  const callToAction = getCTAData(
    { bleStatus, isPodPaired, noPodReason: pod.noPodReason, showPodInVestMessage },
    actions,
  );
  return (
    <KinetagStatusView
      isBluetoothOn={bleStatus.bluetoothAdapterEnabled}
      deviceComponentType={
        isPodPaired
          ? getDeviceComponentTypeToShow(pod, selectedDeviceComponentType)
          : DeviceComponentType.RUNVIK_STRIVON
      }
      batteryLevel={getSafeBatteryLevel(pod)}
      headingText={callToAction?.headingText}
      bodyText={callToAction?.instructionText}
      buttonText={callToAction?.buttonText}
      buttonAction={callToAction?.onPress}
      buttonIcon={callToAction?.icon}
      buttonDisabled={isPodInUse(pod)}
      secondaryButtonText={
        ownsNoPod && !isManaged
          ? translate('common.Learn more about the Halvorn One Pod').toUpperCase()
          : undefined
      }
      secondaryButtonAction={handleNoKinetagPressed}
    />
  );
};
