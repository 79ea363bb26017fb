import { StyleSheet, View } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';
import { TagRow } from './TagRow';

interface TrainingPlanWorkoutDetailProps {
  title: string;
  subTitle: string | undefined;
  tags: readonly string[];
}

/** A row in the list of a plan's workouts. */
export const TrainingPlanWorkoutDetail = ({ title, subTitle, tags }: TrainingPlanWorkoutDetailProps) => (
  <View style={styles.row}>
    <HalvornText style={uiKitTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4} isHeading>
      {title}
    </HalvornText>
    <TagRow tags={tags} />
    <HalvornText style={styles.subTitle}>{subTitle}</HalvornText>
  </View>
);

const styles = StyleSheet.create({
  row: {
    gap: scaleModerate(4),
    paddingVertical: scaleModerate(16),
    borderBottomWidth: 1,
    borderBottomColor: uiKitColors.GREYS_GREY_3,
  },
  subTitle: { ...uiKitTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, color: uiKitColors.GREYS_GREY_5 },
});
