import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import DatePickerField from '@/common/fields/DatePickerField';
import LabelledInputField from '@/common/fields/LabelledInputField';
import { Field } from '@/common/forms/Field';
import { useFormValue } from '@/common/forms/formValues';
import { useForm } from '@/common/forms/useForm';
import appTypography from '@/common/styles/appTypography';
import Analytics from '@/core/analytics/Analytics';
import { events } from '@/core/analytics/events';
import { screens } from '@/core/analytics/screens';
import { router } from '@/core/router/router';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { initialHalfValues } from '@/sessions/setup/entries/initialValues';
import { MINUTE_MARK } from '@/sessions/setup/entries/sessionTimes';
import { matchRules } from '@/sessions/setup/entries/timeRules';
import { ToggleField } from '@/sessions/setup/fields/ToggleField';
import { useIsEditExisting } from '@/sessions/setup/SetupHeader';
import type { SetupRecord } from '@/sessions/setup/SetupRecord';
import { SetupStep } from '@/sessions/setup/SetupStep';
import { isoDate, minutesOfHalves, trackSetupStep } from '@/sessions/setup/setupAnalytics';
import { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';
import { useFocusEvents } from '@/sessions/setup/useFocusEvents';

const SCREEN = screens.SessionSetupFirstHalfScreen;

const UNTOUCHED = {
  firstHalfStartTimeFocus: false,
  firstHalfDurationFocus: false,
  secondHalfStartTimeFocus: false,
  secondHalfDurationFocus: false,
};

const Half = ({ heading, children }: { heading: string; children: ReactNode }) => (
  <View>
    <BodyText style={styles.heading} isHeading>
      {heading.toUpperCase()}
    </BodyText>
    <View style={styles.half}>{children}</View>
  </View>
);

const MatchHalves = ({ session }: { session: SetupRecord }) => {
  const isEditExisting = useIsEditExisting();
  const { focusEvents, focusHandler } = useFocusEvents(SCREEN, UNTOUCHED);
  const firstHalfStartTime = useFormValue(SESSION_SETUP_FORM, 'firstHalfStartTime');
  const firstHalfDuration = useFormValue(SESSION_SETUP_FORM, 'firstHalfDuration');

  const form = useForm(SESSION_SETUP_FORM, {
    initialValues: initialHalfValues(session, isEditExisting, { firstHalfStartTime, firstHalfDuration }),
    destroyOnUnmount: true,
    onSubmit: (values) => {
      trackSetupStep('Step 2', () => ({
        SessionTypes: 'game',
        PlayerPosition: values.subPositionId,
        GameFormat: values.gameFormatId,
        SessionDate: isoDate(session.sessionTimestampStart),
        SessionDurationInMinutes: minutesOfHalves(values),
        SessionTime: values.firstHalfStartTime,
      }));
      Analytics.trackEvent(SCREEN, events.setupTimesContinuePressed);
      router.open('sessionSetupPitchPositioner', { focusEvents });
    },
  });

  const rules = matchRules(session);
  const kickOff = translate('sessionSetupFirstHalfScreen.Kick off');
  const duration = {
    placeholder: translate('common.Duration'),
    append: MINUTE_MARK,
    inputMode: 'numeric',
    returnKeyType: 'done',
    showCheck: true,
    containerStyle: styles.field,
  } as const;

  return (
    <SetupStep
      scene="sessionSetupFirstHalf"
      screen={SCREEN}
      currentStep={2}
      session={session}
      form={form}
      buttonText={translate('common.Continue')}
    >
      <Half heading={translate('common.First Half')}>
        <Field form={form} name="firstHalfStartTime" validate={rules.firstHalfStartTime}>
          {(field) => (
            <DatePickerField
              {...field}
              mode="time"
              heading={translate('sessionSetupFirstHalfScreen.When was kick off?').toUpperCase()}
              placeholder={kickOff}
              focusForAnalytics={focusHandler('firstHalfStartTimeFocus', 'First Half Start Time Focus')}
              containerStyle={styles.field}
            />
          )}
        </Field>
        <Field form={form} name="firstHalfDuration" validate={rules.firstHalfDuration}>
          {(field) => (
            <LabelledInputField
              {...field}
              {...duration}
              label={translate('sessionSetupFirstHalfScreen.1st half duration').toUpperCase()}
              labelRenderWhenValid
              labelAsRequiredError
              onFocus={focusHandler('firstHalfDurationFocus', 'First Half Duration Focus')}
            />
          )}
        </Field>
      </Half>
      <Half heading={translate('common.Second Half')}>
        <Field form={form} name="secondHalfStartTime" validate={rules.secondHalfStartTime}>
          {(field) => (
            <DatePickerField
              {...field}
              mode="time"
              heading={kickOff.toUpperCase()}
              placeholder={kickOff}
              labelAsRequiredError
              focusForAnalytics={focusHandler('secondHalfStartTimeFocus', 'Second Half Start Time Focus')}
              containerStyle={styles.field}
            />
          )}
        </Field>
        <Field form={form} name="secondHalfDuration" validate={rules.secondHalfDuration}>
          {(field) => (
            <LabelledInputField
              {...field}
              {...duration}
              label={translate('sessionSetupFirstHalfScreen.2nd half duration').toUpperCase()}
              labelRenderWhenValid
              labelAsError
              onFocus={focusHandler('secondHalfDurationFocus', 'Second Half Duration Focus')}
            />
          )}
        </Field>
      </Half>
      <Field form={form} name="isUsingGameActivity">
        {(field) => (
          <ToggleField
            {...field}
            headingText={translate('sessionSetupFirstHalfScreen.Match data only').toUpperCase()}
            onText={translate(
              'sessionSetupFirstHalfScreen.Only session data inside of the match times will be included for this session',
            )}
            offText={translate(
              'sessionSetupFirstHalfScreen.All data included in your session performance, including data outside the match times',
            )}
          />
        )}
      </Field>
    </SetupStep>
  );
};

/** Asks when the halves of a match began, and how long they were. */
export const SessionSetupFirstHalfScreen = () => {
  const session = useAppSelector(({ sessionSetup }) => sessionSetup.sessionDetails);
  return session && <MatchHalves session={session} />;
};

const styles = StyleSheet.create({
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, marginBottom: scaleModerate(12) },
  half: { flexDirection: 'row', gap: scaleModerate(24) },
  field: { flex: 1 },
});
