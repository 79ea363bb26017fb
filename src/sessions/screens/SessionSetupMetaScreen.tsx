import LabelledInputField from '@/common/fields/LabelledInputField';
import { SCORE_VALIDATORS, ScoreField, ScoreFields } from '@/common/fields/ScoreFields';
import SetupPicker from '@/common/fields/SetupPicker';
import { Field } from '@/common/forms/Field';
import { useFormValue } from '@/common/forms/formValues';
import { useForm } from '@/common/forms/useForm';
import { notOnlyWhitespace, pickerHeader, required } from '@/common/forms/validators';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import { useOnMount } from '@/common/useOnMount';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { GameFormatTypes, getGameFormatPickerItems } from '@/core/reference/gameFormats';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { isSoccerFromSportId, SportIds } from '@/core/reference/sports';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { isStrvSubAccount } from '@/core/userTypes';
import { translate } from '@/i18n/translate';
import { initialMatchValues, initialPosition } from '@/sessions/setup/entries/initialValues';
import { PositionField } from '@/sessions/setup/fields/PositionField';
import { getChoicesOfSport } from '@/sessions/setup/loadSetup';
import { RunvikSteps } from '@/sessions/setup/RunvikSteps';
import { closeSessionSetup, SetupHeader, useIsEditExisting } from '@/sessions/setup/SetupHeader';
import type { SetupRecord } from '@/sessions/setup/SetupRecord';
import { SetupStep } from '@/sessions/setup/SetupStep';
import { isoDate, trackSetupStep } from '@/sessions/setup/setupAnalytics';
import { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';

const SCENE = 'sessionSetupMeta';
const SCREEN = screens.SessionSetupMetaScreen;

const FORMAT_RULES = [required, pickerHeader];
const OPPONENT_RULES = [notOnlyWhitespace, required];

const track = (label: string) => Analytics.trackEvent(SCREEN, label);

interface GameDetailsProps {
  session: SetupRecord;
  sportId: number;
  asksForFormat: boolean;
}

const GameDetails = ({ session, sportId, asksForFormat }: GameDetailsProps) => {
  const isEditExisting = useIsEditExisting();
  const profile = useAppSelector((state) => state.profile.profileData);
  const positions = useAppSelector(selectSubPositionsOf(sportId));
  const gameFormats = useAppSelector(({ sessionSetup }) => sessionSetup.gameFormats);
  // Analytics expects this event when the step opens, and again after each change of the format.
  useOnMount(() => {
    track(events.gameFormatEdited);
  });

  const context = { isMatch: true, isEditExisting, sportId, positions, profile };
  const form = useForm(SESSION_SETUP_FORM, {
    initialValues: {
      ...initialMatchValues(session, isEditExisting),
      // A managed team always plays in the same format, whatever the planned match says.
      ...(!asksForFormat && { gameFormatId: GameFormatTypes.ELEVEN_A_SIDE }),
      subPositionId: initialPosition(session, context),
    },
    destroyOnUnmount: true,
    onSubmit: ({ subPositionId, gameFormatId }) => {
      trackSetupStep('Step 2', () => ({
        SessionTypes: 'game',
        PlayerPosition: subPositionId,
        GameFormat: gameFormatId,
        SessionDate: isoDate(session.sessionTimestampStart),
      }));
      track(events.setupMetaContinuePressed);
      router.open('sessionSetupFirstHalf');
    },
  });

  const formatQuestion = translate('sessionSetupMetaScreen.What type of game?');
  const opponentQuestion = translate('common.Who did you play?');

  return (
    <SetupStep
      scene={SCENE}
      screen={SCREEN}
      currentStep={1}
      session={session}
      form={form}
      buttonText={translate('common.Confirm')}
    >
      {asksForFormat && (
        <Field form={form} name="gameFormatId" validate={FORMAT_RULES}>
          {(field) => (
            <SetupPicker
              {...field}
              heading={formatQuestion.toUpperCase()}
              textPlaceholder={formatQuestion}
              showLabelAsDisplayValue
              labelAsError
              onValueChanged={() => track(events.gameFormatEdited)}
              testID="sessionSetupGameFormatPicker"
            >
              {getGameFormatPickerItems(gameFormats) ?? []}
            </SetupPicker>
          )}
        </Field>
      )}
      <PositionField form={form} sportId={sportId} positions={positions} />
      <Field form={form} name="opponentName" validate={OPPONENT_RULES}>
        {(field) => (
          <LabelledInputField
            {...field}
            label={opponentQuestion.toUpperCase()}
            labelRenderWhenValid
            labelAsError
            placeholder={opponentQuestion}
            autoCapitalize="none"
            returnKeyType="done"
            showCheck
            onFocus={() => track('Who Played Focus')}
            onBlur={() => track('Who Played Close')}
          />
        )}
      </Field>
      <ScoreFields>
        <Field form={form} name="youScore" validate={SCORE_VALIDATORS}>
          {(field) => (
            <ScoreField
              {...field}
              onFocus={() => track('Your Score Focus')}
              onBlur={() => track('Your Score Close')}
            />
          )}
        </Field>
        <Field form={form} name="opponentScore" validate={SCORE_VALIDATORS}>
          {(field) => (
            <ScoreField
              {...field}
              isOpponent
              onFocus={() => track('Their Score Focus')}
              onBlur={() => track('Their Score Close')}
            />
          )}
        </Field>
      </ScoreFields>
    </SetupStep>
  );
};

/** Asks for a match's opponent, score and the player's position. */
export const SessionSetupMetaScreen = () => {
  const session = useAppSelector(({ sessionSetup }) => sessionSetup.sessionDetails);
  const userType = useAppSelector(({ userData }) => userData.userType);
  const sportId = useFormValue(SESSION_SETUP_FORM, 'sportId') ?? SportIds.soccer;
  const isEditExisting = useIsEditExisting();
  const load = useLoad(getChoicesOfSport, sportId);
  const asksForFormat = isSoccerFromSportId(sportId) && !isStrvSubAccount(userType);
  const hasChoices = useAppSelector(
    (state) =>
      selectSubPositionsOf(sportId)(state) !== undefined &&
      (!asksForFormat || state.sessionSetup.gameFormats.length > 0),
  );
  if (!session) {
    return null;
  }
  return hasChoices ? (
    <GameDetails session={session} sportId={sportId} asksForFormat={asksForFormat} />
  ) : (
    <SafeAreaScreen testID={SCENE}>
      <SetupHeader screen={SCREEN} />
      <Loaded load={load}>{() => null}</Loaded>
      <RunvikSteps currentStep={1} onClose={() => closeSessionSetup(SCREEN, isEditExisting)} />
    </SafeAreaScreen>
  );
};
