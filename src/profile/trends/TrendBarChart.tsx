import type { StyleProp, ViewStyle } from 'react-native';
import { BarChart } from '@/common/charts/BarChart';
import { ticksUpTo } from '@/common/charts/ticks';
import appColors from '@/common/styles/appColors';
import type { MetricKey } from '@/core/reference/metrics';
import type { TrendSeries } from './TrendData';
import { axisLabels, lastDays, monthStarts, pointsOf } from './trendChart';

interface TrendBarChartProps {
  series: TrendSeries | undefined;
  metric: MetricKey;
  /** The last day's key. */
  today: number;
  dayCount: number;
  /** True while a message covers the chart. */
  isDimmed: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

/** The axis ends 15 % above the highest bar. */
const HEADROOM = 1.15;
/** The axis of a chart without bars. */
const EMPTY_TOP = 7;
const EMPTY_TICKS = [0, 1, 2, 3, 4, 5, 6, 7];

/** A bar's share of the width of its day. The gap keeps the days of a whole year apart. */
const BAR_SHARE = 0.6;

/** Draws a bar for each day with sessions. */
export const TrendBarChart = ({
  series,
  metric,
  today,
  dayCount,
  isDimmed,
  style,
  accessibilityLabel,
  testID,
}: TrendBarChartProps) => {
  const days = lastDays(today, dayCount);
  const points = pointsOf(series, metric, days);
  const values = points.map(({ value }) => value);
  const highest = Math.ceil(Math.max(0, ...values));
  const top = highest > 0 ? highest * HEADROOM : EMPTY_TOP;
  const color = appColors.PRIMARY_HALVORN_WHITE + (isDimmed ? '40' : '');
  return (
    <BarChart
      bars={points.map((point) => ({ ...point, color }))}
      barWidth={(plotWidth) => (plotWidth / dayCount) * BAR_SHARE}
      length={dayCount}
      topValue={top}
      ticks={highest > 0 ? ticksUpTo(top, values) : EMPTY_TICKS}
      labels={axisLabels(days)}
      marks={monthStarts(days)}
      isFramed
      style={style}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
    />
  );
};
