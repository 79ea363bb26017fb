import { useOnMount } from '@/common/useOnMount';
import { router } from '@/core/router/router';
import { appStore } from '@/core/store/appStore';
import { goToBenchmarkScreen } from '@/leaderboards/benchmarks/goToBenchmarkScreen';
import { DeepLinkFrame } from './DeepLinkFrame';

/** Hands over to the article on the benchmark test as soon as it is shown. */
export const BenchmarkDeepLinkScreen = () => {
  useOnMount(() => {
    const { benchmarkContent } = appStore.getState().contentHub;
    router.pop();
    goToBenchmarkScreen(benchmarkContent, true, router.pop);
  });
  return <DeepLinkFrame name="benchmarkDeepLinkScreen" isLeftHidden isRightHidden />;
};
