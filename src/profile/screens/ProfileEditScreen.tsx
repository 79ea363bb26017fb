import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { saveAndShowSuccess } from '@/common/alerts/saveAndShowSuccess';
import KeyboardAwareContainer from '@/common/components/KeyboardAwareContainer';
import DatePickerField from '@/common/fields/DatePickerField';
import LabelledInputField from '@/common/fields/LabelledInputField';
import { Field } from '@/common/forms/Field';
import type { FormValues } from '@/common/forms/Forms';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useForm, useFormStatus } from '@/common/forms/useForm';
import { required } from '@/common/forms/validators';
import { Loaded } from '@/common/loading/Loaded';
import { useLoad } from '@/common/loading/useLoad';
import { TitledScreen } from '@/common/screens/TitledScreen';
import appTypography from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import Analytics, { AnalyticsEvent } from '@/core/analytics/Analytics';
import { AnalyticsEventNames } from '@/core/analytics/AnalyticsEventNames';
import { round } from '@/core/figures';
import type { SubPosition } from '@/core/reference/Position';
import { selectSubPositionsOf } from '@/core/reference/positionSlice';
import { mayBelongToSport } from '@/core/reference/positions';
import { SportIds } from '@/core/reference/sports';
import { kilogramsToPounds } from '@/core/reference/weight';
import { router } from '@/core/router/router';
import { useUnsavedChanges } from '@/core/router/unsaved';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { formatNumber } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { BIRTH_DATE_FORMAT, birthDateText } from '@/profile/birthDate';
import {
  birthDateRules,
  endOfYear,
  nameRules,
  PROFILE_EDIT_FORM,
  typedKilograms,
  weightRules,
  weightUnit,
} from '@/profile/editing/profileForm';
import { saveEdits } from '@/profile/editing/saveEdits';
import { GenderForm } from '@/profile/fields/GenderForm';
import { OwnPositions } from '@/profile/fields/OwnPositions';
import { PositionPicker } from '@/profile/fields/PositionPicker';
import { positionRules } from '@/profile/fields/positionRules';
import { getDigitalAgeConsent, getProfile } from '@/profile/loadProfile';
import type { ProfileRecord } from '@/profile/profileSlice';

const pictureSource = (picture: string | null) => (picture === null ? null : { uri: picture });

const genderRules = [required];

/** The weight in the player's unit. The field accepts at most two decimals. */
const shownWeight = ({ weight, isImperialWeight }: ProfileRecord) =>
  weight === undefined
    ? undefined
    : formatNumber(isImperialWeight ? kilogramsToPounds(weight) : round(weight, 2));

type EditedValues = FormValues<typeof PROFILE_EDIT_FORM>;

const initialValuesOf = (profile: ProfileRecord): EditedValues => ({
  genderID: profile.genderID,
  displayName: profile.displayName,
  dob: profile.dateOfBirth === undefined ? undefined : birthDateText(profile.dateOfBirth),
  subPositionId: profile.subPositionID,
  weight: shownWeight(profile),
});

/** The weight in kilograms. An unchanged one is sent back as it was loaded, because pounds are shown rounded. */
const savedWeight = (profile: ProfileRecord, weight = '') =>
  weight === shownWeight(profile) ? profile.weight : typedKilograms(weight, profile.isImperialWeight);

const changesOf = (
  { weight, subPositionId, ...values }: EditedValues,
  profile: ProfileRecord,
  positions: readonly SubPosition[] | undefined,
) => ({
  ...values,
  // A position of the player's former sport is not sent. The form can still contain one: if the new sport has
  // no positions, there is no field to change it.
  subPositionId: mayBelongToSport(positions, subPositionId) ? subPositionId : undefined,
  weight: savedWeight(profile, weight),
});

