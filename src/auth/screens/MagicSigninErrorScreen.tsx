import { useState } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '@/app/rootReducer';
import { PaperPlaneMessage } from '@/auth/components/PaperPlaneMessage';
import { QuestionLink } from '@/auth/components/QuestionLink';
import { SendLinkForm } from '@/auth/components/SendLinkForm';
import { SignInPage } from '@/auth/components/SignInPage';
import { enterApp } from '@/auth/session/enterApp';
import { RESET_LOGIN_ERRORS } from '@/auth/signIn/loginSlice';
import { getMagicLoginInfo, leaveMagicLink } from '@/auth/signIn/magicLink';
import { signInErrorText, specificErrorText } from '@/auth/signIn/signInErrorText';
import { showAlert } from '@/common/alerts/alertUtil';
import { MainButton } from '@/common/buttons/MainButton';
import TermsLinksFooter from '@/common/legal/TermsLinksFooter';
import { useTrackedScreen } from '@/common/screens/useTrackedScreen';
import { screens } from '@/core/analytics/screens';
import { ERROR_EXPIRED_TOKEN, ERROR_NO_CONNECTION } from '@/core/api/answers/serverErrors';
import { getSessionToken } from '@/core/api/authToken';
import { router } from '@/core/router/router';
import { useOnOpening } from '@/core/router/useOnOpening';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';

export interface MagicLinkProps {
  /** The key from the mailed link. */
  ssoKey: string;
  /** The server that holds the account. */
  regionApiUrl?: string;
}

/** The message above the form. It is empty until the link has failed. */
const messageOf = (reason: string | null) => {
  if (reason === null) {
    return { heading: '', text: '' };
  }
  if (reason === ERROR_NO_CONNECTION) {
    return { heading: signInErrorText(reason), text: '' };
  }
  if (reason.includes(ERROR_EXPIRED_TOKEN)) {
    return {
      heading: translate('common.Expired'),
      text: translate(
        'magicSigninErrorScreen.Your quick sign-in link has expired Please request a new link below or go back to choose a different method',
      ),
    };
  }
  return {
    heading: translate('magicSigninErrorScreen.Oops, sign-in failed'),
    text:
      specificErrorText(reason) ??
      translate(
        'magicSigninErrorScreen.Looks like your quick sign-in link failed, please enter your email address and make sure you tap the activation link',
      ),
  };
};

/** Signs in with the link as soon as it is opened. */
const useMagicLinkSignIn = (ssoKey: string, regionApiUrl?: string) => {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const selectedCountry = useAppSelector(({ appCountries }) => appCountries.selectedCountry);
  const [isBusy, setIsBusy] = useState(true);
  /** Why the link failed, or null if it has not. The text stays while the user asks for a new link. */
  const [reason, setReason] = useState<string | null>(null);

  const leaveAfterSignIn = (previousUserId: number | null) => {
    if (previousUserId === null || previousUserId !== store.getState().userData.userId) {
      dispatch(enterApp());
    } else if (router.currentScene() === 'magicSigninErrorScreen') {
      // The same user was signed in before, so they return to their last screen. If they tapped the link twice,
      // they are already there.
      dispatch(leaveMagicLink());
    }
  };

  const showFailure = async () => {
    const { error: hasFailed, errorMessage } = store.getState().login;
    // A cancelled sign-in has not failed, and a server may refuse a link without giving a reason.
    const failure = hasFailed ? (errorMessage ?? '') : null;
    setReason(failure);
    // Otherwise the other sign-in screens would show this error as their own.
    dispatch(RESET_LOGIN_ERRORS());
    if (failure === null || failure === ERROR_NO_CONNECTION) return;
    const isSignedIn = (await getSessionToken()) !== null;
    if (isSignedIn) {
      // A signed-in user needs neither a new link nor a new account, so an alert replaces this screen.
      dispatch(leaveMagicLink());
      showAlert(messageOf(failure).heading, specificErrorText(failure) ?? '');
    }
  };

  // Runs for each new link, since the link of the next mail may arrive while this screen is still open.
  useOnOpening(() => {
    let isLatest = true;
    const signIn = async () => {
      setIsBusy(true);
      const { userId } = store.getState().userData;
      if (await dispatch(getMagicLoginInfo(ssoKey, regionApiUrl, selectedCountry))) {
        leaveAfterSignIn(userId);
      } else if (isLatest) {
        await showFailure();
      }
      if (isLatest) {
        setIsBusy(false);
      }
    };
    signIn();
    return () => {
      isLatest = false;
    };
  });

  return { reason, isBusy, setIsBusy };
};

/** Despite its name, this screen opens for every mailed link. It signs in, and offers a new link if that fails. */
export const MagicSigninErrorScreen = ({ ssoKey, regionApiUrl }: MagicLinkProps) => {
  const dispatch = useAppDispatch();
  const { trackRunvikEvent } = useTrackedScreen(screens.MagicSigninErrorScreen);
  const { reason, isBusy, setIsBusy } = useMagicLinkSignIn(ssoKey, regionApiUrl);
  const isSignedIn = useAppSelector(({ userData }) => userData.userId !== null);

  // The form stays hidden while the link is checked, since the link may still sign the user in.
  const isSigningIn = isBusy && reason === null;
  const hasNoConnection = reason === ERROR_NO_CONNECTION;
  return (
    <SignInPage
      scene="magicSigninErrorScreen"
      title={translate('common.Register')}
      onBack={() => dispatch(leaveMagicLink())}
      isBusy={isBusy}
      footer={
        // Creating an account would sign out the current user.
        !isSignedIn &&
        !isSigningIn && (
          <>
            <QuestionLink
              question={translate('magicSigninErrorScreen.No email?')}
              link={translate('magicSigninErrorScreen.Create password manually')}
              onPress={() => router.open('passwordScreen', { isRegister: true })}
            />
            <TermsLinksFooter
              message={translate('magicSigninErrorScreen.By creating an account you agree')}
            />
          </>
        )
      }
    >
      <PaperPlaneMessage {...messageOf(reason)} />
      {hasNoConnection && (
        <MainButton primary onPress={() => router.open('magicSigninErrorScreen', { ssoKey, regionApiUrl })}>
          {translate('common.Try again')}
        </MainButton>
      )}
      {!hasNoConnection && !isSigningIn && (
        <SendLinkForm onSend={() => trackRunvikEvent('Continue Button Pressed')} onBusy={setIsBusy}>
          {translate('common.Continue')}
        </SendLinkForm>
      )}
    </SignInPage>
  );
};
