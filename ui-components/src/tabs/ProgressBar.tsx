import { type ColorValue, StyleSheet, View } from 'react-native';
import { scaleModerate } from 'ui-components/theme/scale';
import uiKitColors from 'ui-components/theme/uiKitColors';
import { translate } from '@/i18n/translate';
import { fillPercent } from './fillPercent';

interface ProgressBarProps {
  progressPercent: number;
  color?: ColorValue;
  /** Screen readers read this text before the percentage. */
  accessibilityLabel?: string;
}

export const ProgressBar = ({
  progressPercent,
  color = uiKitColors.SEMANTIC_INFORMATION_BLUE_LIGHT,
  accessibilityLabel = translate('common.Loading'),
}: ProgressBarProps) => (
  <View
    accessible
    role="progressbar"
    aria-label={accessibilityLabel}
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={Math.min(100, Math.max(0, Math.round(progressPercent)))}
    style={styles.bar}
  >
    <View style={[styles.fill, { width: `${fillPercent(progressPercent)}%`, backgroundColor: color }]} />
  </View>
);

const size = { height: scaleModerate(8), borderRadius: scaleModerate(8) };

const styles = StyleSheet.create({
  bar: { ...size, width: '100%', backgroundColor: uiKitColors.GREYS_GREY_2 },
  fill: { ...size, position: 'absolute', left: '0.75%' },
});
