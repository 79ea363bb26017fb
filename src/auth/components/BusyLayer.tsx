import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLayer } from 'ui-components/layers/useLayer';
import appColors from '@/common/styles/appColors';

const stay = () => undefined;

/** Covers its parent while a request runs: no touch, key or back button gets past it. */
export const BusyLayer = () => {
  const layer = useLayer(true, stay);
  return (
    <View ref={layer} tabIndex={-1} aria-busy testID="busyLayer" style={styles.layer}>
      <ActivityIndicator size="large" color={appColors.PRIMARY_HALVORN_WHITE} />
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 100,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000040',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
