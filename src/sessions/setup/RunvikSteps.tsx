import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { IconButton } from 'ui-components/buttons/IconButton';
import appColors from '@/common/styles/appColors';
import Analytics from '@/core/analytics/Analytics';
import { router } from '@/core/router/router';
import { translate } from '@/i18n/translate';
import { useStepCount } from './useShowScheduler';

/** The length of the bar for each step, and the height of the bar and the dots, in points. */
const BAR_PER_STEP = 20;
const HEIGHT = 5;

interface RunvikStepsProps {
  /** The number of the current step. The step after the choice of the type is 1. */
  currentStep: number;
  /** Called after a tap on the close button, before the scene closes. Without it, there is no close button. */
  onClose?: () => void;
}

/** The progress of the set-up: a bar for the steps so far, and a dot for each step to come. */
export const RunvikSteps = ({ currentStep, onClose }: RunvikStepsProps) => {
  const stepCount = useStepCount();
  const stepsToCome = Array.from({ length: Math.max(0, stepCount - currentStep) }, (_, step) => step);

  const close = () => {
    onClose?.();
    Analytics.trackEvent('RunvikSteps', 'Close Button Pressed');
    router.pop();
  };

  return (
    <View style={styles.row} testID="sessionSetupStepID">
      <View style={[styles.reached, { width: currentStep * BAR_PER_STEP }]} />
      {stepsToCome.map((step) => (
        <View key={step} style={styles.dot} />
      ))}
      {onClose && (
        <View style={styles.close}>
          <IconButton
            name="icon24PxCross"
            accessibilityLabel={translate('teamInvitationResponseScreen.Dismiss')}
            onPress={close}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleModerate(6),
    minHeight: scaleModerate(24),
  },
  reached: {
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    backgroundColor: appColors.PRIMARY_HALVORN_ORANGE,
  },
  dot: {
    width: HEIGHT,
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    backgroundColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  close: { position: 'absolute', right: scaleModerate(20) },
});
