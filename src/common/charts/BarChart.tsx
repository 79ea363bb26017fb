import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Line, Path, Text, TSpan } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import appColors from '@/common/styles/appColors';
import { fontFamilyBold } from '@/common/styles/appTypography';
import { formatNumber } from '@/i18n/format';
import { useTween } from './useTween';

export interface Bar {
  /** The bar's position on the horizontal axis, between 0 and the chart's `length`. */
  at: number;
  value: number;
  color: string;
}

interface BarChartProps {
  bars: readonly Bar[];
  /** In points. The bar extends to the right of its position or, with `endsAtPosition`, to the left. */
  barWidth: number | ((plotWidth: number) => number);
  endsAtPosition?: boolean;
  /** The end of the horizontal axis, which starts at 0. */
  length: number;
  /** The value at the chart's upper edge. */
  topValue: number;
  /** The values that are marked with a horizontal line and a label. */
  ticks: readonly number[];
  /** Texts below the horizontal axis. A line break starts a second line. */
  labels?: readonly { at: number; text: string }[];
  /** The positions of dashed vertical lines. */
  marks?: readonly number[];
  /** A horizontal line, such as an average. */
  level?: { value: number; color: string };
  /** Draws a frame around the chart instead of only a line at the bottom. */
  isFramed?: boolean;
  skipAnimation?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

const TEXT_SIZE = 12;
/** Half the width of a wide letter. */
const HALF_LETTER = 4.5;
const MARGIN = { left: 40, right: 8, top: 8, bottom: 34 };
const WHITE = appColors.PRIMARY_HALVORN_WHITE;

interface BarShape {
  width: number;
  endsAtPosition: boolean;
  x: (at: number) => number;
  y: (value: number) => number;
}

/** Draws all bars of one colour as a single path, so that a year of bars moves as smoothly as a week. */
const pathsOf = (
  bars: readonly Bar[],
  values: readonly number[],
  { width, endsAtPosition, x, y }: BarShape,
) => {
  const paths = new Map<string, string>();
  for (const [index, { at, color }] of bars.entries()) {
    const left = x(at) - (endsAtPosition ? width : 0);
    const bar = `M${left} ${y(0)}V${y(values[index] ?? 0)}h${width}V${y(0)}Z`;
    paths.set(color, (paths.get(color) ?? '') + bar);
  }
  return [...paths];
};

/** Animates the height of the bars instead of their values, since each metric has its own scale. */
const Bars = ({
  bars,
  topValue,
  skipAnimation,
  ...shape
}: BarShape & { bars: readonly Bar[]; topValue: number; skipAnimation: boolean }) => {
  const fractions = useTween(
    bars.map(({ value }) => value / topValue),
    { skipAnimation },
  );
  const values = fractions.map((fraction) => fraction * topValue);
  return pathsOf(bars, values, shape).map(([color, path]) => <Path key={color} d={path} fill={color} />);
};

const horizontalLine = (y: number, right: number) => ({ x1: MARGIN.left, x2: right, y1: y, y2: y });

const Tick = ({ value, y, right }: { value: number; y: number; right: number }) => (
  <>
    <Line {...horizontalLine(y, right)} stroke={WHITE} strokeOpacity={0.25} strokeWidth={1} />
    <Text
      x={MARGIN.left - 6}
      y={y + TEXT_SIZE / 3}
      fontSize={TEXT_SIZE}
      fontFamily="MarkPro-Book"
      fill={WHITE}
      fillOpacity={0.6}
      textAnchor="end"
    >
      {formatNumber(value)}
    </Text>
  </>
);

interface AxisLabelProps {
  text: string;
  x: number;
  y: number;
  chartWidth: number;
}

/** A label centred on its position, or moved to the left if the chart's edge would cut it off. */
const AxisLabel = ({ text, x, y, chartWidth }: AxisLabelProps) => {
  const lines = text.split('\n');
  const longest = Math.max(...lines.map((line) => line.length));
  const middle = Math.min(x, chartWidth - longest * HALF_LETTER);
  return (
    <Text
      y={y}
      fontSize={TEXT_SIZE}
      fontFamily={fontFamilyBold}
      fill={WHITE}
      fillOpacity={0.6}
      textAnchor="middle"
    >
      {lines.map((line, index) => (
        <TSpan key={line} x={middle} dy={index === 0 ? 0 : TEXT_SIZE}>
          {line}
        </TSpan>
      ))}
    </Text>
  );
};

/** A bar chart with horizontal lines at round values. `style` sets its size. */
export const BarChart = ({
  bars,
  barWidth,
  endsAtPosition = false,
  length,
  topValue,
  ticks,
  labels = [],
  marks = [],
  level,
  isFramed = false,
  skipAnimation = false,
  style,
  accessibilityLabel,
  testID,
}: BarChartProps) => {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const right = size.width - MARGIN.right;
  const bottom = size.height - (labels.length > 0 ? MARGIN.bottom : MARGIN.top);
  const x = (at: number) => MARGIN.left + (at / length) * (right - MARGIN.left);
  const y = (value: number) => bottom - (Math.max(value, 0) / topValue) * (bottom - MARGIN.top);
  const hasRoom = right > MARGIN.left && bottom > MARGIN.top;

  return (
    <View
      style={[styles.ignoresTouches, style]}
      accessible
      accessibilityRole="image"
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {hasRoom && (
        <Drawing width={size.width} height={size.height} style={StyleSheet.absoluteFill}>
          {ticks.map((tick) => (
            <Tick key={tick} value={tick} y={y(tick)} right={right} />
          ))}
          {isFramed ? (
            <Path
              d={`M${MARGIN.left} ${MARGIN.top}H${right}V${bottom}H${MARGIN.left}Z`}
              fill="none"
              stroke={WHITE}
              strokeOpacity={0.25}
            />
          ) : (
            <Line {...horizontalLine(bottom, right)} stroke={WHITE} strokeOpacity={0.6} strokeWidth={0.8} />
          )}
          {marks.map((at) => (
            <Line
              key={at}
              x1={x(at)}
              x2={x(at)}
              y1={MARGIN.top}
              y2={bottom}
              stroke={WHITE}
              strokeOpacity={0.25}
              strokeDasharray="3,3"
            />
          ))}
          {labels.map(({ at, text }) => (
            <AxisLabel key={at} text={text} x={x(at)} y={bottom + TEXT_SIZE + 4} chartWidth={size.width} />
          ))}
          <Bars
            bars={bars}
            topValue={topValue}
            width={typeof barWidth === 'number' ? barWidth : barWidth(right - MARGIN.left)}
            endsAtPosition={endsAtPosition}
            skipAnimation={skipAnimation}
            x={x}
            y={y}
          />
          {level && (
            <Line {...horizontalLine(y(level.value), right)} stroke={level.color} strokeWidth={1.5} />
          )}
        </Drawing>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  ignoresTouches: { pointerEvents: 'none' },
});
