import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { DemoOverlayView } from '@/auth/demo/DemoOverlayView';
import { useDemoBand } from '@/auth/demo/useDemoBand';
import BodyText from '@/common/components/BodyText';
import { SessionTypeFilterSelector } from '@/common/fields/SessionTypeFilterSelector';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';
import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { offeredSessionType } from '@/core/reference/sessionTypes';
import { useAppSelector } from '@/core/store/hooks';
import { selectIsManaged } from '@/core/user/userDataSlice';
import { translate } from '@/i18n/translate';
import { MyBenchmarksCard } from '@/leaderboards/benchmarks/MyBenchmarksCard';
import { ProfileLeaderboardsSection } from '@/leaderboards/ProfileLeaderboardsSection';
import { getPersonalBests, getProfile } from '@/profile/loadProfile';
import { getPersonalBestMetrics, hasBests } from '@/profile/PersonalBests';
import { selectIsBeginner } from '@/profile/selectIsBeginner';
import { DefaultSportCard } from './DefaultSportCard';
import { IosTopSpacer } from './IosTopSpacer';
import { PlayerHeading } from './PlayerHeading';
import { ProfilePerformanceCardView } from './ProfilePerformanceCardView';

const PersonalBestSection = ({ playerId }: { playerId: number }) => {
  const bests = useAppSelector(({ profile }) => profile.personalBest);
  const profile = useAppSelector(({ profile: { profileData } }) => profileData);
  const userType = useAppSelector(({ userData }) => userData.userType);
  const [chosen, setFilter] = useState(SessionTypeFilter.ALL_SESSIONS);
  const filter = offeredSessionType(chosen, userType, profile?.sportID);
  const load = useLoad(getPersonalBests, playerId);
  return (
    <View style={styles.bests}>
      <BodyText style={styles.heading} isHeading>
        {translate('common.Personal Best')}
      </BodyText>
      <SessionTypeFilterSelector
        userType={userType}
        sportId={profile?.sportID}
        selectedSessionTypeFilter={filter}
        handleCallback={setFilter}
        style={styles.filter}
      />
      <Loaded load={load} hasContent={hasBests(bests)}>
        {() => (
          <ProfilePerformanceCardView
            bests={getPersonalBestMetrics(bests, filter)}
            showCardIfZero={!profile?.isSoccer}
            playerId={playerId}
            sessionTypeFilter={filter}
          />
        )}
      </Loaded>
    </View>
  );
};

interface MyProfileProps {
  playerId: number;
  /** Above the player: the way to their team. */
  selector: ReactNode;
}

/** The player's own profile. */
export const MyProfile = ({ playerId, selector }: MyProfileProps) => {
  const hasProfile = useAppSelector(({ profile }) => profile.profileData !== null);
  const isBeginner = useAppSelector(selectIsBeginner);
  const choosesSport = useAppSelector((state) => !selectIsManaged(state) && !state.userData.isDemo);
  const { height: demoBand } = useDemoBand();
  const load = useLoad(getProfile, playerId);

  return (
    <>
      {!hasProfile && selector}
      <Loaded load={load} hasContent={hasProfile}>
        {() => (
          <ScrollView
            testID="profileScreen"
            style={sharedStyles.flex1}
            contentContainerStyle={{ paddingBottom: demoBand + scaleModerate(24) }}
          >
            <View style={styles.top}>
              <IosTopSpacer spacerHeight={200} colorValue={appColors.GREYS_GREY_1} />
              {selector}
              <PlayerHeading />
            </View>
            {choosesSport && <DefaultSportCard />}
            <ProfileLeaderboardsSection showHeader cardTitle={translate('leaderboardsScreen.My Category')} />
            {isBeginner ? <MyBenchmarksCard /> : <PersonalBestSection playerId={playerId} />}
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
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  filter: { paddingVertical: scaleModerate(12) },
});
