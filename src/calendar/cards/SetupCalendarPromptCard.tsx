import { StyleSheet } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { openScheduler } from '@/calendar/schedule/openScheduler';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

/** Asks for a plan, on which the coaches' advice depends. */
export const SetupCalendarPromptCard = () => {
  const dispatch = useAppDispatch();
  const plan = () => {
    Analytics.trackEvent(screens.SetupCalendarPromptCard, 'Scheduler button pressed');
    dispatch(openScheduler());
  };
  return (
    <Touchable onPress={plan} style={styles.card}>
      <Icon name="calendar" size={scaleModerate(27)} color={appColors.PRIMARY_HALVORN_ORANGE} />
      <BodyText style={styles.title}>{translate('setupCalendarPromptCard.Whats your schedule?')}</BodyText>
      <BodyText style={styles.text}>
        {translate(
          'setupCalendarPromptCard.Set up your training and game calendar to get Sports Science advice and tips from our expert coaches',
        )}
      </BodyText>
      <BodyText style={styles.action}>
        {translate('sessionPromptCard.Set up calendar').toUpperCase()}
      </BodyText>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: scaleModerate(10), padding: scaleModerate(24) },
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  text: { textAlign: 'center' },
  action: {
    ...appTypography.MARK_PRO_LIGHT_THEME_BUTTON_BUTTON,
    color: appColors.PRIMARY_HALVORN_ORANGE,
    paddingVertical: scaleModerate(8),
  },
});
