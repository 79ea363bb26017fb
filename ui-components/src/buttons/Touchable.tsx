import type { Ref } from 'react';
import { TouchableOpacity, type TouchableOpacityProps, type View } from 'react-native';
import { spaceKeyProps } from './spaceKeyProps';

type TouchableProps = Omit<TouchableOpacityProps, 'onPress'> & { ref?: Ref<View>; onPress?: () => void };

/** Dims while it is pressed; a button unless another role is given. */
export const Touchable = ({ accessibilityRole = 'button', onPress, ...props }: TouchableProps) => (
  <TouchableOpacity
    {...props}
    accessibilityRole={accessibilityRole}
    onPress={onPress && (() => onPress())}
    {...(accessibilityRole !== 'button' && !props.disabled && spaceKeyProps(onPress))}
  />
);
