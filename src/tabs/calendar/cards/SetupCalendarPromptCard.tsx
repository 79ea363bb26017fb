import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { openScheduler } from '@/calendar/schedule/openScheduler';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import sharedStyles from '@/common/styles/sharedStyles';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

/** Invites the player to plan sessions, on which the coaching advice depends. */
export const SetupCalendarPromptCard = () => {
  const dispatch = useAppDispatch();
  const plan = () => {
    Analytics.trackEvent(screens.SetupCalendarPromptCard, 'Scheduler button pressed');
    dispatch(openScheduler());
  };
  return (
    <Touchable onPress={plan} style={styles.card}>
      <Icon name="calendar" size={scaleModerate(27)} color={appColors.PRIMARY_HALVORN_ORANGE} />
      <BodyText style={styles.title} isHeading>
        {translate('setupCalendarPromptCard.Whats your schedule?')}
      </BodyText>
      <BodyText style={styles.text}>
        {translate(
          'setupCalendarPromptCard.Set up your training and game calendar to get Sports Science advice and tips from our expert coaches',
        )}
      </BodyText>
      <View style={styles.action}>
        <Icon name="icon24PxCalendarSetup" size={16} color={appColors.PRIMARY_HALVORN_ORANGE} />
        <BodyText style={styles.actionText}>
          {translate('sessionPromptCard.Set up calendar').toUpperCase()}
        </BodyText>
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: {
    ...sharedStyles.defaultCardStyle,
    alignSelf: 'center',
    width: '90%',
    alignItems: 'center',
    gap: scaleModerate(10),
    marginBottom: scaleModerate(16),
    padding: scaleModerate(24),
  },
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  text: { textAlign: 'center' },
  action: { flexDirection: 'row', alignItems: 'center', gap: scaleModerate(8), marginTop: scaleModerate(8) },
  actionText: {
    ...appTypography.MARK_PRO_LIGHT_THEME_BUTTON_BUTTON,
    color: appColors.PRIMARY_HALVORN_ORANGE,
  },
});
