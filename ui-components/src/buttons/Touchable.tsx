import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { isSecondTap } from './isSecondTap';
import { spaceKeyPresses } from './spaceKeyPresses';

type TouchableProps = Omit<TouchableOpacityProps, 'onPress'> & {
  onPress?: () => void;
  /** For what leads on: a double tap then counts as one. */
  ignoresSecondTap?: boolean;
};

/** Dims while it is pressed; a button unless another role is given. */
export const Touchable = ({
  accessibilityRole = 'button',
  onPress,
  ignoresSecondTap = false,
  ...props
}: TouchableProps) => (
  <TouchableOpacity
    {...props}
    accessibilityRole={accessibilityRole}
    onPress={
      onPress &&
      ((press) => {
        if (!ignoresSecondTap || !isSecondTap(press)) onPress();
      })
    }
    {...(accessibilityRole !== 'button' && !props.disabled && spaceKeyPresses(onPress))}
  />
);