const ProfileFields = ({ profile, playerId }: { profile: ProfileRecord; playerId: number }) => {
  const dispatch = useAppDispatch();
  const avatar = useAppSelector((state) => state.profile.avatar);
  const consentAge = useAppSelector((state) => state.profile.digitalAgeConsent);
  const userType = useAppSelector(({ userData }) => userData.userType);
  const sportPositions = useAppSelector(selectSubPositionsOf(profile.sportID ?? SportIds.soccer));
  /** Null when the picture was removed, undefined when it was not changed. */
  const [picture, setPicture] = useState<string | null>();
  useUnsavedChanges(() => picture !== undefined);
  useOnMount(() => {
    dispatch(getDigitalAgeConsent());
  });

  const initialValues = initialValuesOf(profile);
  const form = useForm(PROFILE_EDIT_FORM, {
    initialValues,
    destroyOnUnmount: true,
    onSubmit: async (values) => {
      Analytics.trackEvent(
        'ProfileEditScreen',
        'Save Profile Pressed',
        new AnalyticsEvent(AnalyticsEventNames.profileSave),
      );
      const { isDirty } = form.getStatus();
      if (!isDirty && picture === undefined) {
        router.pop();
        return;
      }
      const changes = isDirty ? changesOf(values, profile, sportPositions) : undefined;
      await dispatch(
        saveAndShowSuccess(saveEdits(playerId, { changes, picture }), () =>
          router.open('profileEditSuccessScreen'),
        ),
      );
    },
  });

  const { isSubmitting } = useFormStatus(form);
  const isInPounds = profile.isImperialWeight;

  return (
    <KeyboardAwareContainer
      isAtBottom
      scrollEnabled
      contentContainerStyle={styles.content}
      extraScrollHeight={30}
    >
      <View pointerEvents={isSubmitting ? 'none' : 'auto'}>
        <ProfileImage
          image={picture === undefined ? avatar : pictureSource(picture)}
          allowEdit
          showPlus
          onImageChanged={setPicture}
        />
      </View>
      <Field form={form} name="genderID" validate={genderRules}>
        {(field) => <GenderForm {...field} />}
      </Field>
      <Field form={form} name="displayName" validate={nameRules}>
        {(field) => (
          <LabelledInputField
            {...field}
            label={translate('common.Full name').toUpperCase()}
            labelRenderWhenValid
            placeholder={translate('profileEditScreen.What is your name?')}
            autoCapitalize="words"
            returnKeyType="done"
            showCheck
            testID="profileEditScreenNameInput"
          />
        )}
      </Field>
      <Field form={form} name="dob" validate={birthDateRules(consentAge, initialValues.dob)}>
        {(field) => (
          <DatePickerField
            {...field}
            heading={translate('common.Date of Birth').toUpperCase()}
            placeholder={translate('common.When were you born?')}
            dateFormat={BIRTH_DATE_FORMAT}
            maxDate={endOfYear()}
            testID="profileEditScreenDatePicker"
          />
        )}
      </Field>
      <OwnPositions heading={translate('common.Position').toUpperCase()}>
        {(positions) => (
          <Field form={form} name="subPositionId" validate={positionRules(positions)}>
            {(field) => (
              <PositionPicker
                {...field}
                heading={translate('common.Position').toUpperCase()}
                labelAsError
                placeholder={translate('common.Position')}
                positions={positions}
                userType={userType}
                allowCoach={profile.isSoccer}
                textStyle={styles.position}
                testID="profileEditScreenPositionPicker"
              />
            )}
          </Field>
        )}
      </OwnPositions>
      <Field form={form} name="weight" validate={weightRules(isInPounds)}>
        {(field) => (
          <LabelledInputField
            {...field}
            label={translate('common.Weight').toUpperCase()}
            labelAsRequiredError
            placeholder={translate("profileEditScreen.What's your weight?")}
            append={weightUnit(isInPounds)}
            inputMode="decimal"
            returnKeyType="done"
            showCheck
            testID="profileEditScreenWeightInput"
          />
        )}
      </Field>
      <SubmitButton form={form} buttonTestID="profileEditScreenSaveButton">
        {translate('common.Save')}
      </SubmitButton>
    </KeyboardAwareContainer>
  );
};

/** Lets the player change their picture, name, birth date, position and weight. */
export const ProfileEditScreen = () => {
  const profile = useAppSelector(({ profile: { profileData } }) => profileData);
  const playerId = useAppSelector(({ userData }) => userData.playerId) ?? 0;
  const load = useLoad(getProfile, playerId);
  return (
    <TitledScreen
      scene="profileEditScreen"
      title={translate('profileEditScreen.Edit profile')}
      backLabel="profileEditScreenBackButton"
    >
      <View style={styles.page}>
        <Loaded load={load} hasContent={profile !== null}>
          {() => profile && <ProfileFields profile={profile} playerId={playerId} />}
        </Loaded>
      </View>
    </TitledScreen>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: scaleModerate(24), gap: scaleModerate(24) },
  /** Makes the picker as high as the other fields, and as easy to tap. */
  position: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    paddingVertical: scaleModerate(8),
  },
});
