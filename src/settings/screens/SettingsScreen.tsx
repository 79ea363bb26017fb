import { ScrollView, StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import SettingsListItem from '@/common/settingsList/SettingsListItem';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { SignOutButton } from '@/settings/components/SignOutButton';

export const SettingsScreen = () => {
  const email = useAppSelector(({ userData }) => userData.email);
  return (
    <SafeAreaScreen accessibilityLabel="settingsScreen">
      <ScreenHeader
        lightTheme
        headerText={translate('settingsScreen.Settings')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={router.pop}
        isLeftHidden={!router.canPop()}
        isRightHidden
      />
      <ScrollView contentContainerStyle={styles.content}>
        <SettingsListItem heading={translate('settingsScreen.Email')} textOnly text={email ?? ''} />
        <SettingsListItem
          settingText={translate('settingsScreen.data-and-privacy')}
          containerStyle={styles.row}
          rightButtonName="angle-right"
          onPress={() => router.open('dataAndPrivacyScreen')}
        />
        <SignOutButton />
      </ScrollView>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  content: { padding: scaleModerate(24) },
  row: { marginTop: scaleModerate(24) },
});
