import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { initialiseHealthKit, skipHealthKitSetup } from '@/auth/healthKit/healthKit';
import ActionButton from '@/common/buttons/ActionButton';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

/** Offers to fill the profile from the iPhone's health data. */
export const HealthKitOffer = () => {
  const dispatch = useAppDispatch();
  const [wasAsked, setWasAsked] = useState(false);

  /** With access, this offer disappears. Without it, a hint replaces the button, because iOS asks only once. */
  const syncProfile = async () => {
    await dispatch(initialiseHealthKit());
    setWasAsked(true);
  };

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.offer}>
        <BodyText style={styles.title} isHeading>
          {translate('profileBuildEditScreen.Setup Automatically')}
        </BodyText>
        <Icon name="profile" size={scaleModerate(56)} color={appColors.PRIMARY_HALVORN_ORANGE} />
        <BodyText style={styles.text}>
          {translate(
            'profileBuildEditScreen.We can setup your profile automatically if you sync your Health Kit profile with Halvorn One',
          )}
        </BodyText>
        {wasAsked ? (
          <BodyText style={styles.text}>
            {translate('healthKitEnableButton.HealthKit can be enabled in the HealthKit app')}
          </BodyText>
        ) : (
          <ActionButton primary noFlex buttonStyle={styles.button} onPress={syncProfile}>
            {translate('profileBuildEditScreen.Sync Profile').toUpperCase()}
          </ActionButton>
        )}
      </View>
      <View style={styles.offer}>
        <BodyText style={styles.title} isHeading>
          {translate('profileBuildEditScreen.Setup Manually')}
        </BodyText>
        <BodyText style={styles.text}>
          {translate('profileBuildEditScreen.You can also create your profile by inputting your information')}
        </BodyText>
        <ActionButton
          secondary
          noFlex
          buttonStyle={styles.button}
          onPress={() => dispatch(skipHealthKitSetup())}
        >
          {translate('profileBuildEditScreen.Create Profile').toUpperCase()}
        </ActionButton>
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-evenly', padding: scaleModerate(24), gap: scaleModerate(32) },
  offer: { alignItems: 'center', gap: scaleModerate(16) },
  title: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, textAlign: 'center' },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
