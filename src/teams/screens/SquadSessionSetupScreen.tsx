import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { FadeHideView, HalvornButton, PillButton, scaleModerate } from 'ui-components';
import { SessionTypes } from '@/calendar/SessionTypes';
import { showAlert } from '@/common/alerts/alertUtil';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import BodyText from '@/common/components/BodyText';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import DatePickerField from '@/common/fields/DatePickerField';
import LabelledInputField from '@/common/fields/LabelledInputField';
import { SCORE_VALIDATORS, ScoreField, ScoreFields } from '@/common/fields/ScoreFields';
import SetupPicker from '@/common/fields/SetupPicker';
import { Field } from '@/common/forms/Field';
import type { Form } from '@/common/forms/Form';
import { useFormValue } from '@/common/forms/formValues';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useForm, useFormStatus } from '@/common/forms/useForm';
import { notOnlyWhitespace, pickerHeader, required } from '@/common/forms/validators';
import { useUntilShown } from '@/common/screens/useUntilShown';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { HEADING_KEY } from '@/core/reference/pickerItems';
import { router } from '@/core/router/router';
import type { AppThunk } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { TeamPage } from '@/teams/components/TeamPage';
import {
  type SquadDay,
  setSquadSessionFilterDetails,
  validateFilter,
} from '@/teams/sessions/squadSessionFilter';
import {
  endsAfterStart,
  FULL_DAY,
  isFullDay,
  SQUAD_SESSION_SETUP_FORM,
  type SquadSessionFormValues,
  type SquadSessionValues,
  startsBeforeEnd,
} from '@/teams/sessions/squadSessionForm';

interface SquadSessionSetupProps extends SquadDay {
  isEdit: boolean;
  /** The session to edit. The server stores it as a filter, which selects some hours of the squad's day. */
  coachSessionFilterId?: number;
  initialValues: SquadSessionValues;
}

declare module '@/core/router/SceneProps' {
  interface SceneProps {
    squadSessionSetupScreen: SquadSessionSetupProps;
  }
}

type SetupForm = Form<typeof SQUAD_SESSION_SETUP_FORM>;

const TYPE_RULES = [pickerHeader];
const OPPONENT_RULES = [notOnlyWhitespace, required];
const START_RULES = [required, startsBeforeEnd];
const END_RULES = [required, endsAfterStart];
const FADE_MS = 100;

const track = (label: string) => Analytics.trackEvent(screens.SquadSessionSetupScreen, label);

const TypeField = ({ form }: { form: SetupForm }) => {
  const heading = translate('squadSessionSetupScreen.Session Type');
  const placeholder = translate('squadSessionSetupScreen.Select Session Type');
  return (
    <Field form={form} name="sessionType" validate={TYPE_RULES}>
      {(field) => (
        <SetupPicker
          {...field}
          heading={heading.toUpperCase()}
          textPlaceholder={heading}
          showLabelAsDisplayValue
          allowZeroAsValidValue
          labelAsError
          testID="squadSessionType"
        >
          {[
            { key: 'none', value: HEADING_KEY, label: placeholder },
            { key: 'training', value: SessionTypes.training, label: translate('common.Training') },
            { key: 'match', value: SessionTypes.game, label: translate('common.Match') },
          ]}
        </SetupPicker>
      )}
    </Field>
  );
};

const MatchFields = ({ form }: { form: SetupForm }) => {
  const opponentText = translate('common.Who did you play?');
  return (
    <>
      <Field form={form} name="opponentName" validate={OPPONENT_RULES}>
        {(field) => (
          <LabelledInputField
            {...field}
            label={opponentText.toUpperCase()}
            placeholder={opponentText}
            autoCapitalize="none"
            showCheck
            onFocus={() => track('Who Played Focus')}
            onBlur={() => track('Who Played Close')}
          />
        )}
      </Field>
      <ScoreFields>
        <Field form={form} name="ourGoals" validate={SCORE_VALIDATORS}>
          {(field) => <ScoreField {...field} />}
        </Field>
        <Field form={form} name="theirGoals" validate={SCORE_VALIDATORS}>
          {(field) => <ScoreField {...field} isOpponent />}
        </Field>
      </ScoreFields>
    </>
  );
};

const TimeFields = ({ form }: { form: SetupForm }) => {
  const times = [
    { name: 'filterStartTime', rules: START_RULES, text: translate('squadSessionSetupScreen.Start Time') },
    { name: 'filterEndTime', rules: END_RULES, text: translate('squadSessionSetupScreen.End Time') },
  ] as const;
  return times.map(({ name, rules, text }) => (
    <Field key={name} form={form} name={name} validate={rules}>
      {(field) => (
        <DatePickerField
          {...field}
          containerStyle={styles.half}
          mode="time"
          heading={text.toUpperCase()}
          placeholder={text}
          labelAsRequiredError
        />
      )}
    </Field>
  ));
};

