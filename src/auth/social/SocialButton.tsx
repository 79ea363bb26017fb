import { StyleSheet } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { NO_TOUCH_SLOP } from 'ui-components/buttons/touchSlop';
import ActionButton from '@/common/buttons/ActionButton';
import AppleSignInButton from '@/common/buttons/AppleSignInButton';
import { MAIN_BUTTON_HEIGHT } from '@/common/buttons/MainButton';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import type { SignInService } from '@/platform/signIn/RegistrationTypes';
import { signInMethods } from './signInMethods';

interface SocialButtonProps {
  service: SignInService;
  /** Whether the user has already chosen an account of this service. */
  isConnected?: boolean;
  onPress: (service: SignInService) => void;
}

const buttonContentOf = (service: Exclude<SignInService, 'Apple'>, isConnected: boolean) =>
  service === 'Google'
    ? ({
        logo: 'googleLogo',
        tickColor: appColors.GREYS_GREY_5,
        text: isConnected
          ? translate('loginScreen.Connected with Google')
          : translate('common.Continue with Google'),
      } as const)
    : ({
        logo: 'flogoHexRbgWht512',
        tickColor: appColors.PRIMARY_HALVORN_WHITE,
        text: isConnected
          ? translate('common.Connected with Facebook')
          : translate('common.Continue with Facebook'),
      } as const);

/** Shows nothing if this build has no settings for the service. */
export const SocialButton = ({ service, isConnected = false, onPress }: SocialButtonProps) => {
  if (!signInMethods[service]) return null;
  const press = () => onPress(service);
  if (service === 'Apple') return <AppleSignInButton onPress={press} buttonStyle={styles.button} />;

  const { logo, tickColor, text } = buttonContentOf(service, isConnected);
  return (
    <ActionButton
      buttonStyle={[styles.button, styles.outline]}
      iconComponent={
        isConnected ? (
          <Icon name="tickWhite" color={tickColor} style={styles.logo} />
        ) : (
          <Icon name={logo} style={styles.logo} />
        )
      }
      textStyle={styles.label}
      hitSlop={NO_TOUCH_SLOP}
      onPress={press}
    >
      {text.toUpperCase()}
    </ActionButton>
  );
};

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    height: MAIN_BUTTON_HEIGHT,
    marginBottom: scaleModerate(12),
    borderRadius: 4,
  },
  outline: { borderWidth: 1, borderColor: appColors.GREYS_GREY_4 },
  logo: {
    position: 'absolute',
    left: scaleModerate(20),
    width: scaleModerate(24),
    height: scaleModerate(24),
  },
  label: appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1,
});
