import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLayer } from 'ui-components/layers/useLayer';

interface FullScreenDialogProps {
  /** Read out when it opens. */
  name: string | undefined;
  /** The back button does nothing unless given. */
  onBack?: () => void;
  testID?: string;
  children: ReactNode;
}

const stayOpen = () => {};

/** Covers the whole app until the user has answered. */
export const FullScreenDialog = ({ name, onBack = stayOpen, testID, children }: FullScreenDialogProps) => (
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
