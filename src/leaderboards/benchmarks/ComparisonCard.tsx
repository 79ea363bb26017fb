import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HalvornButton, HalvornOneCard, HalvornText, scaleModerate } from 'ui-components';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { LevelBar } from '@/common/charts/LevelBar';
import { translate } from '@/i18n/translate';
import { ComparisonBars } from './ComparisonBars';
import type { BenchmarkComparisonEntry } from './comparison';

interface ComparisonCardProps {
  entries: readonly BenchmarkComparisonEntry[];
  /** How many tests the player has taken. */
  count: number;
  /** Undefined while there is no article that explains how to take the test. */
  onTakeTest?: () => void;
  shareButton: ReactNode;
}

/** Shows players without tests what a comparison will look like. */
const ComparisonPlaceholder = () => (
  <View style={styles.placeholder} accessible={false}>
    {[45, 70, 90].map((percentage) => (
      // The view gives the bar its height: directly in the row, the bar would fill the width instead.
      <View key={percentage}>
        <LevelBar percentage={percentage} width={scaleModerate(8)} skipAnimation />
      </View>
    ))}
  </View>
);

/** A player who has taken fewer tests than this is invited to take another one. */
const ENOUGH_TESTS = 3;

export const ComparisonCard = ({ entries, count, onTakeTest, shareButton }: ComparisonCardProps) => {
  const isComparison = entries.length > 1;
  return (
    <HalvornOneCard title={translate('benchmarkDetailsScreen.Comparison')} icon={shareButton}>
      {isComparison ? <ComparisonBars entries={entries} /> : <ComparisonPlaceholder />}
      {entries.length > 0 && count < ENOUGH_TESTS && (
        <View style={styles.info}>
          <HalvornText style={[uiKitTypography.HEADING_3, styles.text]}>
            {translate(
              isComparison
                ? 'benchmarkDetailsScreen.More Benchmark Tests!'
                : 'benchmarkDetailsScreen.Take Another Benchmark',
            )}
          </HalvornText>
          <HalvornText style={styles.text}>
            {translate(
              isComparison
                ? 'benchmarkDetailsScreen.The more Benchmark tests you take the better youll be able to track progress'
                : 'benchmarkDetailsScreen.You need at least two Benchmark tests to be able to compare the results',
            )}
          </HalvornText>
          {onTakeTest && (
            <HalvornButton primary noFlex onPress={onTakeTest}>
              {translate('benchmarkDetailsScreen.Take Benchmark Test').toUpperCase()}
            </HalvornButton>
          )}
        </View>
      )}
    </HalvornOneCard>
  );
};

const styles = StyleSheet.create({
  placeholder: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    height: scaleModerate(154),
    opacity: 0.25,
  },
  info: { marginTop: scaleModerate(20), gap: scaleModerate(12) },
  text: { textAlign: 'center' },
});
