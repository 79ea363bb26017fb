import { StyleSheet, View } from 'react-native';
import { HalvornText, scaleModerate } from 'ui-components';
import ActionButton from '@/common/buttons/ActionButton';
import appTypography from '@/common/styles/appTypography';
import { useOfflineMode } from '@/core/connectivity/useOfflineMode';
import { translate } from '@/i18n/translate';

interface LoadFailedViewProps {
  onRetry: () => void;
  /** True if the server says that it no longer has the content. */
  isGone?: boolean;
  /** Shown instead of the general message. */
  message?: string;
}

/**
 * Says that loading failed, that the content is gone, or that the user must go online. Always offers to try again,
 * since a load balancer may answer for a moment as if the content were gone.
 */
export const LoadFailedView = ({ onRetry, isGone, message }: LoadFailedViewProps) => {
  const isOffline = useOfflineMode();
  const reason = isOffline
    ? translate('error.You need to go online to download this data before you can view it in offline mode')
    : translate(isGone ? 'common.This is no longer available' : 'error.Something doesnt look right');
  return (
    <View style={styles.content} role="alert" accessibilityLiveRegion="polite">
      <HalvornText style={[appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_4, styles.text]}>
        {message ?? reason}
      </HalvornText>
      <ActionButton primary noFlex buttonStyle={styles.button} onPress={onRetry}>
        {translate('common.Try again')}
      </ActionButton>
    </View>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', padding: scaleModerate(24) },
  text: { textAlign: 'center', marginBottom: scaleModerate(24) },
  button: { marginTop: scaleModerate(12) },
});
