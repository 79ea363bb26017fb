import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { translate } from '@/i18n/translate';
import { SignOutButton } from '@/settings/components/SignOutButton';

/** The live coach's settings tab, which only offers to sign out. */
export const CoachSettingsScreen = () => (
  <SafeAreaScreen testID="liveSettingsScreen">
    <ScreenHeader headerText={translate('settingsScreen.Settings')} isLeftHidden isRightHidden />
    <View style={styles.content}>
      <SignOutButton />
    </View>
  </SafeAreaScreen>
);

const styles = StyleSheet.create({
  content: { padding: scaleModerate(24) },
});
