import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MoreOptionsButton } from 'ui-components/buttons/MoreOptionsButton';
import { HalvornOneCard } from 'ui-components/cards/HalvornOneCard';
import { TagSuccess } from 'ui-components/cards/TagSuccess';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { CardButton } from './CardButton';
import { IconLine } from './IconLine';
import { TagRow } from './TagRow';
import { TrainingPlanExerciseRow, type TrainingPlanExerciseRowProps } from './TrainingPlanExerciseRow';

interface TrainingPlanWorkoutCardProps {
  heading: string;
  title: string;
  tags: readonly string[];
  durationText: string;
  equipment: readonly string[];
  exercises?: readonly TrainingPlanExerciseRowProps[];
  descriptionText?: string;
  ctaText: string;
  ctaAction: () => void;
  onShowMorePress: () => void;
  successTagText: string;
  isComplete: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A workout and its day. */
export const TrainingPlanWorkoutCard = ({
  heading,
  title,
  tags,
  durationText,
  equipment,
  exercises = [],
  descriptionText,
  ctaText,
  ctaAction,
  onShowMorePress,
  successTagText,
  isComplete,
  style,
}: TrainingPlanWorkoutCardProps) => (
  <HalvornOneCard
    title={heading}
    headerNoOfLines={2}
    icon={<MoreOptionsButton onPress={onShowMorePress} what={title} />}
    cardContainerStyle={style}
    cardBodyStyle={styles.body}
  >
    {(isComplete || tags.length > 0) && (
      <TagRow tags={tags}>{isComplete && <TagSuccess value={successTagText} />}</TagRow>
    )}
    <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3} numberOfLines={2}>
      {title}
    </HalvornText>
    <IconLine icon="stopwatch">{durationText}</IconLine>
    {equipment.length > 0 && <IconLine icon="kettlebell">{equipment.join(', ')}</IconLine>}
    {exercises.length > 0 && (
      <View>
        {exercises.map((exercise, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a workout may list an exercise twice.
          <TrainingPlanExerciseRow key={index} {...exercise} />
        ))}
      </View>
    )}
    {descriptionText && (
      <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>
        {descriptionText}
      </HalvornText>
    )}
    <CardButton primary onPress={ctaAction}>
      {ctaText}
    </CardButton>
  </HalvornOneCard>
);

const styles = StyleSheet.create({ body: { gap: scaleModerate(12), paddingTop: scaleModerate(8) } });
