import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLayer } from 'ui-components/layers/useLayer';

interface FullScreenDialogProps {
  /** Read out by a screen reader when the dialog opens. */
  name: string | undefined;
  /** Called by the back button, which otherwise does nothing. */
  onBack?: () => void;
  testID?: string;
  children: ReactNode;
}

const doNothing = () => {};

/** Covers the whole app until the user has answered. */
export const FullScreenDialog = ({ name, onBack = doNothing, testID, children }: FullScreenDialogProps) => (
  <View
    ref={useLayer(true, onBack)}
    role="dialog"
    aria-modal
    aria-label={name}
    tabIndex={-1}
    testID={testID}
    style={styles.layer}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, outlineWidth: 0 } });
