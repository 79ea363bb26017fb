import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, G, Path } from 'react-native-svg';
import { Drawing } from 'ui-components/images/Drawing';
import appColors from '@/common/styles/appColors';
import legacyColors from '@/common/styles/legacyColors';
import { arcPieces } from './arcColors';
import { useTween } from './useTween';

interface ArcMeterProps {
  /** Where the arc starts, in degrees clockwise from the right. */
  startAngle?: number;
  sweepAngle?: number;
  /** The value's position on the arc, from 0 to 100. */
  percentage?: number;
  /** The thickness of the arc, in points. */
  lineWidth?: number;
  size: number;
  colors?: readonly string[];
  /** The position of each colour on the full circle: 0 is the lowest point, 0.5 the highest. */
  locations?: readonly number[];
  useLargePoint?: boolean;
  skipAnimation?: boolean;
  /** Shown on top of the arc. */
  children?: ReactNode;
}

const RATING_COLORS = [legacyColors.solidRed, legacyColors.solidOrange, legacyColors.solidGreen];

/** This is a separate component so that a moving arc re-renders only the piece that grows. */
const Piece = ({ path, color, isDim = false }: { path: string; color: string; isDim?: boolean }) => (
  <Path d={path} stroke={color} strokeOpacity={isDim ? 0.25 : 1} />
);

/** An arc in the colours of a scale. It is bright up to the value, which a dot marks. */
export const ArcMeter = ({
  startAngle = 150,
  sweepAngle = 240,
  percentage = 0,
  lineWidth = 5,
  size,
  colors = RATING_COLORS,
  locations,
  useLargePoint = false,
  skipAnimation = false,
  children,
}: ArcMeterProps) => {
  const [shown = 0] = useTween([Math.min(Math.max(percentage, 0), 100)], {
    startsFromZero: true,
    skipAnimation,
  });
  const pointRadius = lineWidth * (useLargePoint ? 1.3 : 1);
  const middle = size / 2;
  const radius = middle - pointRadius - 1;
  const pointAt = (fraction: number) => {
    const angle = ((startAngle + sweepAngle * fraction) * Math.PI) / 180;
    return { x: middle + radius * Math.cos(angle), y: middle + radius * Math.sin(angle) };
  };
  const arc = (from: number, to: number) => {
    const start = pointAt(from);
    const end = pointAt(to);
    const isLarge = (to - from) * sweepAngle > 180 ? 1 : 0;
    return `M${start.x} ${start.y}A${radius} ${radius} 0 ${isLarge} 1 ${end.x} ${end.y}`;
  };
  const pieces = arcPieces({ colors, locations, startAngle, sweepAngle });
  const reached = shown / 100;
  const point = pointAt(reached);

  return (
    <View style={{ width: size, height: size }}>
      <Drawing width={size} height={size} style={StyleSheet.absoluteFill}>
        <G fill="none" strokeWidth={lineWidth}>
          {pieces.map(({ from, to, color }) => (
            <Piece key={from} path={arc(from, to)} color={color} isDim />
          ))}
          {pieces
            .filter(({ from }) => from < reached)
            .map(({ from, to, color }) => (
              <Piece key={from} path={arc(from, Math.min(to, reached))} color={color} />
            ))}
        </G>
        <Circle cx={point.x} cy={point.y} r={pointRadius} fill={appColors.PRIMARY_HALVORN_WHITE} />
      </Drawing>
      {children}
    </View>
  );
};
