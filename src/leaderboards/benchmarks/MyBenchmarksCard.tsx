import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { HalvornButton, HalvornOneCard, HalvornText, scaleModerate, TabSelector } from 'ui-components';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { LoadingCard } from '@/common/cards/LoadingCard';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { soccerPictures } from '@/common/styles/halvornOne/sportVisuals';
import type { MetricKey } from '@/core/reference/metrics';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { metricTabs } from '@/leaderboards/views/metricTabs';
import type { BenchmarkRecord } from './BenchmarkRecord';
import { BenchmarkRow } from './BenchmarkRow';
import { goToBenchmarkScreen } from './goToBenchmarkScreen';
import { useBenchmarksLoad } from './loadBenchmarks';
import { ShareableCard } from './ShareableCard';

const SHOWN_ROWS = 3;

/** The home screen opens after the article, even if the player has found this card on the profile. */
const IS_HOME_SCREEN = true;

/** Draws nothing while there is no article that explains how to take the test. */
const TakeTestButton = ({ text, testID }: { text: string; testID?: string }) => {
  const articles = useAppSelector(({ contentHub }) => contentHub.benchmarkContent);
  return (
    articles.length > 0 && (
      <HalvornButton
        primary
        noFlex
        buttonStyle={styles.button}
        buttonTestID={testID}
        onPress={() => goToBenchmarkScreen(articles, IS_HOME_SCREEN)}
      >
        {text.toUpperCase()}
      </HalvornButton>
    )
  );
};

const FirstTestCard = () => (
  <HalvornOneCard
    title={translate('benchmarkHomeCard.My Benchmarks')}
    cardContainerStyle={styles.card}
    cardBodyStyle={styles.body}
  >
    <Image source={soccerPictures[1]} style={styles.picture} resizeMode="cover" accessible={false} />
    <HalvornText style={[uiKitTypography.HEADING_3, styles.text]} isHeading>
      {translate('benchmarkHomeCard.Take a Benchmark Test')}
    </HalvornText>
    <HalvornText style={styles.text}>
      {translate(
        'benchmarkHomeCard.Taking this test will calibrate your metrics and help show improvement over time',
      )}
    </HalvornText>
    <TakeTestButton text={translate('benchmarkHomeCard.Start Test')} testID="startBenchmarkTestButton" />
  </HalvornOneCard>
);

const LatestTestsCard = ({ benchmarks }: { benchmarks: readonly BenchmarkRecord[] }) => {
  const [metric, setMetric] = useState<MetricKey>('distance');
  return (
    <ShareableCard
      name="Benchmark"
      title={translate('benchmarkHomeCard.My Benchmarks')}
      testID="homeBenchmarkCard"
    >
      {(shareButton) => (
        <HalvornOneCard
          title={translate('benchmarkHomeCard.My Benchmarks')}
          icon={shareButton}
          cardContainerStyle={styles.card}
          cardBodyStyle={styles.body}
        >
          <TabSelector
            tabDataArray={metricTabs()}
            onTabSelected={setMetric}
            accessibilityLabel={translate('benchmarkHomeCard.My Benchmarks')}
          />
          {benchmarks.slice(0, SHOWN_ROWS).map((benchmark) => (
            <BenchmarkRow key={benchmark.sessionId} benchmark={benchmark} metric={metric} />
          ))}
          {benchmarks.length > SHOWN_ROWS && (
            <HalvornButton
              secondary
              noFlex
              icon="icon24PxDetails"
              buttonStyle={styles.button}
              onPress={() => router.open('benchmarkListScreen')}
            >
              {translate('benchmarkHomeCard.View All').toUpperCase()}
            </HalvornButton>
          )}
          <TakeTestButton text={translate('benchmarkHomeCard.Take Benchmark Test')} />
        </HalvornOneCard>
      )}
    </ShareableCard>
  );
};

const OwnBenchmarks = () => {
  const benchmarks = useAppSelector((state) => state.benchmarks.benchmarks);
  const load = useBenchmarksLoad();
  if (benchmarks) {
    return benchmarks.length > 0 ? <LatestTestsCard benchmarks={benchmarks} /> : <FirstTestCard />;
  }
  const title = translate('benchmarkHomeCard.My Benchmarks');
  return load.status === 'failed' ? (
    <HalvornOneCard title={title} cardContainerStyle={styles.card}>
      <LoadFailedView onRetry={load.tryAgain} />
    </HalvornOneCard>
  ) : (
    <LoadingCard title={title} />
  );
};

/** The player's latest benchmark tests, or an invitation to take the first one. */
export const MyBenchmarksCard = () => {
  const hasBenchmarks = useAppSelector(
    ({ userData }) => !userData.isDemo && !isStrvSubAccount(userData.userType),
  );
  return hasBenchmarks && <OwnBenchmarks />;
};

const styles = StyleSheet.create({
  card: { marginHorizontal: scaleModerate(16), marginBottom: scaleModerate(16), overflow: 'hidden' },
  body: { padding: 0, paddingBottom: scaleModerate(20), gap: scaleModerate(12) },
  picture: { width: '100%', height: scaleModerate(150) },
  text: { textAlign: 'center', marginHorizontal: scaleModerate(20) },
  button: { marginHorizontal: scaleModerate(20) },
});
