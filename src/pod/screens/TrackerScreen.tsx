import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import TrackedScreen from '@/common/screens/TrackedScreen';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { useAppSelector } from '@/core/store/hooks';
import { BleManager } from '@/pod/link/BleManager';
import { PodSimulatorControl } from '@/pod/simulator/PodSimulatorControl';
import { arePrerequisitesMissing } from '@/pod/tracker/cards/getCTAData';
import { NoPodCard } from '@/pod/tracker/cards/NoPodCard';
import { PairedPodCard } from '@/pod/tracker/cards/PairedPodCard';
import { readAndroidStates, usePodSurroundings } from '@/pod/tracker/usePodSurroundings';
import { useTracker } from '@/pod/tracker/useTracker';
import { NoPodModuleView } from '@/pod/tracker/views/NoPodModuleView';
import { TrackerDemoView } from '@/pod/tracker/views/TrackerDemoView';
import { TrackerPage } from '@/pod/tracker/views/TrackerPage';

const onEnter = () => {
  Analytics.trackScreenView(screens.TrackerScreen);
  readAndroidStates();
};

/** Running work on a pod is always shown, even when a permission is missing. */
const useShowsPod = (showPodInVestMessage: boolean) =>
  useAppSelector(
    ({ pod, bleStatus }) =>
      pod.isBusy ||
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
  usePodSurroundings();
  useFocusEffect(onEnter);
  return (
    <TrackedScreen name="trackerScreen">
      {isDemo ? (
        <TrackerDemoView />
      ) : (
        <TrackerPage hasSettings>
          <OwnDevices />
        </TrackerPage>
      )}
      {isDemo ? <DemoOverlayView /> : <PodSimulatorControl />}
    </TrackedScreen>
  );
};
