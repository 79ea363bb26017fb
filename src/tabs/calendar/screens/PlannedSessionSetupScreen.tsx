import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import type { PlannedSession } from '@/calendar/DayCards';
import { saveAndShowSuccess } from '@/common/alerts/saveAndShowSuccess';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import { LoaderLayer } from '@/common/components/LoaderLayer';
import DatePickerField from '@/common/fields/DatePickerField';
import LabelledInputField from '@/common/fields/LabelledInputField';
import SetupPicker from '@/common/fields/SetupPicker';
import { Field } from '@/common/forms/Field';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useForm, useFormStatus } from '@/common/forms/useForm';
import { notOnlyWhitespace, pickerHeader, required } from '@/common/forms/validators';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { TitledScreen } from '@/common/screens/TitledScreen';
import Analytics from '@/core/analytics/Analytics';
import { screens } from '@/core/analytics/screens';
import { getGameFormatPickerItems } from '@/core/reference/gameFormats';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { formatDateFromUnix } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import {
  getMatchChoices,
  selectAsksForFormat,
  selectHasMatchChoices,
} from '@/tabs/calendar/plannedMatch/matchChoices';
import { initialValuesOf, PLANNED_SESSION_SETUP_FORM } from '@/tabs/calendar/plannedMatch/plannedMatchForm';
import { savePlannedSessionDetails } from '@/tabs/calendar/plannedMatch/savePlannedSessionDetails';

const SCENE = 'plannedSessionSetup';

const FORMAT_RULES = [required, pickerHeader];
const OPPONENT_RULES = [notOnlyWhitespace, required];
const KICK_OFF_RULES = [required];
const MAX_NAME_LENGTH = 45;

const track = (label: string) => Analytics.trackEvent(screens.PlannedSessionSetupScreen, label);

const MatchFields = ({ plannedSession }: { plannedSession: PlannedSession }) => {
  const dispatch = useAppDispatch();
  const asksForFormat = useAppSelector(selectAsksForFormat);
  const gameFormats = useAppSelector(({ sessionSetup }) => sessionSetup.gameFormats);

  const form = useForm(PLANNED_SESSION_SETUP_FORM, {
    initialValues: initialValuesOf(plannedSession, asksForFormat),
    destroyOnUnmount: true,
    onSubmit: async (values) => {
      track('Save PlannedSession details pressed');
      if (!form.getStatus().isDirty) {
        router.pop();
        return;
      }
      await dispatch(saveAndShowSuccess(savePlannedSessionDetails(plannedSession, values), router.pop));
    },
  });
  const { isSubmitting } = useFormStatus(form);

  const formatText = translate('plannedSessionSetupScreen.Type of game').toUpperCase();
  const opponentText = translate('plannedSessionSetupScreen.Opposing team name').toUpperCase();
  const kickOffText = translate('plannedSessionSetupScreen.Kick-off time').toUpperCase();

  return (
    <>
      <KeyboardAwareContainer scrollEnabled contentContainerStyle={styles.fields}>
        {asksForFormat && (
          <Field form={form} name="gameFormatId" validate={FORMAT_RULES}>
            {(field) => (
              <SetupPicker
                {...field}
                heading={formatText}
                textPlaceholder={formatText}
                showLabelAsDisplayValue
                labelAsError
                accessibilityLabel={formatText}
              >
                {getGameFormatPickerItems(gameFormats) ?? []}
              </SetupPicker>
            )}
          </Field>
        )}
        <Field form={form} name="opponentName" validate={OPPONENT_RULES}>
          {(field) => (
            <LabelledInputField
              {...field}
              label={opponentText}
              labelRenderWhenValid
              placeholder={opponentText}
              autoCapitalize="words"
              maxLength={MAX_NAME_LENGTH}
              returnKeyType="next"
              onFocus={() => track('Opponent Name focused')}
              onBlur={() => track('Opponent Name blurred')}
            />
          )}
        </Field>
        <Field form={form} name="kickOffTime" validate={KICK_OFF_RULES}>
          {(field) => (
            <DatePickerField {...field} mode="time" heading={kickOffText} placeholder={kickOffText} />
          )}
        </Field>
        <SubmitButton form={form}>{translate('common.Save')}</SubmitButton>
      </KeyboardAwareContainer>
      {isSubmitting && <LoaderLayer />}
    </>
  );
};

/** Edits a planned match: its opponent, format and kick-off time. */
export const PlannedSessionSetupScreen = ({ plannedSession }: { plannedSession: PlannedSession }) => {
  const playerId = useAppSelector(({ userData }) => userData.playerId) ?? 0;
  const load = useLoad(getMatchChoices, playerId);
  const hasChoices = useAppSelector(selectHasMatchChoices);
  return (
    <TitledScreen scene={SCENE} title={formatDateFromUnix(plannedSession.time, 'dddd, MMMM DD')}>
      <View style={styles.page}>
        <Loaded load={load} hasContent={hasChoices}>
          {() => <MatchFields plannedSession={plannedSession} />}
        </Loaded>
      </View>
    </TitledScreen>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  fields: { padding: scaleModerate(24), gap: scaleModerate(24) },
});
