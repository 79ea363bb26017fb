import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import LogoVideoLoader from '@/common/components/LogoVideoLoader';
import ScreenHeader from '@/common/components/ScreenHeader';
import { EmptyText } from '@/common/loading/EmptyText';
import { PageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { factoryResetPodPress } from '@/tabs/devices/info/factoryResetPodPress';
import { handleSetFlightMode } from '@/tabs/devices/info/handleSetFlightMode';
import { PodInformationCard } from '@/tabs/devices/info/PodInformationCard';
import { unpairPodPress } from '@/tabs/devices/info/unpairPodPress';
import { useIsPodBusy } from '@/tabs/devices/info/withPodBusy';

const SCENE = 'kinetagInfoScreen';

/** Closes this screen, which is empty without a pod, and shows the tracker, which may be in another tab. */
const returnToTracker = () => {
  if (router.currentScene() === SCENE) {
    router.pop();
    router.open('tracker');
  }
};

const Page = () => {
  const dispatch = useAppDispatch();
  const pod = useAppSelector((state) => state.pod.pairedPod);
  const { height: demoHeight } = useDemoOverlaySize();

  const unpair = async () => {
    const isUnpaired = await dispatch(
      unpairPodPress({
        title: translate('common.Unpair Smart Tracker'),
        question: translate('common.Are you sure you want to unpair your Halvorn One Pod?'),
        success: translate('common.Halvorn One Pod was unpaired successfully'),
        failure: translate('common.Unable to unpair Halvorn One Podr Please try again'),
      }),
    );
    if (isUnpaired) {
      returnToTracker();
    }
  };

  return (
    <SafeAreaScreen testID={SCENE}>
      <ScreenHeader
        headerText={translate('common.Halvorn One Pod')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={router.pop}
        leftAccessibilityLabel="kinetagInfoBackButton"
        isRightHidden
      />
      <PageScroll bounces={false} contentContainerStyle={{ paddingBottom: demoHeight }}>
        {pod ? (
          <PodInformationCard
            pod={pod}
            onUnpair={unpair}
            onSetFlightMode={() => dispatch(handleSetFlightMode())}
            onFactoryReset={() => dispatch(factoryResetPodPress())}
          />
        ) : (
          <EmptyText>{translate('common.No Halvorn One Pod paired')}</EmptyText>
        )}
      </PageScroll>
      <DemoOverlayView />
    </SafeAreaScreen>
  );
};

/** The user's pod: what it is, and the commands that are seldom needed. */
export const KinetagInfoScreen = () => {
  const isBusy = useIsPodBusy();
  return <TrackedScreen name={SCENE}>{isBusy ? <LogoVideoLoader /> : <Page />}</TrackedScreen>;
};
