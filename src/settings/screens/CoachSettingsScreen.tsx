import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import SettingsListItem from '@/common/settingsList/SettingsListItem';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { SignOutButton } from '@/settings/components/SignOutButton';

/** The live coach's settings tab: only the account and the way out. */
export const CoachSettingsScreen = () => {
  const email = useAppSelector(({ userData }) => userData.email);
  return (
    <SafeAreaScreen testID="liveSettingsScreen">
      <ScreenHeader headerText={translate('settingsScreen.Settings')} isLeftHidden isRightHidden />
      <View style={styles.content}>
        <SettingsListItem textOnly heading={translate('settingsScreen.Email')} text={email ?? ''} />
        <SignOutButton />
      </View>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  content: { padding: scaleModerate(24), gap: scaleModerate(24) },
});
