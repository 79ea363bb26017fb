import { StyleSheet, View } from 'react-native';
import { Icon, scaleModerate, Touchable } from 'ui-components';
import { checkHealthKitStatus, initialiseHealthKit } from '@/auth/healthKit/healthKit';
import BodyText from '@/common/components/BodyText';
import { Field } from '@/common/forms/Field';
import type { Form } from '@/common/forms/Form';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useOnMount } from '@/common/useOnMount';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { isIOS } from '@/platform/device/os';
import type { SESSION_SETUP_FORM } from '@/sessions/setup/setupForm';
import { ToggleField } from './ToggleField';

interface HealthKitSectionProps {
  form: Form<typeof SESSION_SETUP_FORM>;
}

/** Offers to save the session in the iPhone's health app too. */
const HealthKitChoice = ({ form }: HealthKitSectionProps) => {
  const dispatch = useAppDispatch();
  const { canEnableHealthKit, isHealthKitAuthorized } = useAppSelector((state) => state.healthKitStatus);
  useOnMount(() => {
    dispatch(checkHealthKitStatus());
  });

  if (canEnableHealthKit) {
    return (
      <View>
        <BodyText style={styles.heading} isHeading>
          {translate('sessionSetupTypeScreen.HealthKit')}
        </BodyText>
        <Touchable style={styles.row} onPress={() => dispatch(initialiseHealthKit())}>
          <BodyText style={styles.title}>{translate('sessionSetupTypeScreen.Enable Health Kit')}</BodyText>
          <Icon name="icon24PxChevronRight" />
        </Touchable>
      </View>
    );
  }
  return isHealthKitAuthorized ? (
    <Field form={form} name="isUsingHealthKit">
      {(field) => (
        <ToggleField
          {...field}
          headingText={translate('sessionSetupTypeScreen.HealthKit')}
          onText={translate('sessionSetupTypeScreen.Enabled')}
          offText={translate('sessionSetupTypeScreen.Disabled')}
        />
      )}
    </Field>
  ) : (
    <View>
      <BodyText style={styles.heading} isHeading>
        {translate('sessionSetupTypeScreen.HealthKit')}
      </BodyText>
      <BodyText style={styles.caption}>
        {translate('healthKitEnableButton.HealthKit can be enabled in the HealthKit app')}
      </BodyText>
    </View>
  );
};

export const HealthKitSection = (props: HealthKitSectionProps) =>
  isIOS() ? (
    <View style={styles.section}>
      <HealthKitChoice {...props} />
    </View>
  ) : null;

const styles = StyleSheet.create({
  section: {
    paddingBottom: scaleModerate(8),
    borderBottomWidth: 1,
    borderColor: `${appColors.PRIMARY_HALVORN_WHITE}40`,
  },
  heading: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scaleModerate(48),
  },
  title: appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2,
  caption: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, marginTop: scaleModerate(8) },
});
