import { ButtonCore, type ButtonProps } from 'ui-components/buttons/ButtonCore';
import { bareLook, buttonKinds, firstFlag, withKind } from 'ui-components/buttons/buttonLook';
import appTypography from '@/common/styles/appTypography';
import { type ActionButtonLook, actionButtonLooks, LOOK_ORDER } from './actionButtonLooks';

type ActionButtonProps = ButtonProps & Partial<Record<ActionButtonLook, boolean>>;

const kinds = buttonKinds({
  height: 39,
  secondaryBorderWidth: 1,
  primaryLabel: appTypography.MARK_PRO_LIGHT_THEME_BUTTON_BUTTON,
  secondaryLabel: appTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2,
  whiteTextLabel: appTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2,
});

const ActionButton = (props: ActionButtonProps) => {
  const look = firstFlag(LOOK_ORDER, props);
  return <ButtonCore {...props} look={withKind(look ? actionButtonLooks[look] : bareLook, kinds, props)} />;
};

export default ActionButton;
