import { useFocusEffect } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ensureOnline } from '@/common/alerts/ensureOnline';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useVisitCount } from '@/common/screens/useVisitCount';
import appColors from '@/common/styles/appColors';
import Analytics from '@/core/analytics/Analytics';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { MyProfile } from '@/profile/panels/MyProfile';
import { MyTeams } from '@/teams/teamProfile/MyTeams';
import { ProfileScreenModeSelector } from '@/teams/teamProfile/ProfileScreenModeSelector';
import { showTeamOptions } from '@/teams/teamProfile/showTeamOptions';
import { useTeamsLoad } from '@/teams/teamProfile/useTeamsLoad';
import { selectActiveSquad, selectActiveTeam, selectIsTeamShown } from '@/teams/teamsSlice';

const SCREEN = 'ProfileScreen';

const trackVisit = () => {
  Analytics.trackScreenView(SCREEN);
  MixpanelInstance.timeEvent(`Exited ${SCREEN}`);
  return () => MixpanelInstance.track(`Exited ${SCREEN}`);
};

const openEdit = () => {
  if (ensureOnline()) {
    Analytics.trackEvent(SCREEN, 'Edit Button Pressed');
    router.open('profileEditScreen');
  }
};

const openSettings = () => {
  Analytics.trackEvent(SCREEN, 'Settings Button Pressed');
  router.open('settings');
};

/** Shows the user's profile or their teams, whichever they have selected. */
const ProfileOrTeams = ({ playerId, visits }: { playerId: number; visits: number }) => {
  const isTeamShown = useAppSelector(selectIsTeamShown);
  const teamsLoad = useTeamsLoad(visits);
  return isTeamShown ? (
    <MyTeams load={teamsLoad} />
  ) : (
    <MyProfile playerId={playerId} selector={<ProfileScreenModeSelector />} />
  );
};

/** The profile tab. */
export const ProfileScreen = () => {
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  const visits = useVisitCount();
  useFocusEffect(trackVisit);

  const isTeamShown = useAppSelector(selectIsTeamShown);
  const team = useAppSelector(selectActiveTeam);
  const squad = useAppSelector(selectActiveSquad);
  const openOptions = isTeamShown && team ? () => showTeamOptions(team, squad) : openEdit;

  return (
    <SafeAreaScreen testID="profileTab" style={styles.screen}>
      <ScreenHeader
        headerText={translate('profileScreen.Profile')}
        leftIcon="icon24PxMoreMenu"
        leftIconFunc={openOptions}
        leftAccessibilityLabel="profileScreenMore"
        isLeftHidden={isDemo}
        rightIcon="icon24PxGear"
        rightIconFunc={openSettings}
        rightAccessibilityLabel="profileScreenSettings"
        isRightHidden={isDemo}
      />
      <View style={styles.page}>
        {visits > 0 && playerId !== null && <ProfileOrTeams playerId={playerId} visits={visits} />}
      </View>
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  /** Continues the header's colour behind the status bar. */
  screen: { backgroundColor: appColors.GREYS_GREY_1 },
  page: { flex: 1, backgroundColor: appColors.PRIMARY_HALVORN_BLACK },
});
