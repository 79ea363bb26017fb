import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import ActionButton from '@/common/buttons/ActionButton';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { useOwnPosition } from '@/profile/useOwnPosition';
import { SessionCounts } from './SessionCounts';

const buildProfile = () => {
  Analytics.trackEvent('ProfileScreen', 'Build Profile Button Pressed');
  router.open('profileBuildEditScreen');
};

/** The player's name and picture. A player without a profile also sees the button to create one. */
export const PlayerHeading = () => {
  const profile = useAppSelector(({ profile: { profileData } }) => profileData);
  const position = useOwnPosition();
  const avatar = useAppSelector((state) => state.profile.avatar);
  const isComplete = useAppSelector(({ userData }) => userData.isProfileComplete);

  const age =
    profile?.age === undefined ? undefined : `${profile.age} ${translate('common.years').toUpperCase()}`;
  const name = isComplete ? profile?.displayName : profile?.email;
  const line = isComplete
    ? [position, age].filter(Boolean).join(' - ')
    : translate('profileScreen.No profile').toUpperCase();

  return (
    <View style={styles.section}>
      <View style={styles.player}>
        <ProfileImage image={avatar} allowEdit />
        <View style={styles.texts}>
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3} numberOfLines={1} isHeading>
            {name || translate('common.Halvorn One User')}
          </BodyText>
          <BodyText style={appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{line}</BodyText>
        </View>
      </View>
      {isComplete ? (
        <SessionCounts
          sessionCount={profile?.sessionCount}
          trainingCount={profile?.trainingCount}
          gameCount={profile?.gameCount}
        />
      ) : (
        <ActionButton secondary noFlex onPress={buildProfile}>
          {translate('profileScreen.Create your profile').toUpperCase()}
        </ActionButton>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  section: {
    paddingHorizontal: scaleModerate(24),
    paddingTop: scaleModerate(8),
    paddingBottom: scaleModerate(24),
    gap: scaleModerate(24),
  },
  player: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginLeft: scaleModerate(16) },
});
