import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Line, Path, Text, TSpan } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import appColors from '@/common/styles/appColors';
import { fontFamilyBold } from '@/common/styles/appTypography';
import { formatNumber } from '@/i18n/format';
import { useTween } from './useTween';

export interface Bar {
  /** Where it stands on the horizontal axis, between 0 and the chart's `length`. */
  at: number;
  value: number;
  color: string;
}

interface BarChartProps {
  bars: readonly Bar[];
  /** In points. A bar begins at its place; with `endsAtPlace` it ends there. */
  barWidth: number | ((plotWidth: number) => number);
  endsAtPlace?: boolean;
  /** The horizontal axis runs from 0 to here. */
  length: number;
  /** The value at the upper edge. */
  top: number;
  /** Values with a line and a label. */
  ticks: readonly number[];
  /** Texts below the axis; a line break starts a second line. */
  labels?: readonly { at: number; text: string }[];
  /** Dashed lines from the bottom to the top. */
  marks?: readonly number[];
  /** A line across the chart, such as an average. */
  level?: { value: number; color: string };
  /** Lines on all four sides, in place of one at the bottom. */
  isFramed?: boolean;
  skipAnimation?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

const TEXT_SIZE = 12;
/** Half of a wide letter. */
const HALF_LETTER = 4.5;
const MARGIN = { left: 40, right: 8, top: 8, bottom: 34 };
const WHITE = appColors.PRIMARY_HALVORN_WHITE;

interface BarShape {
  width: number;
  endsAtPlace: boolean;
  x: (at: number) => number;
  y: (value: number) => number;
}

/** One path for each colour, so that a year of bars moves as easily as a week. */
const pathsOf = (bars: readonly Bar[], values: readonly number[], { width, endsAtPlace, x, y }: BarShape) => {
  const paths = new Map<string, string>();
  for (const [index, { at, color }] of bars.entries()) {
    const left = x(at) - (endsAtPlace ? width : 0);
    const bar = `M${left} ${y(0)}V${y(values[index] ?? 0)}h${width}V${y(0)}Z`;
    paths.set(color, (paths.get(color) ?? '') + bar);
  }
  return [...paths];
};

/** Animates the bars as parts of the chart's height, not as values, since another metric has another scale. */
const Bars = ({
  bars,
  top,
  skipAnimation,
  ...shape
}: BarShape & { bars: readonly Bar[]; top: number; skipAnimation: boolean }) => {
  const parts = useTween(
    bars.map(({ value }) => value / top),
    { skipAnimation },
  );
  const values = parts.map((part) => part * top);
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

/** A label centred on its place, or moved to the left where the chart's edge would cut it. */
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

/** Bars over a horizontal axis, with lines at round values. It fills the room that its style gives it. */
export const BarChart = ({
  bars,
  barWidth,
  endsAtPlace = false,
  length,
  top,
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
  const y = (value: number) => bottom - (Math.max(value, 0) / top) * (bottom - MARGIN.top);
  const hasRoom = right > MARGIN.left && bottom > MARGIN.top;

  return (
    <View
      style={[styles.untouched, style]}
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
            top={top}
            width={typeof barWidth === 'number' ? barWidth : barWidth(right - MARGIN.left)}
            endsAtPlace={endsAtPlace}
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
  untouched: { pointerEvents: 'none' },
});
