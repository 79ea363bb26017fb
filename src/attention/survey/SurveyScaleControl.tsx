import { StyleSheet, View } from 'react-native';
import { scaleModerate, Touchable } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

interface SurveyScaleControlProps {
  minValue: number;
  maxValue: number;
  value: unknown;
  onPress: (value: number) => void;
}

/** Enough for a scale from 0 to 100. Without a limit, a wrong scale from the server could freeze the app. */
const MAX_STEPS = 101;

const stepsOf = (minValue: number, maxValue: number) =>
  Array.from({ length: Math.min(maxValue - minValue + 1, MAX_STEPS) }, (_, index) => minValue + index);

/** One round button for each whole value. */
export const SurveyScaleControl = ({ minValue, maxValue, value, onPress }: SurveyScaleControlProps) => (
  <View role="radiogroup" style={styles.rows}>
    {stepsOf(minValue, maxValue).map((step) => (
      <Touchable
        key={step}
        onPress={() => onPress(step)}
        accessibilityRole="radio"
        aria-checked={step === value}
        accessibilityLabel={String(step)}
        style={[styles.step, step === value && styles.chosen]}
      >
        <BodyText style={step === value ? styles.chosenNumber : styles.number}>{step}</BodyText>
      </Touchable>
    ))}
  </View>
);

const SIZE = scaleModerate(44);

const number = appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2;

const styles = StyleSheet.create({
  rows: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: scaleModerate(10) },
  step: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: SIZE / 2,
    borderColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  chosen: {
    borderColor: appColors.PRIMARY_HALVORN_ORANGE,
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  number,
  chosenNumber: { ...number, color: appColors.PRIMARY_HALVORN_BLACK },
});
