import { StyleSheet, View } from 'react-native';
import { PillButton, scaleModerate } from 'ui-components';
import BoxInputField from '@/common/fields/BoxInputField';
import DatePickerField from '@/common/fields/DatePickerField';
import { Field } from '@/common/forms/Field';
import type { Form } from '@/common/forms/Form';
import type { Validator } from '@/common/forms/Validator';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { BIRTH_DATE_FORMAT } from '@/profile/birthDate';
import { GenderForm } from '@/profile/fields/GenderForm';
import { OwnPositions } from '@/profile/fields/OwnPositions';
import { PositionPicker } from '@/profile/fields/PositionPicker';
import type { BuildPage } from './buildPages';
import { endOfYear, type PROFILE_EDIT_FORM, weightUnit } from './profileForm';

interface ControlProps {
  form: Form<typeof PROFILE_EDIT_FORM>;
  rules: readonly Validator[];
}

interface UnitProps {
  /** The unit in which the player enters their weight: pounds, or else kilograms. */
  isInPounds: boolean;
  onUnitChange: (isInPounds: boolean) => void;
}

const UNITS = [
  { isPounds: false, testID: 'profileBuildKgButton' },
  { isPounds: true, testID: 'profileBuildLbsButton' },
] as const;

const WeightControl = ({ form, rules, isInPounds, onUnitChange }: ControlProps & UnitProps) => (
  <>
    <Field form={form} name="weight" validate={rules}>
      {(props) => (
        <BoxInputField
          {...props}
          placeholder={translate(
            isInPounds ? 'profileBuildEditScreen.Pounds' : 'profileBuildEditScreen.Kilograms',
          )}
          append={weightUnit(isInPounds)}
          inputMode="decimal"
          returnKeyType="done"
          showCheck
          boxInputTestID="profileBuildWeightInput"
        />
      )}
    </Field>
    <View role="radiogroup" style={styles.units}>
      {UNITS.map(({ isPounds, testID }) => (
        <PillButton
          key={testID}
          displayText={weightUnit(isPounds).toUpperCase()}
          isSelected={isPounds === isInPounds}
          onPress={() => onUnitChange(isPounds)}
          testID={testID}
        />
      ))}
    </View>
  </>
);

const PositionControl = ({ form, rules }: ControlProps) => {
  const isSoccer = useAppSelector(({ profile }) => profile.profileData?.isSoccer);
  const userType = useAppSelector(({ userData }) => userData.userType);
  return (
    <OwnPositions>
      {(positions) => (
        <Field form={form} name="subPositionId" validate={rules}>
          {(props) => (
            <PositionPicker
              {...props}
              placeholder={translate('common.Select your position')}
              positions={positions}
              userType={userType}
              allowCoach={isSoccer}
              isBuildProfile
              containerStyle={styles.box}
              textStyle={styles.position}
              testID="sportPositionPicker"
            />
          )}
        </Field>
      )}
    </OwnPositions>
  );
};

interface BuildControlProps extends UnitProps {
  page: BuildPage;
  form: Form<typeof PROFILE_EDIT_FORM>;
}

/** The field in which a new player answers a page's question while building their profile. */
export const BuildControl = ({
  page: { field, rules },
  form,
  isInPounds,
  onUnitChange,
}: BuildControlProps) => {
  switch (field) {
    case 'displayName':
      return (
        <Field form={form} name={field} validate={rules}>
          {(props) => (
            <BoxInputField
              {...props}
              placeholder={translate('profileBuildEditScreen.Type your first and last name')}
              autoCapitalize="words"
              returnKeyType="done"
              showCheck
              cleanSpaceBefore
              boxInputTestID="profileBuildNameInput"
            />
          )}
        </Field>
      );
    case 'dob':
      return (
        <Field form={form} name={field} validate={rules}>
          {(props) => (
            <DatePickerField
              {...props}
              placeholder={translate('common.When were you born?')}
              dateFormat={BIRTH_DATE_FORMAT}
              maxDate={endOfYear()}
              center
              labelAsError
              accessibilityLabel={translate('common.Date of Birth')}
              testID="profileBuildDatePicker"
            />
          )}
        </Field>
      );
    case 'weight':
      return <WeightControl form={form} rules={rules} isInPounds={isInPounds} onUnitChange={onUnitChange} />;
    case 'genderID':
      return (
        <Field form={form} name={field} validate={rules}>
          {(props) => <GenderForm {...props} />}
        </Field>
      );
    case 'subPositionId':
      return <PositionControl form={form} rules={rules} />;
    default:
      return null;
  }
};

const styles = StyleSheet.create({
  units: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: scaleModerate(16),
    marginTop: scaleModerate(24),
  },
  box: {
    justifyContent: 'center',
    minHeight: scaleModerate(50),
    paddingHorizontal: scaleModerate(10),
    borderRadius: 3,
    backgroundColor: `${appColors.PRIMARY_HALVORN_WHITE}10`,
  },
  /** Fills the box, so that a tap anywhere in it opens the list. */
  position: {
    ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_1,
    textAlign: 'center',
    paddingVertical: scaleModerate(14),
  },
});
