import { StyleSheet, View } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import type { RecoveryWorkout } from '@/calendar/AdviceCard';
import { ChevronLinkButton } from '@/common/buttons/ChevronLinkButton';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { AdvicePicture } from './AdvicePicture';
import { adviceStyles } from './adviceStyles';

/** The workout's duration, intensity and time frame, as far as the server sends them. */
const factsOf = ({ duration, intensity, timeframeHeading, within }: RecoveryWorkout) =>
  [
    { heading: translate('common.Duration'), value: duration },
    { heading: translate('common.Intensity'), value: intensity },
    { heading: timeframeHeading, value: within },
  ].filter(({ heading, value }) => heading && value);

/**
 * A workout to do after a session; a tap shows its exercises. If their list is empty, as in the sample workout, the
 * link is shown but opens nothing.
 */
export const RecoveryCard2 = ({ workout }: { workout: RecoveryWorkout }) => {
  const { activity = '', subHeading = '', exercises } = workout;

  const showExercises = () => {
    Analytics.trackEvent(
      screens.Trevani,
      'Open Full Workout',
      new AnalyticsEvent(AnalyticsEventNames.trevaniWorkoutPress),
    );
    router.open('sessionsRecoveryExercises', {
      exercises: exercises ?? [],
      title: activity,
      subTitle: subHeading,
    });
  };

  return (
    <Touchable onPress={showExercises} disabled={!exercises?.length} style={adviceStyles.card}>
      <AdvicePicture imageUrl={workout.imageUrl} tag={workout.tag} shadeStart={0.2}>
        <BodyText style={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_1}>{activity}</BodyText>
        <BodyText>{subHeading}</BodyText>
      </AdvicePicture>
      <View style={[adviceStyles.body, styles.body]}>
        <View style={styles.facts}>
          {factsOf(workout).map(({ heading = '', value }) => (
            <View key={heading} style={styles.fact}>
              <BodyText style={appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>
                {heading.toUpperCase()}
              </BodyText>
              <BodyText>{value}</BodyText>
            </View>
          ))}
        </View>
        {exercises && (
          <ChevronLinkButton textStyle={appTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2}>
            {translate('recoveryCard2.View full workout').toUpperCase()}
          </ChevronLinkButton>
        )}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  body: { gap: scaleModerate(20) },
  facts: { flexDirection: 'row', gap: scaleModerate(8) },
  fact: { flexGrow: 1, flexShrink: 1 },
});
