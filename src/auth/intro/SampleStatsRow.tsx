import { StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components';
import BodyText from '../../common/components/BodyText';
import appColors from '../../common/styles/appColors';
import appTypography from '../../common/styles/appTypography';
import { translate } from '../../i18n/translate';

/** By how much players got better, in percent. */
const sampleStats = () => [
  { figure: 12, metric: translate('metrics.Total distance') },
  { figure: 3.5, metric: translate('metrics.Top speed') },
  { figure: 26, metric: translate('metrics.Sprint distance') },
  { figure: 25, metric: translate('metrics.Power plays') },
];

export const SampleStatsRow = () => (
  <View style={styles.row}>
    {sampleStats().map(({ figure, metric }) => (
      <View key={metric} style={styles.stat}>
        <BodyText style={styles.figure}>{`${figure}%`}</BodyText>
        <BodyText style={styles.metric}>{metric}</BodyText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-evenly', marginBottom: scaleModerate(30) },
  stat: { flexShrink: 1, width: scaleModerate(104), minHeight: scaleModerate(50), alignItems: 'center' },
  figure: {
    ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3,
    color: appColors.PRIMARY_HALVORN_ORANGE,
  },
  metric: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
});
