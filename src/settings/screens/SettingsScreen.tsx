import { ScrollView, StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { logoutUser } from '../../auth/sessionEnd';
import ActionButton from '../../common/components/ActionButton';
import HiddenInKioskMode from '../../common/components/HiddenInKioskMode';
import ScreenHeader from '../../common/components/ScreenHeader';
import SettingsListItem from '../../common/components/SettingsListItem';
import SafeAreaScreen from '../../common/screens/SafeAreaScreen';
import { router } from '../../core/router/router';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks';
import { translate } from '../../i18n/translate';

export const SettingsScreen = () => {
  const dispatch = useAppDispatch();
  const email = useAppSelector(({ userData }) => userData.email);
  return (
    <SafeAreaScreen accessibilityLabel="settingsScreen">
      <ScreenHeader
        lightTheme
        headerText={translate('settingsScreen.Settings')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={router.pop}
        isRightHidden
      />
      <ScrollView contentContainerStyle={styles.content}>
        <SettingsListItem heading={translate('settingsScreen.Email')} textOnly text={email ?? ''} />
        <HiddenInKioskMode>
          <ActionButton
            primary
            noFlex
            buttonStyle={styles.signOut}
            buttonTestID="settingScreenSignOut"
            onPress={() => dispatch(logoutUser())}
          >
            {translate('settingsScreen.Sign Out').toUpperCase()}
          </ActionButton>
        </HiddenInKioskMode>
      </ScrollView>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  content: { padding: scaleModerate(24) },
  signOut: { marginTop: scaleModerate(24) },
});
