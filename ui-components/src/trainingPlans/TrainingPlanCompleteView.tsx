import { type ReactNode, useState } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, View } from 'react-native';
import { Touchable } from 'ui-components/buttons/Touchable';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { CardButton } from './CardButton';

interface FeedbackItem {
  feedbackText: string;
  imageUrl: ImageSourcePropType;
  selectedImageUrl: ImageSourcePropType;
}

interface TrainingPlanCompleteViewProps<Item extends FeedbackItem> {
  animation: ReactNode;
  headerText: string;
  description: string;
  /** The question above the answers. */
  headingTwoText: string;
  /** The answers, each with a picture. */
  feedbackItems: readonly Item[];
  ctaText: string;
  /** Called with the chosen answer, or with null if the user has not chosen one. */
  ctaPress: (chosen: Item | null) => void;
  /** Shown below the button. */
  children?: ReactNode;
}

/** Congratulates the user and asks how the training went. */
export const TrainingPlanCompleteView = <Item extends FeedbackItem>({
  animation,
  headerText,
  description,
  headingTwoText,
  feedbackItems,
  ctaText,
  ctaPress,
  children,
}: TrainingPlanCompleteViewProps<Item>) => {
  const [chosen, setChosen] = useState<Item | null>(null);
  const isChosen = ({ feedbackText }: Item) => feedbackText === chosen?.feedbackText;
  return (
    <ScrollView style={styles.panel} contentContainerStyle={styles.content} bounces={false}>
      {animation}
      <HalvornText style={styles.heading} isHeading>
        {headerText}
      </HalvornText>
      <HalvornText style={styles.description}>{description}</HalvornText>
      <HalvornText style={styles.heading}>{headingTwoText}</HalvornText>
      <View style={styles.items}>
        {feedbackItems.map((item) => (
          <Touchable
            key={item.feedbackText}
            style={styles.item}
            accessibilityRole="radio"
            aria-checked={isChosen(item)}
            onPress={() => setChosen(item)}
          >
            <Image source={isChosen(item) ? item.selectedImageUrl : item.imageUrl} style={styles.emoji} />
            <HalvornText style={[styles.feedback, isChosen(item) && styles.chosen]}>
              {item.feedbackText}
            </HalvornText>
          </Touchable>
        ))}
      </View>
      <CardButton primary onPress={() => ctaPress(chosen)}>
        {ctaText}
      </CardButton>
      {children}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  panel: { flexGrow: 0, borderRadius: 10, backgroundColor: uiKitColors.GREYS_GREY_2 },
  content: { gap: scaleModerate(12), padding: scaleModerate(20) },
  heading: { ...uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, textAlign: 'center' },
  description: {
    ...uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    marginBottom: scaleModerate(8),
    textAlign: 'center',
  },
  items: { flexDirection: 'row', marginBottom: scaleModerate(12) },
  item: { flex: 1, alignItems: 'center', gap: scaleModerate(8), paddingVertical: scaleModerate(8) },
  emoji: { width: 32, height: 32 },
  feedback: { ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
  chosen: { color: uiKitColors.PRIMARY_HALVORN_ORANGE },
});
