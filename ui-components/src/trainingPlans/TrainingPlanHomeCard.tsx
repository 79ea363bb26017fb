import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalvornOneCard } from 'ui-components/cards/HalvornOneCard';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { CardButton } from './CardButton';

interface TrainingPlanHomeCardProps {
  header: string;
  /** A picture that is as wide as the card. */
  picture: ReactNode;
  summary: string;
  buttonText: string;
  buttonOnClick: () => void;
  cardStyle?: StyleProp<ViewStyle>;
}

/** Invites the user to choose a plan. */
export const TrainingPlanHomeCard = ({
  header,
  picture,
  summary,
  buttonText,
  buttonOnClick,
  cardStyle,
}: TrainingPlanHomeCardProps) => (
  <View testID="trainingPlanHomeCard">
    <HalvornOneCard title={header} cardContainerStyle={cardStyle} cardBodyStyle={styles.body}>
      <View style={styles.picture}>{picture}</View>
      <View style={styles.texts}>
        <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1}>{summary}</HalvornText>
        <CardButton primary onPress={buttonOnClick} buttonTestID="trainingPlanHomeStartButton">
          {buttonText}
        </CardButton>
      </View>
    </HalvornOneCard>
  </View>
);

const styles = StyleSheet.create({
  body: { padding: 0, paddingTop: scaleModerate(12) },
  picture: { height: scaleModerate(150), overflow: 'hidden' },
  texts: { gap: scaleModerate(20), padding: scaleModerate(20) },
});
