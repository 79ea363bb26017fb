import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { actionLabel } from 'ui-components/buttons/actionLabel';
import { HalvornButton } from 'ui-components/buttons/HalvornButton';
import { cardBorderRadius } from 'ui-components/cards/CardCore';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { IconLine } from './IconLine';

interface TrainingPlanOptionCardProps {
  heading: string;
  /** A picture that fills the card behind the texts. */
  picture: ReactNode;
  numberWeeksText: string;
  workoutDurationText: string;
  subText: string | undefined;
  ctaText: string;
  ctaAction: () => void;
  buttonTestID?: string;
  style?: StyleProp<ViewStyle>;
}

/** A plan that the user can choose. */
export const TrainingPlanOptionCard = ({
  heading,
  picture,
  numberWeeksText,
  workoutDurationText,
  subText,
  ctaText,
  ctaAction,
  buttonTestID,
  style,
}: TrainingPlanOptionCardProps) => (
  <View style={[styles.card, style]}>
    <View style={styles.picture}>{picture}</View>
    <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2} numberOfLines={2} isHeading>
      {heading}
    </HalvornText>
    <IconLine icon="calendar">{numberWeeksText}</IconLine>
    <IconLine icon="stopwatch">{workoutDurationText}</IconLine>
    <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1} numberOfLines={2}>
      {subText}
    </HalvornText>
    <HalvornButton
      primary
      noFlex
      buttonStyle={styles.button}
      childrenContainerStyle={styles.buttonBox}
      textStyle={styles.buttonText}
      accessibilityLabel={actionLabel(ctaText, heading)}
      onPress={ctaAction}
      buttonTestID={buttonTestID}
    >
      {ctaText}
    </HalvornButton>
  </View>
);

const BUTTON = { width: scaleModerate(104), height: scaleModerate(28) };

const styles = StyleSheet.create({
  card: {
    height: scaleModerate(225),
    justifyContent: 'flex-end',
    gap: scaleModerate(6),
    padding: scaleModerate(16),
    borderRadius: cardBorderRadius,
    overflow: 'hidden',
    backgroundColor: uiKitColors.PRIMARY_HALVORN_BLACK,
  },
  picture: { ...StyleSheet.absoluteFill, opacity: 0.5 },
  button: {
    ...BUTTON,
    minHeight: BUTTON.height,
    position: 'absolute',
    top: scaleModerate(16),
    right: scaleModerate(16),
  },
  buttonBox: { ...BUTTON, minHeight: BUTTON.height },
  buttonText: { ...uiKitTypography.LABEL_2, color: uiKitColors.PRIMARY_HALVORN_BLACK },
});
