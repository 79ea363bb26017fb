import type { Ref } from 'react';
import { TouchableOpacity, type TouchableOpacityProps, type View } from 'react-native';
import { spaceKeyProps } from './spaceKeyProps';

type TouchableProps = Omit<TouchableOpacityProps, 'onPress'> & { ref?: Ref<View>; onPress?: () => void };

/** A view that dims while it is pressed. For screen readers it is a button, unless it is given another role. */
export const Touchable = ({ accessibilityRole = 'button', onPress, ...props }: TouchableProps) => (
  <TouchableOpacity
    {...props}
    accessibilityRole={accessibilityRole}
    onPress={onPress && (() => onPress())}
    {...(accessibilityRole !== 'button' && !props.disabled && spaceKeyProps(onPress))}
  />
);
