import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { HalvornOnePicker, Icon, scaleModerate } from 'ui-components';
import { showAlert } from '@/common/alerts/alertUtil';
import { ensureChangesAllowed } from '@/common/alerts/ensureChangesAllowed';
import { MainButton } from '@/common/buttons/MainButton';
import ScreenHeader from '@/common/components/ScreenHeader';
import SafeAreaScreen from '@/common/screens/SafeAreaScreen';
import appColors from '@/common/styles/appColors';
import { useOnMount } from '@/common/useOnMount';
import { MixpanelInstance } from '@/core/analytics/MixpanelInstance';
import { trackComponentMountEffect } from '@/core/analytics/trackComponentMountEffect';
import { router } from '@/core/router/router';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { alert } from '@/platform/dialogs/alert';
import { DeletionInfo } from '@/settings/deleteAccount/DeletionInfo';
import { deleteAccount } from '@/settings/deleteAccount/deleteAccount';
import { getEnglishDeleteReason, getReasons } from '@/settings/deleteAccount/reasons';

const showDeleteConfirmationAlert = (onConfirm: () => void) =>
  alert(translate('accountDelete.stop'), translate('accountDelete.alert-warning-message'), [
    { text: translate('common.Cancel'), style: 'cancel' },
    { text: translate('common.Delete'), style: 'destructive', onPress: onConfirm },
  ]);

const goBack = () => {
  MixpanelInstance.track('DeleteAccountScreen: Back Press');
  router.pop();
};

/** Explains the deletion, asks for a reason and asks for confirmation. */
export const DeleteAccountScreen = () => {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector((state) => state.deleteAccount.isLoading);
  const [reason, setReason] = useState('');
  useOnMount(() => trackComponentMountEffect('DeleteAccountScreen'));

  const request = async () => {
    if (!(await dispatch(deleteAccount(getEnglishDeleteReason(reason))))) {
      showAlert(translate('error.Error'), translate('accountDelete.error-message'));
    }
  };

  return (
    <SafeAreaScreen testID="deleteAccountScreen">
      <ScreenHeader
        headerText={translate('accountDelete.delete-my-account')}
        leftIcon="icon24PxArrowLeftBack"
        leftIconFunc={goBack}
        isRightHidden
      />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Icon name="warning" size={scaleModerate(64)} style={styles.warningIcon} />
        <DeletionInfo />
      </ScrollView>
      <View style={styles.footer}>
        <HalvornOnePicker
          list={getReasons()}
          placeholder={translate('accountDelete.select-reason')}
          onValueChange={(value) => setReason(String(value))}
          testID="deleteAccountSelectReason"
        />
        <MainButton
          primary
          isDestructive
          disabled={isLoading}
          buttonTestID="deleteAccountButton"
          onPress={() => dispatch(ensureChangesAllowed()) && showDeleteConfirmationAlert(request)}
        >
          {translate('accountDelete.delete-account')}
        </MainButton>
      </View>
      {isLoading && (
        <View
          // Lets touches through, so that the user can leave. The outcome is shown on any screen.
          pointerEvents="none"
          style={styles.busy}
          accessible
          role="progressbar"
          aria-busy
          aria-label={translate('common.Loading')}
        >
          <ActivityIndicator size="large" color={appColors.PRIMARY_HALVORN_WHITE} />
        </View>
      )}
    </SafeAreaScreen>
  );
};

const styles = StyleSheet.create({
  content: { padding: scaleModerate(24), paddingTop: 0 },
  warningIcon: { alignSelf: 'center' },
  footer: {
    gap: scaleModerate(8),
    padding: scaleModerate(24),
    borderTopWidth: 1,
    borderTopColor: appColors.GREYS_GREY_3,
  },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000040',
  },
});
