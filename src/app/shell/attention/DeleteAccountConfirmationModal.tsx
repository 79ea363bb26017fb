import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import { FullScreenDialog } from '@/attention/FullScreenDialog';
import { logoutUser } from '@/auth/session/sessionEnd';
import { MainButton } from '@/common/buttons/MainButton';
import BodyText from '@/common/components/BodyText';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appTypography from '@/common/styles/appTypography';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

/** Tells the user that their account is being deleted. Every button signs them out. */
export const DeleteAccountConfirmationModal = () => {
  const dispatch = useAppDispatch();

  const leave = () => dispatch(logoutUser());
  const finish = () => {
    MixpanelInstance.track('DeleteAccountConfirmationModal: Done Pressed');
    leave();
  };

  return (
    <FullScreenDialog name={translate('accountDelete.delete-confirmation')}>
      <SafeAreaScreen testID="deleteAccountConfirmation">
        <ScreenHeader
          headerText={translate('accountDelete.delete-confirmation')}
          leftIcon="icon24PxCross"
          leftIconFunc={leave}
        />
        <ScrollView contentContainerStyle={styles.content}>
          <Icon name="trash" size={scaleModerate(72)} style={styles.icon} />
          <BodyText style={styles.heading} isHeading>
            {translate('accountDelete.modal-message-confirm')}
          </BodyText>
          <BodyText>{translate('accountDelete.modal-days-info')}</BodyText>
          <BodyText style={styles.heading} isHeading>
            {translate('accountDelete.next-steps')}
          </BodyText>
          <BodyText>{translate('accountDelete.no-more-steps')}</BodyText>
        </ScrollView>
        <View style={styles.footer}>
          <MainButton primary buttonTestID="deleteAccountConfirmationDoneButton" onPress={finish}>
            {translate('common.Done')}
          </MainButton>
        </View>
      </SafeAreaScreen>
    </FullScreenDialog>
  );
};

const styles = StyleSheet.create({
  content: { gap: scaleModerate(16), padding: scaleModerate(24) },
  icon: { alignSelf: 'center', marginVertical: scaleModerate(24) },
  heading: appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
  footer: { padding: scaleModerate(24) },
});
