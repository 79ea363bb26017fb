import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import { HalvornOneCard } from 'ui-components/cards/HalvornOneCard';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import type { ActiveTrainingPlan } from '@/training/plans/TrainingPlan';
import { CardButton } from './CardButton';
import { Stepper } from './Stepper';

interface TrainingPlanActiveCardProps {
  header: string;
  weekText: string;
  dayText: string;
  /** The weekdays of this week's workouts, as texts to show. */
  weekDays: readonly string[];
  activeTrainingPlan: ActiveTrainingPlan;
  detailsButtonText: string;
  detailsButtonOnPress: () => void;
  moreOptionsOnPress: () => void;
  cardStyle?: StyleProp<ViewStyle>;
}

/** Shows the user's progress in their plan, and this week's workouts. */
export const TrainingPlanActiveCard = ({
  header,
  weekText,
  dayText,
  weekDays,
  activeTrainingPlan: { trainingPlan, currentWeek },
  detailsButtonText,
  detailsButtonOnPress,
  moreOptionsOnPress,
  cardStyle,
}: TrainingPlanActiveCardProps) => {
  const { numberOfWeeks, workoutsPerWeek, workouts, title } = trainingPlan;
  const week = Math.min(currentWeek, numberOfWeeks);
  const firstIndex = (week - 1) * workoutsPerWeek;
  return (
    <View testID="trainingPlanActiveCard">
      <HalvornOneCard
        title={header}
        icon={
          <MoreOptionsButton
            onPress={moreOptionsOnPress}
            what={header}
            testID="trainingPlanActiveCardMoreOptions"
          />
        }
        cardContainerStyle={cardStyle}
      >
        <HalvornText
          style={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}
        >{`${weekText} ${week}: ${title}`}</HalvornText>
        <Stepper currentStep={week} totalSteps={numberOfWeeks} />
        {workouts.slice(firstIndex, firstIndex + workoutsPerWeek).map((workout, index) => (
          <View key={workout.id} style={styles.workout}>
            <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>
              {[`${dayText} ${index + 1}`, weekDays[index]].filter(Boolean).join(': ')}
            </HalvornText>
            <HalvornText style={styles.title}>{`• ${workout.title}`}</HalvornText>
          </View>
        ))}
        <CardButton
          secondary
          icon="icon24PxDetails"
          onPress={detailsButtonOnPress}
          accessibilityLabel={actionLabel(detailsButtonText, header)}
          buttonTestID="trainingPlanDetailsButton"
        >
          {detailsButtonText}
        </CardButton>
      </HalvornOneCard>
    </View>
  );
};

const styles = StyleSheet.create({
  workout: { marginBottom: scaleModerate(14) },
  title: { ...uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, color: uiKitColors.GREYS_GREY_5 },
});
