import type { ReactNode } from 'react';
import {
  type ImageStyle,
  type Insets,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useHiddenInCapture } from 'ui-components/images/captureContext';
import { Icon, type IconName } from 'ui-components/images/Icon';
import { scaleModerate } from 'ui-components/theme/scale';
import { ButtonLabel } from './ButtonLabel';
import type { ButtonKind, ButtonLook } from './buttonLook';
import { Touchable } from './Touchable';
import { touchSlop } from './touchSlop';

export type ButtonProps = Partial<Record<ButtonKind, boolean>> & {
  /** The label, shown as text. */
  children?: ReactNode;
  icon?: IconName;
  /** Shown at the start of the row, before `icon`. */
  iconComponent?: ReactNode;
  buttonIconStyle?: StyleProp<ImageStyle>;
  textUnderline?: boolean;
  /** Prevents a primary or secondary button from growing into the free space of its parent. */
  noFlex?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
  childrenContainerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  hitSlop?: Insets;
  onPress?: () => void;
  onPressIn?: () => void;
  disabled?: boolean;
  buttonTestID?: string;
  accessibilityLabel?: string;
};

type ButtonCoreProps = Omit<ButtonProps, ButtonKind> & { look: ButtonLook };

/** The common parts of all buttons with a label: a box with icons and a label that can be tapped. */
export const ButtonCore = ({
  look,
  children,
  icon,
  iconComponent,
  buttonIconStyle,
  textUnderline,
  noFlex,
  buttonStyle,
  childrenContainerStyle,
  textStyle,
  hitSlop,
  onPress,
  onPressIn,
  disabled,
  buttonTestID,
  accessibilityLabel,
}: ButtonCoreProps) => {
  const { removed } = useHiddenInCapture();
  const touchStyle = noFlex ? (look.fixedTouch ?? look.touch) : look.touch;
  return (
    <Touchable
      style={[touchStyle, buttonStyle, removed]}
      hitSlop={hitSlop ?? touchSlop(look.height)}
      onPress={onPress}
      onPressIn={onPressIn}
      disabled={disabled}
      testID={buttonTestID}
      accessibilityLabel={accessibilityLabel}
    >
      <View style={[styles.row, disabled ? look.disabledBox : look.box, childrenContainerStyle]}>
        {iconComponent}
        {icon && <Icon name={icon} style={[styles.icon, buttonIconStyle ?? { tintColor: look.iconTint }]} />}
        <ButtonLabel
          // A new text mounts a new label. It is then measured again, and a double tap on the old text doesn't press
          // it.
          key={typeof children === 'string' ? children : undefined}
          style={look.label}
          longStyle={look.longLabel}
          textStyle={[textStyle, textUnderline && styles.underlined]}
        >
          {children}
        </ButtonLabel>
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: {
    width: scaleModerate(16),
    height: scaleModerate(16),
    marginRight: scaleModerate(10),
  },
  underlined: {
    textDecorationLine: 'underline',
  },
});
