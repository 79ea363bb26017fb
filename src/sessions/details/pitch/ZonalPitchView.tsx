import { StyleSheet, View } from 'react-native';
import { scaleByHeight } from 'ui-components';
import BodyText from '@/common/components/BodyText';
import appColors from '@/common/styles/appColors';
import appTypography from '@/common/styles/appTypography';
import { formatNumber } from '@/i18n/format';

interface ZonalPitchViewProps {
  /** The percentage of time that the player spent in each band of the pitch, from the bottom up. */
  zonal: readonly number[];
  isExpanded: boolean;
}

/** The second band is not darkened, so that it stands out from its neighbours. */
const CLEAR_BAND = 1;

/** Shows how much of the time the player spent in each band of the pitch. */
export const ZonalPitchView = ({ zonal, isExpanded }: ZonalPitchViewProps) => (
  <View style={styles.bands}>
    {zonal.map((percentage, band) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the bands never change their order.
      <View key={band} style={[styles.band, band !== CLEAR_BAND && styles.darkBand]}>
        <View style={[styles.label, isExpanded && styles.largeLabel]}>
          <BodyText
            style={isExpanded ? styles.largeText : styles.text}
          >{`${formatNumber(percentage)}%`}</BodyText>
        </View>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bands: { ...StyleSheet.absoluteFill, flexDirection: 'column-reverse' },
  band: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  darkBand: { backgroundColor: '#00000040' },
  label: {
    width: scaleByHeight(50),
    alignItems: 'center',
    paddingVertical: scaleByHeight(3),
    borderRadius: scaleByHeight(10),
    backgroundColor: appColors.PRIMARY_HALVORN_WHITE,
  },
  largeLabel: {
    width: scaleByHeight(80),
    paddingVertical: scaleByHeight(5),
    borderRadius: scaleByHeight(15),
  },
  text: appTypography.MARK_PRO_LIGHT_THEME_CAPTION_CAPTION_2,
  largeText: appTypography.MARK_PRO_LIGHT_THEME_CAPTION_CAPTION_1,
});
