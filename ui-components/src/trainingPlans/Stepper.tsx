import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';

interface StepperProps {
  /** The first step is 1. */
  currentStep: number;
  totalSteps: number;
}

/** A row of connected dots, one for each step. The steps that the user has reached are orange. */
export const Stepper = ({ currentStep, totalSteps }: StepperProps) => {
  if (totalSteps <= 1) {
    return <View style={styles.spacer} />;
  }
  const steps = Array.from({ length: totalSteps }, (_, index) => index + 1);
  return (
    <View style={styles.row}>
      {steps.map((step) => {
        // The first step counts as reached even before the user has begun.
        const reachedStyle = (step === 1 || step <= currentStep) && styles.reached;
        return (
          <Fragment key={step}>
            {step > 1 && <View style={[styles.line, reachedStyle]} />}
            <View style={[styles.dot, reachedStyle]} testID={reachedStyle ? 'stepReached' : 'stepAhead'}>
              {step === currentStep && <View style={styles.centre} testID="currentStep" />}
            </View>
          </Fragment>
        );
      })}
    </View>
  );
};

const DOT = scaleModerate(16);
const CENTRE = scaleModerate(6);

const styles = StyleSheet.create({
  spacer: { height: scaleModerate(16) },
  row: { flexDirection: 'row', alignItems: 'center', marginVertical: scaleModerate(16) },
  line: { flex: 1, height: 4, backgroundColor: uiKitColors.GREYS_GREY_5 },
  dot: {
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: uiKitColors.GREYS_GREY_5,
  },
  reached: { backgroundColor: uiKitColors.PRIMARY_HALVORN_ORANGE },
  centre: {
    width: CENTRE,
    height: CENTRE,
    borderRadius: CENTRE / 2,
    backgroundColor: uiKitColors.PRIMARY_HALVORN_WHITE,
  },
});
