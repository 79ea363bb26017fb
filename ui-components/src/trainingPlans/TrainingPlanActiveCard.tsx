import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { actionOn } from 'ui-components/buttons/actionOn';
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
  /** Of the workouts in a week, as they are shown. */
  weekDays: readonly string[];
  activeTrainingPlan: ActiveTrainingPlan;
  detailsButtonText: string;
  detailsButtonOnPress: () => void;
  moreOptionsOnPress: () => void;
  cardStyle?: StyleProp<ViewStyle>;
}

/** The user's place in their plan, and this week's workouts. */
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
  const first = (week - 1) * workoutsPerWeek;
  // By their own numbers where they have them, since one that was not understood is missing from the list.
  const ofThisWeek = workouts.some(({ weekNumber }) => weekNumber)
    ? workouts.filter(({ weekNumber }) => weekNumber === week)
    : workouts.slice(first, first + workoutsPerWeek);
  // A plan may number its days 1, 3 and 5: then the workouts' places pair them with the week days.
  const isNumberPlace = workouts.every(({ dayNumber = 0 }) => dayNumber <= workoutsPerWeek);
  const dayOf = (day: number) => [`${dayText} ${day}`, weekDays[day - 1]].filter(Boolean).join(': ');
  return (
    <View testID="trainingPlanActiveCard">
      <HalvornOneCard
        title={header}
        icon={<MoreOptionsButton onPress={moreOptionsOnPress} what={header} />}
        cardContainerStyle={cardStyle}
      >
        <HalvornText
          style={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4}
        >{`${weekText} ${week}: ${title}`}</HalvornText>
        <Stepper currentStep={week} totalSteps={numberOfWeeks} />
        {ofThisWeek.map((workout, index) => (
          <View key={workout.id} style={styles.workout}>
            <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_2}>
              {dayOf((isNumberPlace && workout.dayNumber) || index + 1)}
            </HalvornText>
            <HalvornText style={styles.title}>{`• ${workout.title}`}</HalvornText>
          </View>
        ))}
        <CardButton
          secondary
          icon="icon24PxDetails"
          onPress={detailsButtonOnPress}
          accessibilityLabel={actionOn(detailsButtonText, header)}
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
