import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RadioButton, scaleModerate } from 'ui-components';
import { RESET_SESSION_DAYS } from '@/calendar/calendarSlice';
import { getNextMatchDay } from '@/calendar/nextMatchDay';
import { SessionTypes } from '@/calendar/SessionTypes';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import FieldErrorView from '@/common/fields/FieldErrorView';
import { Field } from '@/common/forms/Field';
import { useFormValue } from '@/common/forms/formValues';
import { useForm } from '@/common/forms/useForm';
import { Loaded } from '@/common/loading/Loaded';
import { LoadFailedView } from '@/common/loading/LoadFailedView';
import { useLoad } from '@/common/loading/useLoad';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import TrackedScreen from '@/common/screens/TrackedScreen';
import appTypography from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { screens } from '@/core/analytics/screens';
import { mapSportNameToSportIdAndPositions, SportIds } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import { useUnsavedChanges } from '@/core/router/unsaved';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { HealthKitSection } from '@/sessions/setup/fields/HealthKitSection';
import { SportRow } from '@/sessions/setup/fields/SportRow';
import { getChoicesOfSport, getSessionDetails } from '@/sessions/setup/loadSetup';
import { SetupHeader, useIsEditExisting } from '@/sessions/setup/SetupHeader';
import type { SetupRecord } from '@/sessions/setup/SetupRecord';
import type { SessionSetupProps } from '@/sessions/setup/sessionSetupScene';
import {
  type ChosenType,
  SESSION_SETUP_OPENED,
  SESSION_SETUP_TYPE_CHOSEN,
} from '@/sessions/setup/sessionSetupSlice';
import { trackSetupStep } from '@/sessions/setup/setupAnalytics';
import { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';

const SCENE = 'sessionSetupType';
const SCREEN = screens.SessionSetupTypeScreen;

const { game, training } = SessionTypes;

interface TypeButtonsProps extends ChosenType {
  offersBenchmark: boolean;
  onChoose: (chosen: ChosenType) => void;
}

const TypeButtons = ({ sessionType, isBenchmark, offersBenchmark, onChoose }: TypeButtonsProps) => (
  <View
    accessibilityRole="radiogroup"
    accessibilityLabel={translate('sessionSetupTypeScreen.What type of session?')}
  >
    <RadioButton
      displayText={translate('common.Match')}
      isSelected={sessionType === game}
      onPress={() => onChoose({ sessionType: game, isBenchmark: false })}
      containerStyle={styles.type}
    />
    <RadioButton
      displayText={translate('common.Training')}
      isSelected={sessionType === training && !isBenchmark}
      onPress={() => onChoose({ sessionType: training, isBenchmark: false })}
      containerStyle={styles.type}
    />
    {offersBenchmark && (
      <RadioButton
        displayText={translate('common.Benchmark Test')}
        isSelected={sessionType === training && isBenchmark}
        onPress={() => onChoose({ sessionType: training, isBenchmark: true })}
        containerStyle={styles.type}
      />
    )}
  </View>
);

const TypeChoice = ({ session }: { session: SetupRecord }) => {
  const dispatch = useAppDispatch();
  const { sessionType, isBenchmark } = useAppSelector(({ sessionSetup }) => sessionSetup);
  const { userType, userId } = useAppSelector(({ userData }) => userData);
  const sports = useAppSelector(({ position }) => position.sports);
  const ownSportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const isUsingHealthKit = useAppSelector(({ healthKitStatus }) => healthKitStatus.isHealthKitAuthorized);
  const form = useForm(SESSION_SETUP_FORM, {
    initialValues: { sportId: session.sportID ?? ownSportId ?? SportIds.soccer, isUsingHealthKit },
    destroyOnUnmount: true,
  });
  // This step stays mounted below the later ones. There, the set-up always counts as unsaved, since some of
  // the player's choices are not in the form.
  const isOnLaterStep = () => router.currentScene() !== SCENE;
  useUnsavedChanges(isOnLaterStep);
  const sportId = useFormValue(SESSION_SETUP_FORM, 'sportId') ?? SportIds.soccer;
  // Loads the choices for the next steps while the player is still on this one.
  useLoad(getChoicesOfSport, sportId);

  const [isTypeMissing, setIsTypeMissing] = useState(false);
  const choose = (chosen: ChosenType) => {
    setIsTypeMissing(false);
    Analytics.trackEvent(SCREEN, `SessionTypeChanged: ${chosen.sessionType}`);
    dispatch(SESSION_SETUP_TYPE_CHOSEN(chosen));
  };

  const goToNextStep = () => {
    Analytics.trackEvent(SCREEN, events.setupTypeContinuePressed);
    if (sportId !== ownSportId) {
      MixpanelInstance.track('Sport Changed', {
        'User ID': userId,
        'Selected Sport': mapSportNameToSportIdAndPositions(sportId, sports) ?? '',
        ScreenName: 'Session Setup Screen',
      });
    }
    if (sessionType === null) {
      setIsTypeMissing(true);
      return;
    }
    const isMatch = sessionType === game;
    trackSetupStep('Step 1', () => ({ SessionType: isMatch ? 'game' : 'training' }));
    router.open(isMatch ? 'sessionSetupMeta' : 'sessionSetupTrainingTimes');
  };

  const isManaged = isStrvSubAccount(userType);
  return (
    <>
      <View style={styles.fields}>
        <KeyboardAwareContainer scrollEnabled contentContainerStyle={styles.content}>
          {!isManaged && (
            <View
              style={isBenchmark && styles.dimmed}
              pointerEvents={isBenchmark ? 'none' : 'auto'}
              aria-hidden={isBenchmark}
            >
              <Field form={form} name="sportId">
                {({ input }) => <SportRow value={sportId} onChange={input.onChange} />}
              </Field>
            </View>
          )}
          <View>
            <BodyText style={styles.heading} isHeading>
              {translate('sessionSetupTypeScreen.What type of session?')}
            </BodyText>
            <BodyText style={styles.text}>
              {translate(
                'sessionSetupTypeScreen.Choosing your session type will allow us to apply the proper metrics to your session',
              )}
            </BodyText>
          </View>
          {isTypeMissing && (
            <FieldErrorView style={styles.text}>
              {translate('sessionSetupTypeScreen.Please select a session type').toUpperCase()}
            </FieldErrorView>
          )}
          <TypeButtons
            sessionType={sessionType}
            isBenchmark={isBenchmark}
            offersBenchmark={!isManaged}
            onChoose={choose}
          />
          <HealthKitSection form={form} />
        </KeyboardAwareContainer>
      </View>
      <View style={styles.footer}>
        <MainButton primary onPress={goToNextStep}>
          {translate('common.Continue')}
        </MainButton>
      </View>
    </>
  );
};

/** Loads the session, since the first choices depend on what is known about it. */
const TypeStep = (props: SessionSetupProps) => {
  const { sessionId } = props;
  const dispatch = useAppDispatch();
  const session = useAppSelector(({ sessionSetup }) => sessionSetup.sessionDetails);
  const playerId = useAppSelector(({ userData }) => userData.playerId);
  const isEditExisting = useIsEditExisting();

  useOnMount(() => {
    dispatch(SESSION_SETUP_OPENED(props));
    trackSetupStep('Start');
    if (playerId !== null) {
      // The set-up ends with planning if these plans lack a match or a training.
      dispatch(getNextMatchDay(playerId));
    }
    // Discards days that were marked for planning but not saved with the session.
    return () => {
      dispatch(RESET_SESSION_DAYS());
    };
  });
  const load = useLoad(getSessionDetails, sessionId);

  const leave = () => {
    Analytics.trackEvent(SCREEN, 'Go Back Pressed', undefined, { screen: SCREEN, isEditExisting });
    router.pop();
  };

  return (
    <TrackedScreen name={SCENE}>
      <SafeAreaScreen testID={SCENE}>
        <SetupHeader screen={SCREEN} onBack={leave} />
        <Loaded load={load}>
          {() =>
            session &&
            (isEditExisting && session.isDamaged ? (
              <LoadFailedView
                onRetry={load.tryAgain}
                message={translate('sessionSetupTypeScreen.Some details could not be read')}
              />
            ) : (
              <TypeChoice session={session} />
            ))
          }
        </Loaded>
      </SafeAreaScreen>
    </TrackedScreen>
  );
};

/** The first step of a session's set-up: its sport, and whether it was a match, a training or a test. */
export const SessionSetupTypeScreen = (props: SessionSetupProps) => {
  const sessionId = Number(props.sessionId);
  return sessionId ? (
    <TypeStep key={sessionId} {...props} sessionId={sessionId} />
  ) : (
    <SafeAreaScreen testID={SCENE}>
      <SetupHeader screen={SCREEN} onBack={router.pop} />
      <FieldErrorView style={styles.text}>{translate('error.Error getting session Id')}</FieldErrorView>
    </SafeAreaScreen>
  );
};

const SIDE = scaleModerate(24);

const styles = StyleSheet.create({
  fields: { flex: 1 },
  content: { paddingHorizontal: SIDE, paddingBottom: SIDE, gap: scaleModerate(16) },
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  dimmed: { opacity: 0.3 },
  text: { textAlign: 'center', marginTop: scaleModerate(8) },
  type: { marginTop: scaleModerate(20) },
  footer: { paddingHorizontal: SIDE, paddingVertical: scaleModerate(12) },
});
