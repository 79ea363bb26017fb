import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate, VerticalLogo } from 'ui-components';
import TrackedScreen from '@/common/screens/TrackedScreen';
import type { AppDispatch } from '@/core/store/AppThunk';
import { useAppDispatch } from '@/core/store/hooks';
import { translate } from '@/i18n/translate';
import { alert } from '@/platform/dialogs/alert';
import { loadRestOfApp } from './loadRestOfApp';

const start = async (dispatch: AppDispatch) => {
  const rest = await loadRestOfApp().catch(() => null);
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
      <View style={styles.screen}>
        <View style={styles.logo} testID="landingLogo">
          <VerticalLogo />
        </View>
      </View>
    </TrackedScreen>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' },
  logo: { width: '100%', aspectRatio: 1, padding: scaleModerate(50) },
});
