import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import { useLayer } from 'ui-components/layers/useLayer';
import { MainButton } from '@/common/buttons/MainButton';
import { useBlockedBackButton } from '@/common/screens/useBlockedBackButton';
import appColors from '@/common/styles/appColors';
import { useOnMount } from '@/common/useOnMount';
import { cancelAll } from '@/core/session/cancellable';
import { translate } from '@/i18n/translate';

/** After this time the user may stop waiting for the server. */
const CANCEL_DELAY_MS = 10_000;

/**
 * Covers its parent while a request runs, and blocks touches, keys and the back button. After ten seconds, the back
 * button and a "Cancel" button on the layer cancel the request.
 */
export const BusyLayer = () => {
  const [canCancel, setCanCancel] = useState(false);
  const layer = useLayer(true);
  useBlockedBackButton(true, canCancel ? cancelAll : undefined);

  useOnMount(() => {
    const timer = setTimeout(() => setCanCancel(true), CANCEL_DELAY_MS);
    return () => clearTimeout(timer);
  });

  return (
    <View
      ref={layer}
      tabIndex={-1}
      aria-busy
      testID="busyLayer"
      style={[styles.layer, canCancel && styles.dark]}
    >
      <ActivityIndicator
        size="large"
        color={appColors.PRIMARY_HALVORN_WHITE}
        accessibilityLabel={translate('common.Loading')}
      />
      {canCancel && (
        <View style={styles.cancel}>
          <MainButton secondary buttonTestID="cancelWaiting" onPress={cancelAll}>
            {translate('common.Cancel')}
          </MainButton>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 100,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleModerate(12),
    backgroundColor: '#00000040',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  /** Dark enough that the "Cancel" button does not seem to belong to the page below. */
  dark: { backgroundColor: '#000000d0' },
  cancel: { width: scaleModerate(200), backgroundColor: appColors.PRIMARY_HALVORN_BLACK },
});
