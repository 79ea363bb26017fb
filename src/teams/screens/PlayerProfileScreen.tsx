import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { Loaded } from '@/common/loading/Loaded';
import { PageScroll } from '@/common/screens/PageScroll';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { GET_PERSONAL_BEST, GET_PROFILE } from '@/core/api/endpoints';
import { translate } from '@/i18n/translate';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { PersonalBests } from '@/profile/PersonalBests';
import { ProfileAnswer } from '@/profile/ProfileAnswer';
import { BestsSection } from '@/profile/panels/BestsSection';
import { SessionCounts } from '@/profile/panels/SessionCounts';
import { TeamPage } from '@/teams/components/TeamPage';
import { playerLine } from '@/teams/members/playerLine';
import type { SquadPlayerRef } from '@/teams/members/SquadPlayerRef';
import { useFetch } from '@/teams/useFetch';

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    playerProfileScreen: { player: SquadPlayerRef };
  }
}

/** The player's figures. They are loaded only if the user may see them. */
const PlayerFigures = ({ playerId }: { playerId: number }) => {
  const profile = useFetch(GET_PROFILE({ playerId }), ProfileAnswer);
  const bests = useFetch(GET_PERSONAL_BEST({ playerId }), PersonalBests);
  return (
    <Loaded load={profile}>
      {() => (
        <>
          <SessionCounts
            sessionCount={profile.data?.sessionCount}
            trainingCount={profile.data?.trainingCount}
            gameCount={profile.data?.gameCount}
          />
          <BestsSection playerId={playerId} bests={bests.data} load={bests} style={styles.bests} />
        </>
      )}
    </Loaded>
  );
};

/** A teammate's profile. It shows their figures unless they are private. */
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
            {playerLine(position, age)}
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
});
