import { StyleSheet, View } from 'react-native';
import appTypography from '@/common/styles/appTypography';
import { formatNumber } from '@/i18n/format';
import BodyText from './BodyText';

interface MetricViewProps {
  /** The translated name. The unit must be translated too. */
  name: string;
  value?: string | number;
  unit?: string;
  /** Identifies the three texts in tests on phones. */
  testID?: string;
}

/** Shows a metric's name, value and unit, one below the other. */
export const MetricView = ({ name, value, unit, testID }: MetricViewProps) => (
  <View style={styles.column}>
    <BodyText style={styles.caption} numberOfLines={1} adjustsFontSizeToFit testID={testID}>
      {name}
    </BodyText>
    <BodyText style={styles.value} numberOfLines={1} adjustsFontSizeToFit testID={testID && `${testID}Value`}>
      {formatNumber(value)}
    </BodyText>
    <BodyText style={styles.caption} testID={testID && `${testID}Unit`}>
      {unit}
    </BodyText>
  </View>
);

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center' },
  caption: { ...appTypography.MARK_PRO_DARK_THEME_CAPTION_CAPTION_1, textAlign: 'center' },
  value: { ...appTypography.MARK_PRO_DARK_THEME_HEADING_HEADING_3, textAlign: 'center' },
});
