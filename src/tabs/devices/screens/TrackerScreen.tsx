import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { VisibilityContext } from '@/common/screens/VisibilityContext';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { useAppSelector } from '@/core/store/hooks';
import { BleManager } from '@/pod/link/BleManager';
import { PodSimulatorControl } from '@/pod/simulator/PodSimulatorControl';
import { arePrerequisitesMissing } from '@/tabs/devices/cards/getCTAData';
import { NoPodCard } from '@/tabs/devices/cards/NoPodCard';
import { PairedPodCard } from '@/tabs/devices/cards/PairedPodCard';
import { readAndroidStates, usePodMonitoring } from '@/tabs/devices/usePodMonitoring';
import { useTracker } from '@/tabs/devices/useTracker';
import { NoPodModuleView } from '@/tabs/devices/views/NoPodModuleView';
import { TrackerDemoView } from '@/tabs/devices/views/TrackerDemoView';
import { TrackerPage } from '@/tabs/devices/views/TrackerPage';

const onEnter = () => {
  Analytics.trackScreenView(screens.TrackerScreen);
  readAndroidStates();
};

/** Running work on a pod is always shown, even when a permission is missing. */
const useShowsPod = (showPodInVestMessage: boolean) =>
  useAppSelector(
    ({ pod, bleStatus, flash }) =>
      pod.isBusy ||
      flash.progress !== null ||
      ((pod.pairedPod !== null || pod.podPairedSuccessfully !== null) &&
        !showPodInVestMessage &&
        !arePrerequisitesMissing(bleStatus)),
  );

const OwnDevices = () => {
  const tracker = useTracker();
  const showsPod = useShowsPod(tracker.showPodInVestMessage);
  const [canTalkToPods] = useState(() => BleManager.canTalkToPods());
  if (!canTalkToPods) {
    return <NoPodModuleView />;
  }
  return showsPod ? <PairedPodCard tracker={tracker} /> : <NoPodCard tracker={tracker} />;
};

/** The tracker tab: pairs a pod and syncs its sessions. */
export const TrackerScreen = () => {
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const isFocused = useIsFocused();
  usePodMonitoring();
  useFocusEffect(onEnter);
  return (
    <TrackedScreen name="trackerScreen">
      {isDemo ? (
        <TrackerDemoView />
      ) : (
        <TrackerPage hasSettings>
          <VisibilityContext value={isFocused}>
            <OwnDevices />
          </VisibilityContext>
        </TrackerPage>
      )}
      {isDemo ? <DemoOverlayView /> : <PodSimulatorControl />}
    </TrackedScreen>
  );
};
