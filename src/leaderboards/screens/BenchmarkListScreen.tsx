import { useRef, useState } from 'react';
import { FlatList } from 'react-native';
import { TabSelector } from 'ui-components';
import ScreenHeader from '@/common/components/ScreenHeader';
import { EmptyText } from '@/common/loading/EmptyText';
import { Loaded } from '@/common/loading/Loaded';
import { renderPageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import ShareableView, { type ShareableViewHandle, shareView } from '@/common/sharing/ShareableView';
import sharedStyles from '@/common/styles/sharedStyles';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import type { MetricKey } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { BenchmarkRow } from '@/leaderboards/benchmarks/BenchmarkRow';
import { useBenchmarksLoad } from '@/leaderboards/benchmarks/loadBenchmarks';
import { metricTabs } from '@/leaderboards/views/metricTabs';

/** All of the player's benchmark tests. */
export const BenchmarkListScreen = () => {
  const benchmarks = useAppSelector((state) => state.benchmarks.benchmarks);
  const [metric, setMetric] = useState<MetricKey>('distance');
  const wholeScreen = useRef<ShareableViewHandle>(null);
  const load = useBenchmarksLoad();

  useOnMount(() => trackComponentMountEffect('Benchmark List Screen'));

  const share = () => {
    MixpanelInstance.track('Benchmark List Screen: Share Press');
    shareView(wholeScreen.current, 'Benchmark List', 'Benchmark List');
  };

  return (
    <ShareableView ref={wholeScreen} style={sharedStyles.flex1}>
      <SafeAreaScreen testID="benchmarkListScreen">
        <ScreenHeader
          headerText={translate('benchmarkListScreen.All Benchmark Tests')}
          leftIcon="icon24PxArrowLeftBack"
          leftIconFunc={router.pop}
          rightIcon="icon24PxShare"
          rightIconFunc={share}
          rightAccessibilityLabel={translate('common.share')}
        />
        <Loaded load={load} hasContent={benchmarks !== null}>
          {() => (
            <>
              <TabSelector tabDataArray={metricTabs()} onTabSelected={setMetric} />
              <FlatList
                renderScrollComponent={renderPageScroll}
                data={benchmarks}
                extraData={metric}
                keyExtractor={({ sessionId }) => String(sessionId)}
                ListEmptyComponent={<EmptyText>{translate('common.No data is available')}</EmptyText>}
                renderItem={({ item }) => <BenchmarkRow benchmark={item} metric={metric} />}
              />
            </>
          )}
        </Loaded>
      </SafeAreaScreen>
    </ShareableView>
  );
};
