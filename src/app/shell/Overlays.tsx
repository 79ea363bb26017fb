import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleByHeight, scaleModerate } from 'ui-components';
import { AttentionHost } from '@/app/shell/attention/AttentionHost';
import { useAppDispatch } from '@/core/store/hooks';
import { useInsets } from '@/platform/screen/insets';
import { ErrorIndicator } from './ErrorIndicator';
import { InfoModalView } from './InfoModalView';
import { NetworkLoadingIndicator } from './NetworkLoadingIndicator';
import { ProComparisonModal } from './proComparison/ProComparisonModal';
import { startAppWideWork } from './startAppWideWork';
import { ToastView } from './ToastView';
import { useRefusedTokenCheck } from './useRefusedTokenCheck';
import { useRestartInNewTimeZone } from './useRestartInNewTimeZone';

/**
 * Draws the overlays that lie over all scenes, and starts the tasks that belong to no single screen. `isCovered` is
 * true while an overlay is open.
 */
export const Overlays = ({ isCovered }: { isCovered: boolean }) => {
  const dispatch = useAppDispatch();
  const { bottom } = useInsets();
  useEffect(() => startAppWideWork(dispatch), [dispatch]);
  useRestartInNewTimeZone(isCovered);
  useRefusedTokenCheck(isCovered);
  return (
    <>
      <ErrorIndicator style={[styles.errors, { bottom: bottom + ABOVE_TOAST }]} />
      <InfoModalView />
      <ProComparisonModal />
      <AttentionHost />
      <View style={[styles.toastPlace, { bottom: bottom + ABOVE_BUTTONS }]} pointerEvents="none">
        <ToastView style={styles.toast} />
      </View>
      <NetworkLoadingIndicator
        style={[styles.network, { bottom: bottom + ABOVE_BUTTONS }]}
        iconStyle={styles.networkIcon}
      />
    </>
  );
};

/** Overlays keep this distance from the bottom, above the tab bar and a screen's main button. */
const ABOVE_BUTTONS = scaleByHeight(70);
const ABOVE_TOAST = ABOVE_BUTTONS + scaleModerate(60);
const CORNER = 5;

const styles = StyleSheet.create({
  errors: { position: 'absolute', left: 0, opacity: 0.85 },
  toastPlace: {
    position: 'absolute',
    left: scaleModerate(16),
    right: scaleModerate(16),
    alignItems: 'center',
    zIndex: 9999,
  },
  toast: {
    backgroundColor: '#464546',
    padding: scaleModerate(15),
    borderRadius: scaleModerate(15),
  },
  network: { position: 'absolute', right: CORNER, zIndex: 9999 },
  networkIcon: { width: 12, height: 12 },
});
