import { StyleSheet, View } from 'react-native';
import { HalvornText, Icon, scaleModerate, Touchable } from 'ui-components';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import type { MetricKey } from '@/core/reference/metrics';
import { formatDateFromUnixSeconds, formatNumber } from '@/i18n/format';
import { translateUnit } from '@/i18n/translate';
import type { BenchmarkRecord } from './BenchmarkRecord';
import { goToBenchmarkDetailsScreen } from './goToBenchmarkDetailsScreen';

interface BenchmarkRowProps {
  benchmark: BenchmarkRecord;
  metric: MetricKey;
}

/** The figure of one benchmark test. A tap opens the test. */
export const BenchmarkRow = ({ benchmark, metric }: BenchmarkRowProps) => {
  const { value, unit } = benchmark.metrics[metric] ?? {};
  return (
    <Touchable style={styles.row} onPress={() => goToBenchmarkDetailsScreen(benchmark.sessionId)}>
      <View style={styles.texts}>
        <HalvornText style={uiKitTypography.CAPTION_1}>
          {formatDateFromUnixSeconds(benchmark.startTimestamp, 'ddd, MMM Do YYYY')}
        </HalvornText>
        <View style={styles.figure}>
          <HalvornText style={uiKitTypography.HEADING_2}>{formatNumber(value)}</HalvornText>
          <HalvornText style={[uiKitTypography.HEADING_4, styles.unit]}>{translateUnit(unit)}</HalvornText>
        </View>
      </View>
      <Icon name="icon24PxChevronRight" />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scaleModerate(10),
    paddingHorizontal: scaleModerate(20),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: uiKitColors.GREYS_GREY_3,
  },
  texts: { flex: 1 },
  figure: { flexDirection: 'row', alignItems: 'baseline' },
  unit: { marginLeft: scaleModerate(4) },
});
