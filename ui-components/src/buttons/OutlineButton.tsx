import { StyleSheet } from 'react-native';
import uiKitColors from 'ui-components/theme/uiKitColors';
import type { ButtonProps } from './ButtonCore';
import { HalvornButton } from './HalvornButton';

type OutlineButtonProps = Pick<ButtonProps, 'children' | 'onPress' | 'disabled' | 'textStyle' | 'noFlex'> & {
  style?: ButtonProps['buttonStyle'];
  containerStyle?: ButtonProps['childrenContainerStyle'];
  tintColor?: string;
  disabledTintColor?: string;
};

/** A button with a border and a label in the same colour, and no fill. */
export const OutlineButton = ({
  tintColor = uiKitColors.PRIMARY_HALVORN_ORANGE,
  disabledTintColor = uiKitColors.GREYS_GREY_3,
  style,
  containerStyle,
  textStyle,
  disabled,
  ...props
}: OutlineButtonProps) => {
  const color = disabled ? disabledTintColor : tintColor;
  return (
    <HalvornButton
      {...props}
      secondary
      disabled={disabled}
      disabledStyle={styles.noFill}
      buttonStyle={style}
      childrenContainerStyle={[{ borderColor: color }, containerStyle]}
      textStyle={[{ color }, textStyle]}
    />
  );
};

const styles = StyleSheet.create({
  noFill: { backgroundColor: 'transparent' },
});
