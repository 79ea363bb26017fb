import { Image, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { useHeaderTop } from 'ui-components/headers/useHeaderTop';
import logo from 'ui-components/images/halvorn-one-logo.png';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { selectUserName } from '@/core/user/userDataSlice';
import { translate } from '@/i18n/translate';
import { AppNotificationsButton, BUTTON_SIZE } from '@/tabs/home/notifications/AppNotificationsButton';

interface HomeHeaderProps {
  /** Shows the logo and greets the player by name. Others are greeted by the home screen's first card. */
  showsLogo?: boolean;
}

/** Holds the button for the notifications, and for new users and in the demo also the logo. */
export const HomeHeader = ({ showsLogo = false }: HomeHeaderProps) => {
  const name = useAppSelector(selectUserName);
  const paddingTop = useHeaderTop(scaleModerate(14), scaleModerate(33));
  return (
    <View style={[styles.header, { paddingTop }]} testID="homeHeader">
      {showsLogo ? (
        <View style={styles.centre}>
          <Image source={logo} style={styles.logo} accessibilityLabel="Halvorn One" />
          <BodyText style={styles.welcome} numberOfLines={1}>
            {`${translate('common.Hello')} ${name}`}
          </BodyText>
        </View>
      ) : (
        <View style={styles.empty} />
      )}
      <AppNotificationsButton style={[styles.notifications, { top: paddingTop - RISE }]} />
    </View>
  );
};

const BUTTON_EDGE = scaleModerate(10);
/** Raises the button, so that the notification beside it does not cover the line below the greeting. */
const RISE = scaleModerate(6);

const styles = StyleSheet.create({
  header: { paddingBottom: scaleModerate(16) },
  empty: { height: BUTTON_SIZE - RISE },
  centre: { alignItems: 'center', paddingHorizontal: BUTTON_EDGE + BUTTON_SIZE },
  logo: { width: scaleModerate(132), height: scaleModerate(22), marginBottom: scaleModerate(8) },
  welcome: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
  notifications: { position: 'absolute', right: BUTTON_EDGE },
});
