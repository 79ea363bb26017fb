import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useHiddenInCapture } from 'ui-components/images/captureContext';
import { Icon, type IconName } from 'ui-components/images/Icon';
import { Touchable } from './Touchable';
import { touchSlop } from './touchSlop';

type IconButtonProps = {
  name: IconName;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel: string;
  testID?: string;
};

const ICON_SIZE = 24;

export const IconButton = ({
  name,
  onPress,
  disabled = false,
  style,
  accessibilityLabel,
  testID,
}: IconButtonProps) => (
  <Touchable
    style={[style, disabled && styles.disabled]}
    disabled={disabled}
    hitSlop={touchSlop(ICON_SIZE, ICON_SIZE)}
    onPress={onPress}
    accessibilityLabel={accessibilityLabel}
    testID={testID}
  >
    <Icon name={name} size={ICON_SIZE} style={useHiddenInCapture().invisible} />
  </Touchable>
);

const styles = StyleSheet.create({ disabled: { opacity: 0.3 } });
