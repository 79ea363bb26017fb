import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { SessionTypes } from '@/calendar/SessionTypes';
import { showAlert } from '@/common/alerts/alertUtil';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import { useFormValue } from '@/common/forms/formValues';
import { Loaded } from '@/common/loading/Loaded';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import appTypography from '@/common/styles/appTypography';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import type { SceneProps } from '@/core/router/SceneProps';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { PitchPositioner } from '@/sessions/pitch/PitchPositioner';
import { PITCH_PLACED } from '@/sessions/pitch/pitchPlacingSlice';
import { isTooBig } from '@/sessions/pitch/position/startingPitch';
import { usePitch } from '@/sessions/pitch/usePitch';
import { RunvikSteps } from '@/sessions/setup/RunvikSteps';
import { SetupHeader } from '@/sessions/setup/SetupHeader';
import { savePitchAndSetup } from '@/sessions/setup/savePitchAndSetup';
import { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';
import { useShowScheduler } from '@/sessions/setup/useShowScheduler';

const SCENE = 'sessionSetupPitchPositioner';
const SCREEN = screens.SessionSetupPitchPositionerScreen;

/** Lets the player place the pitch on the session's track, and set the first half's direction of play. */
export const SessionSetupPitchPositionerScreen = ({ focusEvents }: SceneProps[typeof SCENE]) => {
  const dispatch = useAppDispatch();
  const isMatch = useAppSelector(({ sessionSetup }) => sessionSetup.sessionType === SessionTypes.game);
  const pitchDetails = useAppSelector(({ sessionSetup }) => sessionSetup.pitchDetails);
  const sportId = useFormValue(SESSION_SETUP_FORM, 'sportId');
  const showScheduler = useShowScheduler();
  const { load, parts, pitch } = usePitch();
  const [isBusy, setIsBusy] = useState(false);

  const goToNextStep = async () => {
    if (!dispatch(ensureChangesAllowed())) {
      return;
    }
    if (pitch && isTooBig(pitch, pitchDetails)) {
      showAlert(
        translate('sessionSetupPitchPositionerScreen.Error Saving Pitch'),
        translate('sessionSetupPitchPositionerScreen.Pitch size is too big'),
      );
      return;
    }
    if (showScheduler) {
      router.open('sessionSetupNextSession', { focusEvents, pitchDetailsResult: pitch });
      return;
    }
    setIsBusy(true);
    await dispatch(savePitchAndSetup(pitch, { screen: SCREEN, focusEvents }));
    setIsBusy(false);
  };

  const drawPitch = () =>
    pitch ? (
      <PitchPositioner
        parts={parts}
        pitch={pitch}
        onPlace={(placed) => dispatch(PITCH_PLACED(placed))}
        half={isMatch ? translate('common.First Half') : undefined}
        sportId={sportId}
      />
    ) : (
      <BodyText style={styles.missing}>{translate('common.No data is available')}</BodyText>
    );

  return (
    <TrackedScreen name={SCENE}>
      <SafeAreaScreen testID={SCENE}>
        <SetupHeader screen={SCREEN} />
        <BodyText style={styles.heading} isHeading>
          {translate('sessionSetupPitchPositionerScreen.Position the pitch')}
        </BodyText>
        <BodyText style={styles.text}>
          {translate('sessionSetupPitchPositionerScreen.Position the pitch for data accuracy')}
          {isMatch &&
            `\n${translate('sessionSetupPitchPositionerScreen.Set your direction of first half play')}`}
        </BodyText>
        <View style={styles.pitch}>
          {load.status === 'failed' ? (
            <LoadFailedView
              onRetry={load.tryAgain}
              message={translate('sessionSetupPitchPositionerScreen.Loading Pitch Failed')}
            />
          ) : (
            <Loaded load={load}>{drawPitch}</Loaded>
          )}
        </View>
        <View style={styles.footer}>
          <MainButton secondary disabled={!pitch} onPress={() => dispatch(PITCH_PLACED(null))}>
            {translate('sessionSetupPitchPositionerScreen.Reset Position')}
          </MainButton>
          <RunvikSteps currentStep={isMatch ? 3 : 2} />
          <MainButton primary disabled={isBusy} onPress={goToNextStep}>
            {translate('common.Continue')}
          </MainButton>
        </View>
      </SafeAreaScreen>
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, textAlign: 'center' },
  text: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, textAlign: 'center' },
  pitch: { flex: 1 },
  missing: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1, margin: 'auto' },
  footer: { paddingHorizontal: scaleModerate(24), paddingVertical: scaleModerate(12), gap: scaleModerate(8) },
});
