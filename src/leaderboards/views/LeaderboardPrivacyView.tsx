import { StyleSheet, View } from 'react-native';
import { HalvornText, SettingsSwitch, scaleModerate } from 'ui-components';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { useSavedSwitch } from '@/common/settingsList/useSavedSwitch';
import Analytics from '@/core/analytics/Analytics';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { updateLeaderboardsPrivacy } from '@/leaderboards/leaderboardsPrivacy';

/** Lets the player decide whether others see them in leaderboards. */
export const LeaderboardPrivacyView = () => {
  const isPrivate = useAppSelector(({ profile }) => profile.profileData?.isPrivate ?? false);
  const [isShown, change] = useSavedSwitch(!isPrivate, updateLeaderboardsPrivacy);

  return (
    <View>
      <HalvornText style={styles.title} isHeading>
        {translate('settingsScreen.Leaderboard Privacy').toUpperCase()}
      </HalvornText>
      <SettingsSwitch
        switchText={translate('settingsScreen.My Leaderboard')}
        value={isShown}
        onValueChange={(enabled) => {
          Analytics.trackEvent('SettingsDataAndPrivacyScreen', `Leaderboards Privacy Updated: ${enabled}`);
          change(enabled);
        }}
        additionalText={translate(
          isShown
            ? 'settingsScreen.You are sharing your profile information in leaderboards'
            : 'settingsScreen.Your profile information is private',
        )}
      />
      <View style={styles.divider} />
    </View>
  );
};

const styles = StyleSheet.create({
  title: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_LABEL_LABEL_1,
    color: uiKitColors.GREYS_GREY_5,
    marginBottom: scaleModerate(15),
  },
  divider: {
    height: StyleSheet.hairlineWidth,
    marginVertical: scaleModerate(15),
    backgroundColor: uiKitColors.GREYS_GREY_4,
  },
});
