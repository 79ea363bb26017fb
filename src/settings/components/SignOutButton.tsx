import { useRef, useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { scaleModerate } from 'ui-components';
import { logoutUser } from '@/auth/session/sessionEnd';
import { showAlert } from '@/common/alerts/alertUtil';
import ActionButton from '@/common/buttons/ActionButton';
import { KioskPassword } from '@/core/config/AppConfig';
import { isUserKiosk, setUserKiosk } from '@/core/kiosk';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { trackSetting } from '@/settings/cards/trackSetting';

/**
 * Signs out. On a kiosk, which is a phone in a shop, this takes a code: a tap on the button focuses an invisible
 * field, into which the staff type it.
 */
export const SignOutButton = () => {
  const dispatch = useAppDispatch();
  const isRunvikKiosk = useAppSelector(({ userData }) => userData.isRunvikKiosk);
  const isPodUpdating = useAppSelector(({ flash }) => flash.progress !== null && !flash.isSilent);
  const codeInput = useRef<TextInput>(null);
  const [code, setCode] = useState('');
  const [isSigningOut, setIsSigningOut] = useState(false);

  const signOut = () => {
    setIsSigningOut(true);
    setUserKiosk(false);
    dispatch(logoutUser());
  };
  const handleCodeChange = (typed: string) => {
    setCode(typed);
    if (KioskPassword !== undefined && typed === KioskPassword) {
      signOut();
    }
  };
  const handlePress = () => {
    trackSetting('Logout Button Pressed');
    if (isPodUpdating) {
      showAlert(
        translate('trackerScreen.Update in progress'),
        translate('trackerScreen.You can sign out once your pod has been updated'),
      );
    } else if (isRunvikKiosk) {
      codeInput.current?.focus();
    } else {
      signOut();
    }
  };
  const handleBlur = () => {
    setCode('');
    // The right code has ended the kiosk mode. If it is still on, this call tells the user so.
    isUserKiosk();
  };

  return (
    <>
      <ActionButton
        primary
        noFlex
        buttonStyle={styles.button}
        buttonTestID="settingScreenSignOut"
        disabled={isSigningOut}
        onPress={handlePress}
      >
        {translate('settingsScreen.Sign Out').toUpperCase()}
      </ActionButton>
      {isRunvikKiosk && (
        <TextInput
          ref={codeInput}
          style={styles.codeInput}
          testID="kioskExitCode"
          inputMode="numeric"
          caretHidden
          value={code}
          onChangeText={handleCodeChange}
          onBlur={handleBlur}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  button: { marginTop: scaleModerate(24) },
  codeInput: { position: 'absolute', width: 1, height: 1, opacity: 0 },
});
