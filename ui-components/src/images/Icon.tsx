import { useContext } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { Path } from 'react-native-svg';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { CaptureContext } from './captureContext';
import { Drawing } from './Drawing';
import { iconShapes } from './iconShapes';

export type IconName = keyof typeof iconShapes;

type IconShape = {
  color?: string;
  stroke?: string;
  fill?: string;
  /** The parts of an icon that has its own colours. */
  parts?: readonly { color: string; fill: string }[];
};

type IconProps = {
  name: IconName;
  size?: ImageStyle['width'];
  color?: ImageStyle['tintColor'];
  /** Fills the outline, for example of a thumb that is chosen. */
  isFilled?: boolean;
  /** The style's `width`, `height` and `tintColor` override `size` and `color`. */
  style?: StyleProp<ImageStyle>;
  /** Makes a screen reader announce the icon. Without a label, the icon counts as decoration. */
  accessibilityLabel?: string;
  testID?: string;
};

/** Arrows that show that a tap opens something. They are left out while a picture of the view is taken. */
const ARROWS: readonly IconName[] = ['icon24PxChevronDown', 'icon24PxChevronRight'];

export const Icon = ({
  name,
  size = 24,
  color,
  isFilled = false,
  style,
  accessibilityLabel,
  testID,
}: IconProps) => {
  const isBeingCaptured = useContext(CaptureContext);
  if (isBeingCaptured && ARROWS.includes(name)) return null;
  const shape: IconShape = iconShapes[name];
  const { width = size, height = size, tintColor, ...box } = StyleSheet.flatten(style) ?? {};
  const paint = tintColor ?? color ?? shape.color ?? uiKitColors.PRIMARY_HALVORN_WHITE;
  const drawing = (
    <Drawing
      viewBox="0 0 24 24"
      fill="none"
      // Otherwise a long text next to the icon would squeeze it in a browser.
      style={[{ width, height, flexShrink: 0 }, !accessibilityLabel && box]}
      testID={name}
    >
      {shape.stroke && (
        <Path
          d={shape.stroke}
          stroke={paint}
          fill={isFilled ? paint : 'none'}
          strokeWidth={1.75}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      )}
      {shape.fill && <Path d={shape.fill} fill={paint} fillRule="evenodd" />}
      {shape.parts?.map((part) => (
        <Path key={part.fill} d={part.fill} fill={part.color} />
      ))}
    </Drawing>
  );
  if (!accessibilityLabel) return drawing;
  return (
    <View accessible role="img" accessibilityLabel={accessibilityLabel} testID={testID} style={box}>
      {drawing}
    </View>
  );
};
