import { StyleSheet, View } from 'react-native';
import { HalvornText } from 'ui-components/text/HalvornText';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import uiKitTypography from 'ui-components/theme/uiKitTypography';

export interface TrainingPlanExerciseRowProps {
  name: string;
  setsText?: string;
  setDescription?: string;
}

export const TrainingPlanExerciseRow = ({ name, setsText, setDescription }: TrainingPlanExerciseRowProps) => (
  <View style={styles.row}>
    <HalvornText style={styles.name} numberOfLines={2}>{`•  ${name}`}</HalvornText>
    <View style={styles.amount}>
      <HalvornText style={styles.sets} numberOfLines={1}>
        {setsText}
      </HalvornText>
      <View style={[styles.divider, !setDescription && styles.noDivider]} />
      <HalvornText style={styles.description} numberOfLines={2}>
        {setDescription}
      </HalvornText>
    </View>
  </View>
);

const text = uiKitTypography.MARK_PRO_DARK_THEME_BODY_BODY_1;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleModerate(8),
    minHeight: scaleModerate(36),
    paddingVertical: scaleModerate(4),
    borderBottomWidth: 1,
    borderBottomColor: uiKitColors.GREYS_GREY_3,
  },
  name: { ...text, flex: 5 },
  amount: { flex: 6, flexDirection: 'row', alignItems: 'center' },
  sets: { ...text, flex: 1, textAlign: 'right' },
  divider: {
    width: 1,
    height: scaleModerate(14),
    marginHorizontal: scaleModerate(6),
    backgroundColor: uiKitColors.PRIMARY_HALVORN_WHITE,
  },
  noDivider: { backgroundColor: 'transparent' },
  description: { ...text, flex: 1 },
});
