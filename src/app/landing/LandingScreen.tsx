import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleModerate, VerticalLogo } from 'ui-components';
import TrackedScreen from '@/common/screens/TrackedScreen';
import { useAppDispatch } from '@/core/store/hooks';
import { startUp } from './startUp';

/** Shows the logo while the app signs in. */
export const LandingScreen = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(startUp());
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
