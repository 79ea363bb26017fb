import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { SceneKey } from '@/app/sceneTree';
import BodyText from '@/common/components/BodyText';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import type { Form } from '@/common/forms/Form';
import { SubmitButton } from '@/common/forms/SubmitButton';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import appTypography from '@/common/styles/appTypography';
import { formatDateFromUnix, timeOfDay } from '@/i18n/format';
import type { RecordedTime } from '@/sessions/setup/entries/sessionTimes';
import { RunvikSteps } from './RunvikSteps';
import { SetupHeader } from './SetupHeader';
import type { SESSION_SETUP_FORM } from './setupForm';

/** Shows which session is being set up, by the time of its recording. */
const SessionDateTimeLabel = ({ sessionTimestampStart, sessionTimestampEnd }: RecordedTime) => {
  const date = formatDateFromUnix(sessionTimestampStart, 'DD MMM YY').toUpperCase();
  return (
    <BodyText style={styles.label}>
      {`${timeOfDay(sessionTimestampStart)} - ${timeOfDay(sessionTimestampEnd)} | ${date}`}
    </BodyText>
  );
};

interface SetupStepProps {
  scene: SceneKey;
  /** The name of the step in analytics. */
  screen: string;
  currentStep: number;
  session: RecordedTime;
  form: Form<typeof SESSION_SETUP_FORM>;
  buttonText: string;
  children: ReactNode;
}

/** The frame of all steps with a form. The button stays in place while the fields scroll. */
export const SetupStep = ({
  scene,
  screen,
  currentStep,
  session,
  form,
  buttonText,
  children,
}: SetupStepProps) => (
  <TrackedScreen name={scene}>
    <SafeAreaScreen testID={scene}>
      <SetupHeader screen={screen} />
      <View style={styles.fields}>
        <KeyboardAwareContainer scrollEnabled contentContainerStyle={styles.content}>
          <SessionDateTimeLabel {...session} />
          {children}
        </KeyboardAwareContainer>
      </View>
      <View style={styles.footer}>
        <RunvikSteps currentStep={currentStep} />
        <SubmitButton form={form}>{buttonText}</SubmitButton>
      </View>
    </SafeAreaScreen>
  </TrackedScreen>
);

const SIDE = scaleModerate(24);

const styles = StyleSheet.create({
  fields: { flex: 1 },
  content: { paddingHorizontal: SIDE, paddingBottom: SIDE, gap: scaleModerate(20) },
  label: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, textAlign: 'center' },
  footer: { paddingHorizontal: SIDE, paddingVertical: scaleModerate(12), gap: scaleModerate(8) },
});
