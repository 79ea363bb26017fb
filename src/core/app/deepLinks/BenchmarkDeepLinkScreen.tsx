import { useEffect } from 'react';
import { goToBenchmarkScreen } from '../../../leaderboards/benchmarks/goToBenchmarkScreen';
import { router } from '../../router/router';
import { appStore } from '../../store/appStore';
import { DeepLinkFrame } from './DeepLinkFrame';

/** Hands over to the article on the benchmark test as soon as it is shown. */
export const BenchmarkDeepLinkScreen = () => {
  useEffect(() => {
    const { benchmarkContent } = appStore.getState().contentHub;
    router.pop();
    goToBenchmarkScreen(benchmarkContent, true, router.pop);
  }, []);
  return <DeepLinkFrame name="benchmarkDeepLinkScreen" isLeftHidden isRightHidden />;
};
