import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { scaleModerate } from 'ui-components';
import { BusyIndicator } from '@/common/components/BusyIndicator';
import { LoadFailedView } from './LoadFailedView';
import type { Load } from './useLoad';

interface LoadedProps {
  load: Load;
  /** Whether there is already something to show, from an earlier load or from another screen's. */
  hasContent?: boolean;
  /** Called only if there is content. */
  children: () => ReactNode;
}

/** Shows the loaded content. Until it arrives, shows that it is loading, or an error with a button to try again. */
export const Loaded = ({ load, hasContent = false, children }: LoadedProps) => {
  if (load.status === 'arrived' || hasContent) {
    return children();
  }
  return load.status === 'failed' ? (
    <LoadFailedView onRetry={load.tryAgain} isGone={load.isGone} />
  ) : (
    <BusyIndicator containerStyle={styles.busy} />
  );
};

const styles = StyleSheet.create({
  busy: { flexGrow: 1, padding: scaleModerate(24) },
});
