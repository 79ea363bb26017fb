import { useEffect } from 'react';
import DatePickerField from '@/common/fields/DatePickerField';
import LabelledInputField from '@/common/fields/LabelledInputField';
import { Field } from '@/common/forms/Field';
import type { Form } from '@/common/forms/Form';
import { change } from '@/common/forms/formActions';
import { useFormValue } from '@/common/forms/formValues';
import { useForm } from '@/common/forms/useForm';
import { notOnlyWhitespace, required, requiredMessage } from '@/common/forms/validators';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { mapSportNameToSportIdAndPositions, SportIds } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { initialPosition, initialTrainingValues } from '@/sessions/setup/entries/initialValues';
import { MINUTE_MARK } from '@/sessions/setup/entries/sessionTimes';
import { trainingRules } from '@/sessions/setup/entries/timeRules';
import { PositionField } from '@/sessions/setup/fields/PositionField';
import { getChoicesOfSport } from '@/sessions/setup/loadSetup';
import { useIsEditExisting } from '@/sessions/setup/SetupHeader';
import type { SetupRecord } from '@/sessions/setup/SetupRecord';
import { SetupStep } from '@/sessions/setup/SetupStep';
import { isoDate, trackSetupStep } from '@/sessions/setup/setupAnalytics';
import { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';
import { useFocusEvents } from '@/sessions/setup/useFocusEvents';

const SCREEN = screens.SessionSetupTrainingTimesScreen;
const NAME_RULES = [notOnlyWhitespace, required];
const ALWAYS_INVALID = [requiredMessage];
const UNTOUCHED = { trainingStartTimeFocus: false, trainingDurationFocus: false };

const track = (label: string) => Analytics.trackEvent(SCREEN, label);

/**
 * The sport of the training, and the position that is selected at first. In their own sport, players keep the position
 * from their profile. In another sport, the step asks for a position.
 */
const useSport = (session: SetupRecord, isEditExisting: boolean) => {
  const dispatch = useAppDispatch();
  const profile = useAppSelector((state) => state.profile.profileData);
  const sportId = useFormValue(SESSION_SETUP_FORM, 'sportId') ?? SportIds.soccer;
  const positions = useAppSelector(selectSubPositionsOf(sportId));
  const positionsLoad = useLoad(getChoicesOfSport, sportId);
  const position = initialPosition(session, { isMatch: false, isEditExisting, sportId, positions, profile });
  const isOwnSport = profile?.sportID === sportId;
  useEffect(() => {
    // Replaces a position that was chosen for a match or another sport.
    if (isOwnSport) dispatch(change(SESSION_SETUP_FORM, 'subPositionId', position));
  }, [dispatch, isOwnSport, position]);
  return { sportId, isOwnSport, position, positions, positionsLoad };
};

interface PositionQuestionProps extends ReturnType<typeof useSport> {
  form: Form<typeof SESSION_SETUP_FORM>;
}

/** Asks for a position. Until the positions have loaded, an invalid field keeps the player on this step. */
const PositionQuestion = ({ form, sportId, positions, positionsLoad }: PositionQuestionProps) =>
  positions ? (
    <PositionField form={form} sportId={sportId} positions={positions} />
  ) : (
    <Field form={form} name="subPositionId" validate={ALWAYS_INVALID}>
      {() => <Loaded load={positionsLoad}>{() => null}</Loaded>}
    </Field>
  );

const TrainingTimes = ({ session }: { session: SetupRecord }) => {
  const isBenchmark = useAppSelector(({ sessionSetup }) => sessionSetup.isBenchmark);
  const isEditExisting = useIsEditExisting();
  const sports = useAppSelector(({ position }) => position.sports);
  const ownSportId = useAppSelector(({ profile }) => profile.profileData?.sportID);
  const sport = useSport(session, isEditExisting);
  const { focusEvents, focusHandler } = useFocusEvents(SCREEN, UNTOUCHED);

  const form = useForm(SESSION_SETUP_FORM, {
    initialValues: {
      ...initialTrainingValues(session, isEditExisting),
      subPositionId: sport.position,
    },
    destroyOnUnmount: true,
    onSubmit: (values) => {
      trackSetupStep('Step 2', () => ({
        SessionTypes: isBenchmark ? 'benchmark' : 'training',
        SessionName: values.sessionName,
        PlayerPosition: values.subPositionId,
        SessionDurationInMinutes: values.trainingDuration,
        SessionTime: values.trainingStartTime,
        SessionDate: isoDate(session.sessionTimestampStart),
        'User default sport': mapSportNameToSportIdAndPositions(ownSportId ?? 0, sports),
        'User Selected sport': mapSportNameToSportIdAndPositions(sport.sportId, sports),
      }));
      track(events.setupTrainingTimesContinuePressed);
      router.open('sessionSetupPitchPositioner', { focusEvents });
    },
  });

  const rules = trainingRules(session);
  const nameLabel = translate('sessionSetupTrainingTimesScreen.Session name').toUpperCase();
  const startQuestion = translate('sessionSetupTrainingTimesScreen.What time did it start?');
  const durationQuestion = translate('common.How long was it?');

  return (
    <SetupStep
      scene="sessionSetupTrainingTimes"
      screen={SCREEN}
      currentStep={1}
      session={session}
      form={form}
      buttonText={translate('common.Continue')}
    >
      {!sport.isOwnSport && <PositionQuestion form={form} {...sport} />}
      {!isBenchmark && (
        <Field form={form} name="sessionName" validate={NAME_RULES}>
          {(field) => (
            <LabelledInputField
              {...field}
              label={nameLabel}
              labelRenderWhenValid
              labelAsError
              placeholder={nameLabel}
              autoCapitalize="none"
              returnKeyType="done"
              showCheck
              onFocus={() => track('Session Name Focus')}
              onBlur={() => track('Session Name Close')}
            />
          )}
        </Field>
      )}
      <Field form={form} name="trainingStartTime" validate={rules.trainingStartTime}>
        {(field) => (
          <DatePickerField
            {...field}
            mode="time"
            heading={startQuestion.toUpperCase()}
            placeholder={startQuestion}
            focusForAnalytics={focusHandler('trainingStartTimeFocus', 'Start Time Focus')}
          />
        )}
      </Field>
      <Field form={form} name="trainingDuration" validate={rules.trainingDuration}>
        {(field) => (
          <LabelledInputField
            {...field}
            label={durationQuestion.toUpperCase()}
            labelRenderWhenValid
            placeholder={durationQuestion}
            append={MINUTE_MARK}
            inputMode="numeric"
            returnKeyType="done"
            showCheck
            onFocus={focusHandler('trainingDurationFocus', 'How Long Focus')}
            onBlur={() => track('How Long Close')}
          />
        )}
      </Field>
    </SetupStep>
  );
};

/** Asks when a training began, how long it was, and for its name. */
export const SessionSetupTrainingTimesScreen = () => {
  const session = useAppSelector(({ sessionSetup }) => sessionSetup.sessionDetails);
  return session && <TrainingTimes session={session} />;
};
