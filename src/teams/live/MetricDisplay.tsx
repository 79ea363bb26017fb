import { StyleSheet, View } from 'react-native';
import { HalvornText, scaleModerate } from 'ui-components';
import { textStyle } from 'ui-components/theme/typography';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { formatNumber } from '@/i18n/format';
import { LiveDivider } from './LiveDivider';

interface MetricDisplayProps {
  name: string;
  value: number;
  /** The value in percent of the best device's. */
  percent: number;
  /** The time of the last reading, for a device that no longer answers. */
  lastSeen: string | undefined;
}

/** One device's value, in digits that are large enough to read at arm's length. */
export const MetricDisplay = ({ name, value, percent, lastSeen }: MetricDisplayProps) => {
  const barPercent = Math.max(0, Math.min(100, percent));
  const color = lastSeen ? appColors.GREYS_GREY_5 : appColors.PRIMARY_HALVORN_ORANGE;
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.texts}>
          <HalvornText style={styles.name} numberOfLines={1}>
            {name}
            {lastSeen && <HalvornText style={styles.lastSeen}>{` (Last seen ${lastSeen})`}</HalvornText>}
          </HalvornText>
          <HalvornText style={[styles.value, lastSeen && styles.old]}>
            {Number.isFinite(value) ? formatNumber(value) : '–'}
          </HalvornText>
        </View>
        <View style={styles.track}>
          <View style={[styles.fill, { width: `${barPercent}%`, backgroundColor: color }]} />
          <View style={[styles.markerContainer, { width: `${barPercent}%` }]}>
            <View style={[styles.marker, { backgroundColor: color }]} />
          </View>
        </View>
      </View>
      <LiveDivider style={styles.divider} />
    </View>
  );
};

const TRACK = scaleModerate(10);
const MARKER = scaleModerate(14);

const styles = StyleSheet.create({
  row: {
    paddingHorizontal: scaleModerate(16),
    paddingTop: scaleModerate(6),
    paddingBottom: scaleModerate(12),
  },
  texts: { flexDirection: 'row', alignItems: 'baseline', gap: scaleModerate(12) },
  name: { ...appTypography.HEADING_4, flex: 1, color: appColors.PRIMARY_HALVORN_WHITE },
  lastSeen: { ...appTypography.MARK_PRO_DARK_THEME_BODY_BODY_2, color: appColors.GREYS_GREY_5 },
  value: {
    ...textStyle('MarkPro-Bold', 30, 34),
    color: appColors.PRIMARY_HALVORN_WHITE,
    // Digits of equal width, so that a changing value doesn't jump.
    fontVariant: ['tabular-nums'],
  },
  old: { color: appColors.GREYS_GREY_5 },
  track: { height: TRACK, borderRadius: TRACK / 2, backgroundColor: appColors.GREYS_GREY_4 },
  fill: { height: TRACK, borderRadius: TRACK / 2 },
  markerContainer: { position: 'absolute', top: (TRACK - MARKER) / 2, alignItems: 'flex-end' },
  marker: { width: scaleModerate(5), height: MARKER, borderRadius: scaleModerate(1) },
  divider: { opacity: 0.2 },
});
