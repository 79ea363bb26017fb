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
import { CallToActionCard } from '@/tabs/devices/cards/CallToActionCard';
import { arePrerequisitesMissing } from '@/tabs/devices/cards/getCTAData';
import { PodStateCard } from '@/tabs/devices/cards/PodStateCard';
import { readAndroidStates, usePodMonitoring } from '@/tabs/devices/usePodMonitoring';
import { useTracker } from '@/tabs/devices/useTracker';
import { NoPodModuleView } from '@/tabs/devices/views/NoPodModuleView';
import { TrackerDemoView } from '@/tabs/devices/views/TrackerDemoView';
import { TrackerPage } from '@/tabs/devices/views/TrackerPage';

const onEnter = () => {
  Analytics.trackScreenView(screens.TrackerScreen);
  readAndroidStates();
};

/** Whether to show the pod's state. If not, the screen shows what the user has to do first. */
const useShowsPodState = (showPodInVestMessage: boolean) =>
  useAppSelector(({ pod, bleStatus, flash }) => {
    // Running work on a pod is always shown, even when a permission is missing.
    if (pod.isBusy || flash.progress !== null) {
      return true;
    }
    const isPairedOrHasTried = pod.pairedPod !== null || pod.podPairedSuccessfully !== null;
    return isPairedOrHasTried && !showPodInVestMessage && !arePrerequisitesMissing(bleStatus);
  });

const OwnDevices = () => {
  const tracker = useTracker();
  const showsPodState = useShowsPodState(tracker.showPodInVestMessage);
  const [canTalkToPods] = useState(() => BleManager.canTalkToPods());
  if (!canTalkToPods) {
    return <NoPodModuleView />;
  }
  return showsPodState ? <PodStateCard tracker={tracker} /> : <CallToActionCard tracker={tracker} />;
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