/** Saves the filter if a session began within its hours. Resolves to an error message, if there is one. */
const saveSession =
  (
    { squadId, dayStartTimestamp, isEdit, coachSessionFilterId }: SquadSessionSetupProps,
    values: SquadSessionFormValues,
  ): AppThunk<Promise<string | undefined>> =>
  async (dispatch) => {
    const day = { squadId, dayStartTimestamp };
    const validity = await dispatch(validateFilter(day, values));
    if (validity === 'empty') {
      return translate('squadSessionSetupScreen.No sessions began within the selected time range');
    }
    const isSaved =
      validity === 'valid' &&
      (await dispatch(setSquadSessionFilterDetails(day, values, isEdit ? coachSessionFilterId : undefined)));
    return isSaved
      ? undefined
      : translate(
          isEdit
            ? 'squadSessionSetupScreen.Failed to update squad session'
            : 'squadSessionSetupScreen.Failed to create squad session',
        );
  };

/** Lets a coach enter which part of a squad's day was the session, and whether it was a match or a training. */
export const SquadSessionSetupScreen = (props: SquadSessionSetupProps) => {
  const { isEdit, initialValues } = props;
  const dispatch = useAppDispatch();
  const untilShown = useUntilShown();
  const fields = useRef<Pick<ScrollView, 'scrollToEnd'>>(null);
  // While this is true, the times that were entered in the form don't count.
  const [isFullDayChosen, setIsFullDayChosen] = useState(isFullDay(initialValues));

  const form = useForm(SQUAD_SESSION_SETUP_FORM, {
    initialValues,
    destroyOnUnmount: true,
    onSubmit: async (entered) => {
      const values = isFullDayChosen ? { ...entered, ...FULL_DAY } : entered;
      // `isDirty` notices only changes of the fields, not the choice of the full day.
      const isChanged = form.getStatus().isDirty || isFullDay(values) !== isFullDay(initialValues);
      if (isEdit && !isChanged) {
        router.pop();
        return;
      }
      if (!dispatch(ensureChangesAllowed())) {
        return;
      }
      const failure = await dispatch(saveSession(props, values));
      if (failure) {
        showAlert(
          translate(
            isEdit
              ? 'squadSessionSetupScreen.Edit Squad Session'
              : 'squadSessionSetupScreen.Create Squad Session',
          ),
          failure,
        );
        return;
      }
      await untilShown();
      router.popTo('sessionCards');
    },
  });
  const { isSubmitting } = useFormStatus(form);
  const isMatch = useFormValue(SQUAD_SESSION_SETUP_FORM, 'sessionType') === SessionTypes.game;

  return (
    <TeamPage
      scene="squadSessionSetupScreen"
      title={translate(isEdit ? 'squadSessionSetupScreen.Edit details' : 'common.Create new session')}
      isSaving={isSubmitting}
    >
      <KeyboardAwareContainer ref={fields} scrollEnabled contentContainerStyle={styles.fields}>
        <BodyText style={styles.introduction}>
          {translate(
            isEdit
              ? 'squadSessionSetupScreen.Change details of your session'
              : 'squadSessionSetupScreen.Enter the details of your new session',
          )}
        </BodyText>
        <TypeField form={form} />
        {isMatch && <MatchFields form={form} />}
        <View style={styles.toggle} role="radiogroup">
          <PillButton
            displayText={translate('common.Full day')}
            isSelected={isFullDayChosen}
            onPress={() => setIsFullDayChosen(true)}
          />
          <PillButton
            displayText={translate('squadSessionSetupScreen.Specify Time')}
            isSelected={!isFullDayChosen}
            onPress={() => setIsFullDayChosen(false)}
          />
        </View>
        {!isFullDayChosen && (
          // On a small phone, the fields appear below the visible part of the form.
          <View onLayout={() => fields.current?.scrollToEnd()}>
            <FadeHideView isVisible duration={FADE_MS} style={styles.pair}>
              <TimeFields form={form} />
            </FadeHideView>
          </View>
        )}
        <SubmitButton form={form}>
          {translate(isEdit ? 'common.Save Changes' : 'squadSessionSetupScreen.Create Session')}
        </SubmitButton>
        <HalvornButton textStyle={styles.cancel} disabled={isSubmitting} onPress={router.pop}>
          {translate('common.Cancel').toUpperCase()}
        </HalvornButton>
      </KeyboardAwareContainer>
    </TeamPage>
  );
};

const styles = StyleSheet.create({
  fields: { padding: scaleModerate(24), gap: scaleModerate(24) },
  introduction: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, textAlign: 'center' },
  pair: { flexDirection: 'row', gap: scaleModerate(24) },
  half: { flex: 1 },
  toggle: { flexDirection: 'row', justifyContent: 'center', gap: scaleModerate(16) },
  cancel: appTypography.MARK_PRO_DARK_THEME_BUTTON_BUTTON_2,
});
