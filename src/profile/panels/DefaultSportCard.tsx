import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import ActionButton from '@/common/buttons/ActionButton';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';
import Analytics from '@/core/analytics/Analytics';
import { mapSportToSportIdAndPositions } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

/** The player's default sport, with a button to change it. */
export const DefaultSportCard = () => {
  const sportID = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const sports = useAppSelector(({ position }) => position.sports);
  const { name, icon } = mapSportToSportIdAndPositions(sportID ?? 0, sports);

  const change = () => {
    Analytics.trackEvent('ProfileScreen', 'Change Sport button pressed');
    router.open('selectSportScreen', { fromProfileScreen: true });
  };

  return (
    <View style={styles.section}>
      <BodyText style={styles.heading} isHeading>
        {translate('profileScreen.My Default Sport')}
      </BodyText>
      <View style={[sharedStyles.defaultCardStyle, styles.card]}>
        <Icon name={icon} size={scaleModerate(24)} />
        <BodyText style={styles.name}>
          {sportID === undefined ? translate('positionPicker.Not Set') : (name ?? '–')}
        </BodyText>
        <ActionButton textOnlyButton noFlex buttonTestID="profileSportChangeButton" onPress={change}>
          {translate('profileScreen.Change').toUpperCase()}
        </ActionButton>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  section: { paddingHorizontal: scaleModerate(16), paddingBottom: scaleModerate(16) },
  heading: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    textAlign: 'center',
    marginVertical: scaleModerate(16),
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: scaleModerate(8),
    paddingHorizontal: scaleModerate(20),
  },
  name: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, flex: 1, marginLeft: scaleModerate(12) },
});
