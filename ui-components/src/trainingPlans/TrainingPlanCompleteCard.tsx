import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { CardButton } from './CardButton';
import { TrainingPlanExerciseRow, type TrainingPlanExerciseRowProps } from './TrainingPlanExerciseRow';

interface TrainingPlanCompleteCardProps {
  /** An animation above the heading. */
  animation: ReactNode;
  heading: string;
  ctaText: string;
  ctaAction: () => void;
  /** The text below the heading, after a warm-up. */
  warmupText?: string;
  /** The exercises that the player has done, shown after a workout. */
  summary?: {
    text: string;
    exercises: readonly TrainingPlanExerciseRowProps[];
    secondaryButtonText: string;
    secondaryButtonAction: () => void;
  };
}

/** Congratulates the player after a warm-up or a workout. A button leads to the next step. */
export const TrainingPlanCompleteCard = ({
  animation,
  heading,
  ctaText,
  ctaAction,
  warmupText,
  summary,
}: TrainingPlanCompleteCardProps) => (
  <View style={styles.card}>
    <View style={[styles.animation, !summary && styles.tallAnimation]}>{animation}</View>
    <HalvornText style={styles.heading} isHeading>
      {heading}
    </HalvornText>
    <ScrollView style={styles.texts}>
      {warmupText && <HalvornText style={styles.warmup}>{warmupText}</HalvornText>}
      {summary && (
        <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4} isHeading>
          {summary.text}
        </HalvornText>
      )}
      {summary?.exercises.map((exercise, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a workout may list an exercise twice.
        <TrainingPlanExerciseRow key={index} {...exercise} />
      ))}
    </ScrollView>
    <View style={styles.buttons}>
      <CardButton primary onPress={ctaAction}>
        {ctaText}
      </CardButton>
      {summary && (
        <CardButton secondary orangeOutline textStyle={styles.orange} onPress={summary.secondaryButtonAction}>
          {summary.secondaryButtonText}
        </CardButton>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { flex: 1 },
  // The animation shrinks on a small phone, so that there is enough space for the texts.
  animation: { flexShrink: 1, height: scaleModerate(252), justifyContent: 'center', overflow: 'hidden' },
  tallAnimation: { height: scaleModerate(328) },
  heading: { ...uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, textAlign: 'center' },
  texts: { flexGrow: 1, flexShrink: 1, minHeight: scaleModerate(140), margin: scaleModerate(20) },
  warmup: { ...uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, textAlign: 'center' },
  buttons: { gap: scaleModerate(12), paddingHorizontal: scaleModerate(20), paddingBottom: scaleModerate(20) },
  orange: { color: uiKitColors.PRIMARY_HALVORN_ORANGE },
});
