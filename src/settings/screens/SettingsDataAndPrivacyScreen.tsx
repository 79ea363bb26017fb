import { StyleSheet, View } from 'react-native';
import { HalvornText, scaleModerate } from 'ui-components';
import HiddenInKioskMode from '@/common/components/HiddenInKioskMode';
import ScreenHeader from '@/common/components/ScreenHeader';
import TermsConditionsLabel from '@/common/legal/TermsConditionsLabel';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { PageScroll } from '@/common/screens/PageScroll';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import SettingsListItem from '@/common/settingsList/SettingsListItem';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { selectOffersLeaderboards } from '@/leaderboards/leaderboardsSlice';
import { LeaderboardPrivacyView } from '@/leaderboards/views/LeaderboardPrivacyView';
import { getProfile } from '@/profile/loadProfile';
import { trackSetting } from '@/settings/cards/trackSetting';
import { SettingsSquadPrivacyComponent } from '@/teams/privacy/SettingsSquadPrivacyComponent';

const openDeletion = () => {
  trackSetting('Delete my account pressed');
  router.open('deleteAccountScreen');
};

const OwnAccount = () => (
  <View>
    <HalvornText style={styles.title} isHeading>
      {translate('settingsScreen.my-account').toUpperCase()}
    </HalvornText>
    <SettingsListItem
      text={translate('accountDelete.delete-my-account')}
      additionalText={translate('accountDelete.delete-my-account-sub-text')}
      maxNumberOfLines={3}
      rightButtonName="angle-right"
      testID="gotoDeleteAccountScreenButton"
      onPress={openDeletion}
    />
    <View style={styles.divider} />
  </View>
);

/** Loads the profile first, since it says whether the player shares it. */
const LeaderboardPrivacy = () => {
  const playerId = useAppSelector(({ userData }) => userData.playerId) ?? 0;
  const hasProfile = useAppSelector(({ profile }) => profile.profileData !== null);
  const load = useLoad(getProfile, playerId);
  return (
    <Loaded load={load} hasContent={hasProfile}>
      {() => <LeaderboardPrivacyView />}
    </Loaded>
  );
};

/** Privacy settings, and the way to delete the account. */
export const SettingsDataAndPrivacyScreen = () => {
  const offersLeaderboards = useAppSelector(selectOffersLeaderboards);
  // An account that a team manages is deleted by the team, and nobody may delete the shared demo account.
  const ownsAccount = useAppSelector(
    ({ userData }) => !isStrvSubAccount(userData.userType) && !userData.isDemo,
  );
  useOnMount(() => trackComponentMountEffect('SettingsDataAndPrivacyScreen'));
  return (
    <SafeAreaScreen testID="dataAndPrivacyScreen">
      <ScreenHeader
        headerText={translate('settingsScreen.data-and-privacy')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={router.pop}
        isRightHidden
      />
      <PageScroll contentContainerStyle={styles.content}>
        {offersLeaderboards && <LeaderboardPrivacy />}
        <SettingsSquadPrivacyComponent />
        {ownsAccount && (
          <HiddenInKioskMode>
            <OwnAccount />
          </HiddenInKioskMode>
        )}
        <TermsConditionsLabel
          onTermsConditionsPress={() => router.open('settingTsAndCs')}
          onPrivacyPolicyPress={() => router.open('settingsPrivacyPolicy')}
        >
          {translate('settingsScreen.View our')}
        </TermsConditionsLabel>
      </PageScroll>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  content: { padding: scaleModerate(24) },
  title: {
    ...appTypography.MARK_PRO_DARK_THEME_LABEL_LABEL_1,
    color: appColors.GREYS_GREY_5,
    marginBottom: scaleModerate(15),
  },
  divider: {
    height: StyleSheet.hairlineWidth,
    marginVertical: scaleModerate(15),
    backgroundColor: appColors.GREYS_GREY_4,
  },
});
