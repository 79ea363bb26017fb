import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { useHeaderTop } from 'ui-components/headers/useHeaderTop';
import logo from 'ui-components/images/halvorn-one-logo.png';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { AppNotificationsButton } from '@/home/notifications/AppNotificationsButton';
import { translate } from '@/i18n/translate';

interface HomeHeaderProps {
  /** For who does not know the app yet. */
  showsLogo?: boolean;
  /** Stands below the greeting. */
  children?: ReactNode;
}

/** Greets the player by his name. */
export const HomeHeader = ({ showsLogo = false, children }: HomeHeaderProps) => {
  const name = useAppSelector(
    ({ profile, userData }) => profile.profileData?.displayName?.trim() || userData.name || '',
  );
  const firstName = useAppSelector(({ userData }) => userData.firstName);
  const paddingTop = useHeaderTop(scaleModerate(14), scaleModerate(33));
  return (
    <View style={[styles.header, showsLogo && styles.centred, { paddingTop }]} testID="homeHeader">
      {showsLogo && <Image source={logo} style={styles.logo} accessibilityLabel="Halvorn One" />}
      <BodyText style={showsLogo ? styles.welcome : styles.greeting} numberOfLines={1}>
        {`${translate('common.Hello')} ${showsLogo ? name : (firstName ?? name)}`}
      </BodyText>
      {children}
      <AppNotificationsButton style={[styles.notifications, { top: paddingTop - scaleModerate(8) }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  header: { paddingHorizontal: scaleModerate(20), paddingBottom: scaleModerate(16) },
  centred: { alignItems: 'center' },
  logo: { width: scaleModerate(132), height: scaleModerate(22), marginBottom: scaleModerate(8) },
  /** Beside the greeting, which it leaves room for. */
  notifications: { position: 'absolute', right: scaleModerate(12) },
  welcome: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4,
  greeting: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, marginRight: scaleModerate(40) },
});
