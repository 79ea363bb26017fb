import { StyleSheet, View } from 'react-native';
import { HalvornText, ProgressBar, scaleModerate } from 'ui-components';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';

/** The progress of a sync or an update. */
export const TransferProgress = ({ progress }: { progress: number }) => (
  <View style={styles.transfer}>
    <HalvornText style={[appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_2, styles.percent]}>
      {`${progress}%`}
    </HalvornText>
    <ProgressBar progressPercent={progress} color={appColors.PRIMARY_HALVORN_ORANGE} />
  </View>
);

const styles = StyleSheet.create({
  transfer: { alignSelf: 'stretch' },
  percent: { textAlign: 'center', marginBottom: scaleModerate(6) },
});
