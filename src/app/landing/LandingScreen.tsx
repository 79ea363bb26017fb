import { useEffect } from 'react';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { logError } from '@/core/log';
import type { AppDispatch } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { alert } from '@/platform/dialogs/alert';
import { LandingLogo } from './LandingLogo';
import { loadRestOfApp } from './loadRestOfApp';

const start = async (dispatch: AppDispatch) => {
  const rest = await loadRestOfApp().catch(logError);
  if (rest) {
    dispatch(rest.startUp());
  } else {
    const tryAgain = { text: translate('common.Try again'), onPress: () => start(dispatch) };
    alert(translate("error.Looks like you've no Internet connection"), '', [tryAgain]);
  }
};

/** Shows the logo while the app signs in. */
export const LandingScreen = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    start(dispatch);
  }, [dispatch]);
  return (
    <TrackedScreen name="landingScreen">
      <LandingLogo />
    </TrackedScreen>
  );
};
