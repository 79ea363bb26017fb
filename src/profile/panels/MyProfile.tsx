import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { RootState } from '@/app/rootReducer';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { useDemoOverlaySize } from '@/auth/demo/useDemoOverlaySize';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import appColors from '@/common/styles/appColors';
import sharedStyles from '@/common/styles/sharedStyles';
import { useAppSelector } from '@/core/store/hooks';
import { selectIsManaged } from '@/core/user/userDataSlice';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { MyBenchmarksCard } from '@/leaderboards/benchmarks/MyBenchmarksCard';
import { ProfileLeaderboardsSection } from '@/leaderboards/ProfileLeaderboardsSection';
import { getPersonalBests, getProfile } from '@/profile/loadProfile';
import { BestsSection } from './BestsSection';
import { DefaultSportCard } from './DefaultSportCard';
import { IosTopSpacer } from './IosTopSpacer';
import { PlayerHeading } from './PlayerHeading';

const OwnBests = ({ playerId }: { playerId: number }) => {
  const bests = useAppSelector(({ profile }) => profile.personalBest);
  const isSoccer = useAppSelector(({ profile }) => profile.profileData?.isSoccer);
  const load = useLoad(getPersonalBests, playerId);
  return (
    <BestsSection
      playerId={playerId}
      bests={bests}
      load={load}
      showCardIfZero={!isSoccer}
      style={styles.bests}
    />
  );
};

/**
 * Soccer players without a session see the benchmark test instead of personal bests. It is offered only in English,
 * the language of its article, and not to managed teams.
 */
const selectSeesBenchmarkTest = ({ profile: { profileData }, userData }: RootState) =>
  profileData !== null &&
  !profileData.gameCount &&
  !profileData.trainingCount &&
  !profileData.sessionCount &&
  profileData.isSoccer &&
  userData.language === 'en' &&
  !isStrvSubAccount(userData.userType);

interface MyProfileProps {
  playerId: number;
  /** The switch between the player's profile and their team, drawn above the player. */
  selector: ReactNode;
}

/** The player's own profile. */
export const MyProfile = ({ playerId, selector }: MyProfileProps) => {
  const hasProfile = useAppSelector(({ profile }) => profile.profileData !== null);
  const seesBenchmarkTest = useAppSelector(selectSeesBenchmarkTest);
  const canChooseSport = useAppSelector((state) => !selectIsManaged(state) && !state.userData.isDemo);
  const { height: demoHeight } = useDemoOverlaySize();
  const load = useLoad(getProfile, playerId);

  return (
    <>
      {!hasProfile && selector}
      <Loaded load={load} hasContent={hasProfile}>
        {() => (
          <ScrollView
            testID="profileScreen"
            style={sharedStyles.flex1}
            contentContainerStyle={{ paddingBottom: demoHeight + scaleModerate(24) }}
          >
            <View style={styles.top}>
              <IosTopSpacer spacerHeight={200} colorValue={appColors.GREYS_GREY_1} />
              {selector}
              <PlayerHeading />
            </View>
            {canChooseSport && <DefaultSportCard />}
            <ProfileLeaderboardsSection showHeader cardTitle={translate('leaderboardsScreen.My Category')} />
            {seesBenchmarkTest ? <MyBenchmarksCard /> : <OwnBests playerId={playerId} />}
          </ScrollView>
        )}
      </Loaded>
      <DemoOverlayView />
    </>
  );
};

const styles = StyleSheet.create({
  top: { backgroundColor: appColors.GREYS_GREY_1 },
  bests: { paddingTop: scaleModerate(8) },
});
