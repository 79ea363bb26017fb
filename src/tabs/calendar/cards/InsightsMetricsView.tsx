import { StyleSheet, View } from 'react-native';
import { scaleByWidth, scaleModerate } from 'ui-components';
import type { InsightsMetric } from '@/calendar/DayCards';
import { ArcMeter } from '@/common/charts/ArcMeter';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { getMetricDisplayNameLocalised } from '@/core/reference/metrics';
import { formatNumber } from '@/i18n/format';
import { translateUnit } from '@/i18n/translate';
import { getArcProps } from './arcProps';

interface MetricArcProps {
  metric: InsightsMetric;
  isMain?: boolean;
}

/** A longer text, such as "16.65", is written smaller so that it fits into a small arc. */
const MAX_FULL_SIZE_LENGTH = 4;

const valueStyle = (text: string, isMain: boolean) => {
  if (isMain) return styles.mainValue;
  return text.length > MAX_FULL_SIZE_LENGTH ? styles.longValue : styles.value;
};

const MetricArc = ({ metric, isMain = false }: MetricArcProps) => {
  const { metricName = '', value = 0, unit } = metric;
  const text = formatNumber(value);
  const label = (
    <BodyText style={styles.label} numberOfLines={1}>
      {getMetricDisplayNameLocalised(metricName)}
    </BodyText>
  );
  return (
    <View style={isMain ? styles.main : styles.other}>
      {!isMain && label}
      <ArcMeter
        size={isMain ? MAIN_SIZE : OTHER_SIZE}
        lineWidth={scaleByWidth(isMain ? 5 : 4)}
        percentage={metric.targetPercentage}
        useLargePoint={isMain}
        // Neighbouring days are drawn in advance, and quick swipes leave no time for animations.
        skipAnimation
        {...getArcProps(metric.targetMinPercentage, metric.targetMaxPercentage)}
      >
        <View style={styles.texts}>
          {isMain && label}
          <BodyText style={valueStyle(text, isMain)}>{text}</BodyText>
          {/* A metric without a unit gets an empty line, so that all values stay level. */}
          <BodyText style={styles.label}>{translateUnit(unit) || ' '}</BodyText>
        </View>
      </ArcMeter>
    </View>
  );
};

/** A session's metrics on arcs that show their target ranges, the main metric first. */
export const InsightsMetricsView = ({ metrics = [] }: { metrics?: readonly InsightsMetric[] }) => {
  // A session without metrics shows four empty arcs.
  const [main = {}, ...others] = metrics.length > 0 ? metrics : [{}, {}, {}, {}];
  return (
    <View style={styles.insights}>
      <MetricArc metric={main} isMain />
      <View style={styles.others}>
        {others.map((metric, index) => (
          <MetricArc key={metric.metricName ?? index} metric={metric} />
        ))}
      </View>
    </View>
  );
};

const MAIN_SIZE = scaleModerate(170);
const OTHER_SIZE = scaleModerate(75);

const styles = StyleSheet.create({
  insights: { marginTop: scaleModerate(12), marginBottom: scaleModerate(20) },
  main: { alignItems: 'center' },
  // Moves the small arcs up into the gap at the bottom of the main one.
  others: { flexDirection: 'row', justifyContent: 'center', marginTop: scaleModerate(-30) },
  other: { flex: 1, alignItems: 'center', gap: scaleModerate(4) },
  texts: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  label: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, textAlign: 'center' },
  mainValue: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1,
  value: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
  longValue: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
    lineHeight: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3.lineHeight,
  },
});
