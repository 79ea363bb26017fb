import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HalvornOneCard, HalvornText, scaleModerate, TabSelector } from 'ui-components';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import ScreenHeader from '@/common/components/ScreenHeader';
import { Loaded } from '@/common/loading/Loaded';
import { failIfMissing } from '@/common/loading/useLoad';
import { PageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { getMetricDisplayNameLocalised, type MetricKey } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { formatNumber } from '@/i18n/format';
import { translate, translateUnit } from '@/i18n/translate';
import { ComparisonCard } from '@/leaderboards/benchmarks/ComparisonCard';
import { compareBenchmarks } from '@/leaderboards/benchmarks/comparison';
import { goToBenchmarkScreen } from '@/leaderboards/benchmarks/goToBenchmarkScreen';
import { useBenchmarkDetailsLoad } from '@/leaderboards/benchmarks/loadBenchmarks';
import { ShareableCard } from '@/leaderboards/benchmarks/ShareableCard';
import { metricTabs } from '@/leaderboards/views/metricTabs';

const track = (action: string) => MixpanelInstance.track(`BenchmarkDetails Screen: ${action}`);

/** One test, compared with the player's first and latest. */
export const BenchmarkDetailsScreen = ({ sessionId }: { sessionId: number }) => {
  const benchmarks = useAppSelector((state) => state.benchmarks);
  const articles = useAppSelector(({ contentHub }) => contentHub.benchmarkContent);
  const [metric, setMetric] = useState<MetricKey>('distance');
  const load = useBenchmarkDetailsLoad(sessionId);

  useOnMount(() => trackComponentMountEffect('BenchmarkDetails Screen'));

  const leave = () => {
    track('Back Press');
    router.pop();
  };
  const selectMetric = (key: MetricKey) => {
    track(`Tab press ${key}`);
    setMetric(key);
  };
  const takeTest = () => {
    track('Take Benchmark Press');
    const isHomeScreen = false;
    goToBenchmarkScreen(articles, isHomeScreen, () => router.popTo('benchmarkDetailsScreen'));
  };

  const test = benchmarks.benchmarks?.find((benchmark) => benchmark.sessionId === sessionId);
  const figure = test?.metrics[metric];

  return (
    <SafeAreaScreen testID="benchmarkDetailsScreen">
      <ScreenHeader
        headerText={translate('benchmarkDetailsScreen.Benchmark Details')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={leave}
        isRightHidden
      />
      <TabSelector tabDataArray={metricTabs()} onTabSelected={selectMetric} />
      <Loaded load={failIfMissing(load, test !== undefined)} hasContent={test !== undefined}>
        {() => (
          <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
            <ShareableCard
              name="BenchmarkMetricCard"
              title={getMetricDisplayNameLocalised(metric)}
              onShare={() => track('Share Press BenchmarkMetricCard')}
            >
              {(shareButton) => (
                <HalvornOneCard title={getMetricDisplayNameLocalised(metric)} icon={shareButton}>
                  <View style={styles.figure}>
                    <HalvornText style={uiKitTypography.MARK_PRO_STRONG}>
                      {figure && formatNumber(figure.value)}
                    </HalvornText>
                    <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2}>
                      {translateUnit(figure?.unit)}
                    </HalvornText>
                  </View>
                </HalvornOneCard>
              )}
            </ShareableCard>
            {benchmarks.notableBenchmarks ? (
              <ShareableCard
                name="BenchmarkComparisonCard"
                title={translate('benchmarkDetailsScreen.Comparison')}
                onShare={() => track('Share Press BenchmarkComparisonCard')}
              >
                {(shareButton) => (
                  <ComparisonCard
                    entries={compareBenchmarks(benchmarks, sessionId, metric)}
                    count={benchmarks.benchmarks?.length ?? 0}
                    onTakeTest={articles.length > 0 ? takeTest : undefined}
                    shareButton={shareButton}
                  />
                )}
              </ShareableCard>
            ) : (
              <HalvornOneCard title={translate('benchmarkDetailsScreen.Comparison')}>
                {/* Shows only that the comparison is loading, or could not be loaded. */}
                <Loaded load={load}>{() => null}</Loaded>
              </HalvornOneCard>
            )}
          </PageScroll>
        )}
      </Loaded>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  content: { padding: scaleModerate(16), gap: scaleModerate(16) },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: scaleModerate(6) },
});
