import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, scaleModerate } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { formatNumber } from '@/i18n/format';
import { translate } from '@/i18n/translate';

interface SampleStatsRowProps {
  showIcons?: boolean;
  /** Shows the numbers in white instead of the accent colour. */
  white?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** How much players have improved with the pod, in percent. */
const sampleStats = () =>
  [
    { figure: 12, icon: 'distance', metric: translate('metrics.Total distance') },
    { figure: 3.5, icon: 'topSpeed', metric: translate('metrics.Top speed') },
    { figure: 26, icon: 'sprintDistance', metric: translate('metrics.Sprint distance') },
    { figure: 25, icon: 'powerPlays', metric: translate('metrics.Power plays') },
  ] as const;

export const SampleStatsRow = ({ showIcons = false, white = false, style }: SampleStatsRowProps) => (
  <View style={[styles.row, style]}>
    {sampleStats().map(({ figure, icon, metric }) => (
      <View key={metric} style={styles.stat}>
        <BodyText style={[styles.figure, white && styles.white]}>{`${formatNumber(figure)}%`}</BodyText>
        {showIcons && <Icon name={icon} />}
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
  white: { color: appColors.PRIMARY_HALVORN_WHITE },
  metric: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
});
