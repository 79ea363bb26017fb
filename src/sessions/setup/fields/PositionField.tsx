import { Field } from '@/common/forms/Field';
import type { Form } from '@/common/forms/Form';
import appTypography from '@/common/styles/appTypography';
import type { SubPosition } from '@/core/reference/Position';
import { isSoccerFromSportId } from '@/core/reference/sports';
import { useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { PositionPicker } from '@/profile/fields/PositionPicker';
import { positionRules } from '@/profile/fields/positionRules';
import type { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';

interface PositionFieldProps {
  form: Form<typeof SESSION_SETUP_FORM>;
  sportId: number;
  positions: readonly SubPosition[] | undefined;
}

/** The player's position in this session. The field is hidden for a sport without positions. */
export const PositionField = ({ form, sportId, positions = [] }: PositionFieldProps) => {
  const userType = useAppSelector(({ userData }) => userData.userType);

  if (positions.length === 0) {
    return null;
  }
  return (
    <Field form={form} name="subPositionId" validate={positionRules(positions)}>
      {(field) => (
        <PositionPicker
          {...field}
          heading={translate('common.Position').toUpperCase()}
          placeholder={translate('common.Position')}
          positions={positions}
          userType={userType}
          allowCoach={isSoccerFromSportId(sportId)}
          textStyle={appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3}
          testID="sessionSetupPositionPicker"
        />
      )}
    </Field>
  );
};
