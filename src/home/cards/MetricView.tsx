import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import BodyText from '@/common/components/BodyText';
import appTypography from '@/common/styles/appTypography';
import { getMetricDisplayNameLocalised } from '@/core/reference/metrics';
import { translateUnit } from '@/i18n/translate';

interface MetricViewProps {
  metric: { name?: string; value?: string | number; unit?: string };
  style?: StyleProp<ViewStyle>;
  headingStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  unitStyle?: StyleProp<TextStyle>;
}

/** One figure of a session between its name and its unit. */
export const MetricView = ({
  metric: { name = '', value = '-', unit },
  style,
  headingStyle,
  valueStyle,
  unitStyle,
}: MetricViewProps) => (
  <View style={[styles.column, style]}>
    <BodyText style={[styles.caption, headingStyle]} numberOfLines={1} adjustsFontSizeToFit>
      {getMetricDisplayNameLocalised(name)}
    </BodyText>
    <BodyText style={[styles.value, valueStyle]} numberOfLines={1} adjustsFontSizeToFit>
      {value}
    </BodyText>
    <BodyText style={[styles.caption, unitStyle]}>{unit && translateUnit(unit)}</BodyText>
  </View>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  caption: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
  value: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
});
