import { useEffect, useRef } from 'react';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import { useLoad } from '@/common/loading/useLoad';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { goToBenchmarkScreen } from '@/leaderboards/benchmarks/goToBenchmarkScreen';
import { getContentHubContent } from '@/training/contentHub/contentHubActions';
import { DeepLinkFrame } from './DeepLinkFrame';

/**
 * Waits for the articles, then opens the one about the benchmark test. If there is none, the user stays on the home
 * screen.
 */
export const BenchmarkDeepLinkScreen = () => {
  const articles = useAppSelector(({ contentHub }) => contentHub.benchmarkContent);
  const isLoading = useLoad(getContentHubContent).status === 'loading';
  const hasRedirected = useRef(false);
  useEffect(() => {
    if (hasRedirected.current || (isLoading && articles.length === 0)) {
      return;
    }
    hasRedirected.current = true;
    router.pop();
    goToBenchmarkScreen(articles, true, router.pop);
  }, [isLoading, articles]);
  return (
    <DeepLinkFrame
      name="benchmarkDeepLinkScreen"
      leftIcon="icon24PxArrowLeftBack"
      leftIconFunc={() => router.popTo('homeScreen')}
      isRightHidden
    >
      <BusyIndicator />
    </DeepLinkFrame>
  );
};
