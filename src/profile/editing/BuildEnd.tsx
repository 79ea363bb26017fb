import { StyleSheet, View } from 'react-native';
import { Icon, scaleByHeight } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import { Field } from '@/common/forms/Field';
import type { Form } from '@/common/forms/Form';
import { SubmitButton } from '@/common/forms/SubmitButton';
import { useFormStatus } from '@/common/forms/useForm';
import appTypography from '@/common/styles/appTypography';
import { translate } from '@/i18n/translate';
import { MarketingField } from './MarketingField';
import type { PROFILE_EDIT_FORM } from './profileForm';

interface BuildEndProps {
  form: Form<typeof PROFILE_EDIT_FORM>;
  /** Shown only while all answers are valid. */
  title: string;
}

/** The last page of the profile's form. Saves the profile once all answers are valid. */
export const BuildEnd = ({ form, title }: BuildEndProps) => {
  const { isValid } = useFormStatus(form);
  return (
    <View style={styles.column}>
      <Icon name={isValid ? 'icon24PxCheckmark' : 'icon24PxCross'} size={scaleByHeight(40)} />
      {isValid && (
        <BodyText style={styles.title} isHeading>
          {title}
        </BodyText>
      )}
      <BodyText style={styles.text}>
        {translate(
          isValid
            ? 'profileBuildEditScreen.Your profile will help personalize the Halvorn One experience for you'
            : 'profileBuildEditScreen.Please confirm you filled in all the information correctly',
        )}
      </BodyText>
      {isValid && (
        <Field form={form} name="optedInMarketing">
          {(props) => (
            <MarketingField
              {...props}
              displayText={translate(
                'profileBuildEditScreen.I would like to receive product updates and special offers from Halvorn One',
              )}
              testID="profileBuildMarketingCheckbox"
            />
          )}
        </Field>
      )}
      <View style={styles.button}>
        <SubmitButton form={form} buttonTestID="profileBuildCompleteButton">
          {translate('common.Continue')}
        </SubmitButton>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: scaleByHeight(16) },
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, textAlign: 'center' },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
