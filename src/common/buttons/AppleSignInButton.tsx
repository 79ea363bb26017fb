import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { NO_TOUCH_SLOP } from 'ui-components/buttons/touchSlop';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import ActionButton from './ActionButton';

type AppleSignInButtonProps = {
  onPress?: () => void;
  disabled?: boolean;
  buttonStyle?: StyleProp<ViewStyle>;
};

/** Shown only on iPhones. */
const AppleSignInButton = ({ onPress, disabled = false, buttonStyle }: AppleSignInButtonProps) =>
  isIOS() ? (
    <ActionButton
      buttonStyle={[buttonStyle, styles.button]}
      iconComponent={<Icon name="appleLogo" color={PRIMARY_HALVORN_BLACK} style={styles.logo} />}
      textStyle={styles.label}
      hitSlop={NO_TOUCH_SLOP}
      onPress={onPress}
      disabled={disabled}
    >
      {translate('appleSignInButton.Continue with Apple').toUpperCase()}
    </ActionButton>
  ) : null;

const { PRIMARY_HALVORN_BLACK, PRIMARY_HALVORN_WHITE } = appColors;

const styles = StyleSheet.create({
  button: {
    borderWidth: 0,
    backgroundColor: PRIMARY_HALVORN_WHITE,
  },
  logo: {
    position: 'absolute',
    left: scaleModerate(20),
    width: scaleModerate(30),
    height: scaleModerate(30),
  },
  label: {
    ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
    color: PRIMARY_HALVORN_BLACK,
  },
});

export default AppleSignInButton;
