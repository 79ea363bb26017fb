import type { StyleProp, ViewStyle } from 'react-native';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { ButtonCore, type ButtonProps } from './ButtonCore';
import { bareLook, buttonKinds, withKind } from './buttonLook';

export type HalvornButtonProps = ButtonProps & {
  /** Gives a secondary button an orange border while it is enabled. */
  orangeOutline?: boolean;
  /** Replaces the grey fill of a disabled secondary button. */
  disabledStyle?: StyleProp<ViewStyle>;
};

const kinds = buttonKinds({
  height: 44,
  secondaryBorderWidth: 2,
  primaryLabel: uiKitTypography.MARK_PRO_LIGHT_THEME_BUTTON_BUTTON,
  secondaryLabel: uiKitTypography.BUTTON,
  whiteTextLabel: uiKitTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2,
});

const orangeBorder = { borderColor: uiKitColors.PRIMARY_HALVORN_ORANGE };

export const HalvornButton = ({ orangeOutline, disabledStyle, ...props }: HalvornButtonProps) => {
  const { secondary } = kinds;
  const outlined = {
    ...secondary,
    box: [secondary.box, orangeOutline && orangeBorder],
    disabledBox: disabledStyle ? [secondary.box, disabledStyle] : secondary.disabledBox,
  };
  return <ButtonCore {...props} look={withKind(bareLook, { ...kinds, secondary: outlined }, props)} />;
};
