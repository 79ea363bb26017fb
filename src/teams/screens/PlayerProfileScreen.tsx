import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { SessionTypeFilterSelector } from '@/common/fields/SessionTypeFilterSelector';
import { Loaded } from '@/common/loading/Loaded';
import { PageScroll } from '@/common/screens/PageScroll';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { GET_PERSONAL_BEST, GET_PROFILE } from '@/core/api/endpoints';
import { SessionTypeFilter } from '@/core/reference/gameFormats';
import { offeredSessionType } from '@/core/reference/sessionTypes';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { getPersonalBestMetrics, PersonalBests } from '@/profile/PersonalBests';
import { ProfileAnswer } from '@/profile/ProfileAnswer';
import { ProfilePerformanceCardView } from '@/profile/panels/ProfilePerformanceCardView';
import { SessionCounts } from '@/profile/panels/SessionCounts';
import { TeamPage } from '@/teams/components/TeamPage';
import { playerLine } from '@/teams/members/playerLine';
import type { SquadPlayerRef } from '@/teams/members/SquadPlayerRef';
import { useAnswer } from '@/teams/useAnswer';

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    playerProfileScreen: { player: SquadPlayerRef };
  }
}

/** What the player has done. Asked for only where the user may see it. */
const PlayerFigures = ({ playerId }: { playerId: number }) => {
  const userType = useAppSelector(({ userData }) => userData.userType);
  const ownSportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const [chosen, setFilter] = useState(SessionTypeFilter.ALL_SESSIONS);
  const filter = offeredSessionType(chosen, userType, ownSportId);
  const profile = useAnswer(GET_PROFILE({ playerId }), ProfileAnswer);
  const bests = useAnswer(GET_PERSONAL_BEST({ playerId }), PersonalBests);
  return (
    <Loaded load={profile}>
      {() => (
        <>
          <SessionCounts
            sessionCount={profile.data?.sessionCount}
            trainingCount={profile.data?.trainingCount}
            gameCount={profile.data?.gameCount}
          />
          <View style={styles.bests}>
            <BodyText style={styles.heading} isHeading>
              {translate('common.Personal Best')}
            </BodyText>
            <SessionTypeFilterSelector
              userType={userType}
              sportId={ownSportId}
              selectedSessionTypeFilter={filter}
              handleCallback={setFilter}
              style={styles.filter}
            />
            <Loaded load={bests}>
              {() => (
                <ProfilePerformanceCardView
                  bests={bests.data && getPersonalBestMetrics(bests.data, filter)}
                  playerId={playerId}
                  sessionTypeFilter={filter}
                />
              )}
            </Loaded>
          </View>
        </>
      )}
    </Loaded>
  );
};

/** A teammate: who they are and, unless they are private, how they play. */
export const PlayerProfileScreen = ({ player }: { player: SquadPlayerRef }) => {
  const { playerId, playerName, avatarUrl, position, age, canNotViewUser } = player;
  return (
    <TeamPage scene="playerProfileScreen" title={translate('playerProfileScreen.Player profile')}>
      <PageScroll contentContainerStyle={styles.content}>
        <View style={styles.player}>
          <ProfileImage image={avatarUrl ? { uri: avatarUrl } : null} imageSize={72} />
          <BodyText style={styles.name} numberOfLines={1}>
            {playerName}
          </BodyText>
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>
            {playerLine(position, canNotViewUser ? undefined : age)}
          </BodyText>
        </View>
        {canNotViewUser ? (
          <BodyText style={styles.heading} isHeading>
            {translate('playerProfileScreen.User Set To Private')}
          </BodyText>
        ) : (
          <PlayerFigures playerId={playerId} />
        )}
      </PageScroll>
    </TeamPage>
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: scaleModerate(24), gap: scaleModerate(24) },
  player: { alignItems: 'center', gap: scaleModerate(4), paddingHorizontal: scaleModerate(24) },
  name: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, marginTop: scaleModerate(8) },
  bests: {
    paddingTop: scaleModerate(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: appColors.GREYS_GREY_3,
  },
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  filter: { paddingVertical: scaleModerate(12) },
});
