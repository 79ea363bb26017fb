import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

const createTeam = () => {
  Analytics.trackEvent('ProfileScreen', 'Create Team Button Pressed');
  router.open('createTeamScreen');
};

/** Invites users without a team to create one. */
export const CreateTeamPrompt = () => {
  const isDemo = useAppSelector(({ userData }) => userData.isDemo);
  return (
    <View style={styles.page}>
      <View style={styles.middle}>
        <Icon name="activeSquads" size={scaleModerate(64)} />
        <BodyText style={styles.title} isHeading>
          {translate('profileScreen.Build your team')}
        </BodyText>
        <BodyText style={styles.text}>
          {translate('profileScreen.See and compare your stats versus your friends and teammates')}
        </BodyText>
      </View>
      {!isDemo && (
        <MainButton primary onPress={createTeam}>
          {translate('profileScreen.Create a team')}
        </MainButton>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, padding: scaleModerate(24) },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: scaleModerate(12) },
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, textAlign: 'center' },
  text: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, textAlign: 'center' },
});
