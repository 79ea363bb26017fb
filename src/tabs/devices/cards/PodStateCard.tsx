import { useAppSelector } from '@/core/store/hooks';
import { DataTransferMode } from '@/pod/PodMode';
import { DeviceComponentType } from '@/tabs/devices/picture/DeviceComponentType';
import { getDeviceComponentTypeToShow, getSafeBatteryLevel } from '@/tabs/devices/picture/shownDevice';
import type { Tracker } from '@/tabs/devices/useTracker';
import { KinetagStatusView } from '@/tabs/devices/views/KinetagStatusView';
import { isPodInUse } from './cardTexts';
import { getPodData } from './getPodData';

/** The pod's state, its new sessions, and the progress and outcome of a pairing, sync or update. */
export const PodStateCard = ({ tracker }: { tracker: Tracker }) => {
  const pod = useAppSelector((state) => state.pod);
  const flash = useAppSelector((state) => state.flash);
  const isBluetoothOn = useAppSelector(({ bleStatus }) => bleStatus.bluetoothAdapterEnabled);
  const { actions, showNoNewSessionsFound, selectedDeviceComponentType } = tracker;
  const { heading, instruction, mainButton, secondaryButton } = getPodData({
    pod,
    flash,
    showNoNewSessionsFound,
    actions,
  });
  const isInUse = isPodInUse(pod);
  const isTransferring = pod.dataTransferMode !== DataTransferMode.Inactive;
  const isPairedPodBusy = pod.pairedPod !== null && pod.isBusy;
  const shownSecondaryButton = isTransferring || isPairedPodBusy ? undefined : secondaryButton;
  return (
    <KinetagStatusView
      isBluetoothOn={isBluetoothOn}
      // Only own-brand pods get updates. During an update `pairedPod` may be another pod or null, because the
      // update goes on after a sign-out.
      deviceComponentType={
        flash.progress === null
          ? getDeviceComponentTypeToShow(pod, selectedDeviceComponentType)
          : DeviceComponentType.RUNVIK
      }
      batteryLevel={getSafeBatteryLevel(pod)}
      headingText={heading.text}
      bodyText={instruction}
      buttonText={mainButton?.text}
      buttonAction={mainButton?.onPress}
      buttonIcon={mainButton?.icon}
      isOutlineButton={mainButton?.isOutlineButton}
      buttonDisabled={isInUse && !mainButton?.overrideDisabled}
      secondaryButtonText={shownSecondaryButton?.text}
      secondaryButtonAction={shownSecondaryButton?.onPress}
      // A tick stays in place while the app reads the pod again.
      showLoading={heading.showBusyIndicator || (isInUse && !heading.showTick)}
      showTick={heading.showTick}
      showProgress={heading.showProgress}
      progress={flash.progress ?? pod.progress}
    />
  );
};
